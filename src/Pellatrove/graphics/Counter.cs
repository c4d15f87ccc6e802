namespace pellatrove.graphics;

/// <summary>Counts what several callers have yet to finish.</summary>
public class Counter
{
    public int value { get; private set; }

    public void increment() => value++;
    public void decrement() => value--;
    public void reset(int value) => this.value = value;
}
