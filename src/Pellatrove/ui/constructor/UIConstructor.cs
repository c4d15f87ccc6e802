using pellatrove.domain;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.injections;
using quorlin.display;
using vantex.errors;

namespace pellatrove.ui.constructor;

/// <summary>Builds itself from a layout template, puts its elements into its fields, and can change the template.</summary>
/// <remarks>What both templates have stays the same object. Children that code adds come to lie below the template's.</remarks>
public partial class UIConstructor : UIElement
{
    protected readonly Repository _repository = Repository.getInstance();
    protected readonly UIConstructorInjector _uiInjector;

    /// <summary>The elements by their paths.</summary>
    protected readonly Dictionary<string, DisplayObject> _namedObjects = [];

    /// <summary>Those without a path are made anew by every build.</summary>
    protected readonly List<DisplayObject> _nonameObjects = [];

    protected readonly TemplateDifferense _difference = new();
    protected AtlasArray? _atlases;
    protected TemplateData? _currentTemplate;

    /// <summary>The size of the window in this element's own units.</summary>
    protected int _stageWidth, _stageHeight;

    protected bool _inited;
    protected bool _autoCreateAnimations = true;
    protected double _scale = 1;

    public UIConstructor() => _uiInjector = UIConstructorInjector.getInjector(GetType());

    public virtual int canvasWidth => _stageWidth;
    public virtual int canvasHeight => _stageHeight;

    public virtual double uiScale
    {
        get => _scale;
        set
        {
            if (value == _scale) return;

            _scale = value;
            updateScreenSize();
            updatePositions();
        }
    }

    /// <summary>Switched off, animations of the template become empty sprites.</summary>
    public virtual bool autoCreateAnimations
    {
        get => _autoCreateAnimations;
        set => _autoCreateAnimations = value;
    }

    public virtual TemplateData? currentTemplate => _currentTemplate;

    /// <summary>Where the template's pictures are.</summary>
    public virtual void setAtlases(AtlasArray atlasArray) => _atlases = atlasArray;

    public virtual void updateScreenSize()
    {
        scaleX = scaleY = (float)_scale;
        (_stageWidth, _stageHeight) = ((int)(_repository.stageWidth / _scale), (int)(_repository.stageHeight / _scale));
    }

    public virtual TemplateLayer? getLayerTemplate(string path) => getLayer(path, _currentTemplate?.layers ?? []);

    /// <param name="path">Names from the given layers down, joined by dots.</param>
    public virtual TemplateLayer? getLayer(string path, List<TemplateLayer> layers)
    {
        TemplateLayer? found = null;
        foreach (var name in path.Split('.'))
        {
            found = layers.Find(layer => layer.instanceName == name);
            if (found == null) return null;

            layers = found.layers;
        }
        return found;
    }

    /// <summary>Builds it from a layout of the dialogs.</summary>
    /// <param name="name">The file, with its extension.</param>
    protected void buildFrom(string name)
    {
        setAtlases(AtlasManager.dialogAtlases);
        buildOrUpdateUI(UITemplateManager.dialogTemplate(name));
    }

    public virtual void buildOrUpdateUI(TemplateData template)
    {
        template.initilize();
        updateScreenSize();
        _difference.reset();
        template.difference(_difference, _currentTemplate);
        removeDifferentLayers();
        _currentTemplate = template;
        buildLayers(template.layers, this);
        updateInjections();
        callCallCallbacks();
    }

    /// <summary>Tells all elements that they are there, and each new one so for the first time.</summary>
    public virtual void callCallCallbacks()
    {
        foreach (var (path, element) in new List<KeyValuePair<string, DisplayObject>>(_namedObjects))
        {
            if (element is not UIElement ui) continue;

            // Another constructor told it so when it built itself.
            if (_difference.layersToCreate.Contains(path) && ui is not UIConstructor) ui.onUIInitialized();
            ui.onTemplateChanged();
        }
        updatePositions();
        if (!_inited) onUIInitialized();
        onTemplateChanged();
        _inited = true;
    }

    /// <summary>Puts new elements into the fields that wait for them.</summary>
    public virtual void updateInjections()
    {
        foreach (var (path, element) in _namedObjects)
        {
            if (!_difference.layersToCreate.Contains(path) || _uiInjector.getInjections(path) is not { } points) continue;

            foreach (var (key, point) in points)
            {
                var owner = findOwner(key) ?? throw new Error($"Never supposed to be here (parentPath:{key}, path:{path})");
                bind(point, owner, element);
            }
        }
    }

    /// <summary>Fixes the elements to their sides of the window again.</summary>
    public virtual void updatePositions()
    {
        for (var i = (_currentTemplate?.layers.Count ?? 0) - 1; i >= 0; i--)
        {
            var layer = _currentTemplate!.layers[i];
            if (layer.path == null || !_namedObjects.TryGetValue(layer.path, out var element)) continue;

            updateLayerPositions(element, layer);
            (element as UIElement)?.onPositionUpdated();
        }
        onPositionUpdated();
    }

    public virtual void removeDifferentLayers()
    {
        foreach (var element in _nonameObjects) element.removeFromParent(true);
        _nonameObjects.Clear();
        foreach (var path in _difference.layersToRemove)
        {
            if (!_namedObjects.TryGetValue(path, out var element)) throw new Error("Never supposed to be here");

            element.removeFromParent(true);
            unbind(path);
        }
        foreach (var path in _difference.layersToRemove) _namedObjects.Remove(path);
    }

    /// <summary>Removes everything. The next build begins anew.</summary>
    public virtual void clean()
    {
        foreach (var path in _namedObjects.Keys) unbind(path);
        _namedObjects.Clear();
        _nonameObjects.Clear();
        _currentTemplate = null;
        removeChildren(dispose: true);
    }

    void unbind(string path)
    {
        if (_uiInjector.getInjections(path) is not { } points) return;

        foreach (var (owner, point) in points)
            if (findOwner(owner) is { } holder) point.field.SetValue(holder, null);
    }

    DisplayObject? findOwner(string key) =>
        key == UIConstructorInjector.ROOT_INJECTION_OBJECT ? this : _namedObjects.GetValueOrDefault(key);

    static void bind(UIConstructorInjectionPoint point, DisplayObject owner, DisplayObject element)
    {
        var field = point.field;
        if (!field.DeclaringType!.IsInstanceOfType(owner) || !field.FieldType.IsInstanceOfType(element))
        {
            throw new Error($"{field.DeclaringType.Name}.{field.Name} can't hold the template's {element.name}, "
                + $"which is a {element.GetType().Name}");
        }
        field.SetValue(owner, element);
    }
}
