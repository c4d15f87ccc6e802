namespace pellatrove.graphics;

/// <summary>Counts what has yet to be shown. Nothing keeps it from going below 0.</summary>
public class Counter
{
    public int value { get; private set; }

    public void increment() => value++;

    public void decrement() => value--;

    public void reset(int value) => this.value = value;
}
