namespace pellatrove.misc.sort;

/// <summary>Anything by its text.</summary>
public class StringSorter : ISorter
{
    public virtual int compare(object a, object b) => TextForm.compare(TextForm.of(a), TextForm.of(b));
}
