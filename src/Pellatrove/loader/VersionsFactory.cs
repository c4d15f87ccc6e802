namespace pellatrove.loader;

/// <summary>The versions of all resource files.</summary>
[NotBuiltYet]
public class VersionsFactory
{
    public virtual bool hasStaticFile(string filePath) => false;
}
