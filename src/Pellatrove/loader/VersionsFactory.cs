using pellatrove.misc;

namespace pellatrove.loader;

/// <summary>The versions of all resource files, by which one sees whether a copy is still good.</summary>
public class VersionsFactory
{
    protected ValueMap? _versions;

    /// <param name="conf">Versions by path. With none, every file has the version of the application.</param>
    public virtual void setConfiguration(ValueMap? conf) => _versions = conf;

    /// <summary>Files that the table doesn't list have the version of the application.</summary>
    public virtual string getFileVersion(string filePath) =>
        hasStaticFile(filePath) ? TextForm.of(_versions![filePath]) : ApplicationConfig.getInstance().version ?? "";

    public virtual bool hasStaticFile(string filePath) => _versions?.ContainsKey(filePath) == true;
}
