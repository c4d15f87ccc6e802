using pellatrove.domain.singleton;
using pellatrove.loader;
using pellatrove.quorlin;
using pellatrove.ui.constructor.data;
using vantex.errors;

namespace pellatrove.ui;

/// <summary>Gives out layout templates. Everything built from the same file shares one.</summary>
public class UITemplateManager : ISingleton
{
    static UITemplateManager? _instance;

    protected readonly Dictionary<string, IAssetWrapper> _templateLibs = [];
    protected readonly Dictionary<string, Dictionary<string, TemplateData>> _templateCache = [];

    UITemplateManager() => SingletonManager.getInstance().addSingleton(this);

    public static UITemplateManager getInstance() => _instance ??= new UITemplateManager();

    /// <summary>The layout of a dialog, or of a part of one.</summary>
    public static TemplateData dialogTemplate(string templateName) =>
        getInstance().getTemplateData(CoreLoader.DIALOGS_QUORLIN, templateName);

    /// <summary>The layout of a screen, or of a part of one.</summary>
    public static TemplateData screenTemplate(string templateName) =>
        getInstance().getTemplateData(CoreLoader.GAME_FIELD_UI, templateName);

    public virtual void destroy() => _instance = null;

    public virtual void registerTemplateLibAsset(IAssetWrapper wrapper, string libName)
    {
        if (!_templateLibs.TryAdd(libName, wrapper))
            throw new Error("Multiple registration of same lib with name " + libName);
    }

    public virtual bool hasLib(string libName) => _templateLibs.ContainsKey(libName);

    /// <param name="templateName">With its extension. The file is first read when something is built from it.</param>
    public virtual TemplateData getTemplateData(string libName, string templateName)
    {
        _ = getLib(libName);
        if (!_templateCache.TryGetValue(libName, out var templates)) _templateCache[libName] = templates = [];
        if (!templates.TryGetValue(templateName, out var template))
            templates[templateName] = template = new TemplateData(libName, templateName);
        return template;
    }

    public virtual string getTemplateJson(string libName, string templateName) =>
        getLib(libName) is var lib && lib.hasFile(templateName) && lib.getText(templateName) is { } json
            ? json
            : throw new Error($"Library {libName} doesn't have template with name {templateName}");

    public virtual bool hasTemplateJson(string libName, string templateName) => getLib(libName).hasFile(templateName);

    IAssetWrapper getLib(string name) =>
        _templateLibs.GetValueOrDefault(name) ?? throw new Error($"No lib with name {name} was registred");
}
