namespace pellatrove.location;

/// <summary>A level file that can't be read or played: which one, and why.</summary>
public class LevelFileException(string file, string reason, Exception? cause = null) : Exception($"{file}: {reason}", cause)
{
    public string file { get; } = file;

    /// <summary>Works on a file. Whatever goes wrong, the error names it.</summary>
    public static T naming<T>(string file, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception fault) when (fault is not LevelFileException)
        {
            throw new LevelFileException(file, fault.Message, fault);
        }
    }
}
