using pellatrove.misc;
using vantex.errors;

namespace pellatrove.ui.constructor.data;

/// <summary>A layout template: the elements of a screen or a part of one, and the size for which it was drawn.</summary>
public class TemplateData(string libName, string templateName)
{
    public readonly string _libName = libName;
    public readonly string _templateName = templateName;
    public bool _initilized;

    /// <summary>The lowest first.</summary>
    public List<TemplateLayer> layers = [];

    public float canvasWidth, canvasHeight, mobileCanvasWidth, mobileCanvasHeight;

    /// <summary>Reads the file, once.</summary>
    public virtual void initilize()
    {
        if (!_initilized) initilizeFromJson(UITemplateManager.getInstance().getTemplateJson(_libName, _templateName));
    }

    public virtual void initilizeFromJson(string json)
    {
        fromJsonObject(MiniJSONCodec.jsonDecode(json) as ValueMap
            ?? throw new Error($"{_templateName} of {_libName} can't be read near {MiniJSONCodec.getLastErrorSnippet()}"));
        _initilized = true;
    }

    public virtual void fromJsonObject(ValueMap data)
    {
        (canvasWidth, canvasHeight) = (data.number("width"), data.number("height"));
        mobileCanvasWidth = data.number("mobileWidth", canvasWidth);
        mobileCanvasHeight = data.number("mobileHeight", canvasHeight);
        layers = data["layers"] is List<object?> found
            ? [.. found.OfType<ValueMap>().Select(static layer => new TemplateLayer(layer, ""))]
            : throw new Error($"{_templateName} of {_libName} has no layers");
    }

    /// <summary>Finds what changes when a screen built from another template goes over to this one.</summary>
    /// <param name="template">None before the first build.</param>
    public virtual void difference(TemplateDifferense difference, TemplateData? template)
    {
        if (template == null) nullDifference(difference);
        else calcDifference(difference, template.layers, layers);
    }

    public virtual void nullDifference(TemplateDifferense difference) => addAll(difference.layersToCreate, layers);

    /// <summary>Layers with the same path are the same element, unless another kind of element is needed there now.</summary>
    public virtual void calcDifference(
        TemplateDifferense difference, List<TemplateLayer> prevLayers, List<TemplateLayer> newLayers)
    {
        foreach (var layer in prevLayers)
        {
            if (layer.path == null) continue;

            if (same(layer, newLayers) is { } found)
            {
                difference.layersToUpdate.Add(layer.path);
                calcDifference(difference, layer.layers, found.layers);
            }
            else addAll(difference.layersToRemove, [layer]);
        }
        foreach (var layer in newLayers)
            if (layer.path != null && same(layer, prevLayers) == null) addAll(difference.layersToCreate, [layer]);
    }

    static TemplateLayer? same(TemplateLayer layer, List<TemplateLayer> others) =>
        others.Find(other => other.path == layer.path && other.type == layer.type);

    static void addAll(HashSet<string> paths, List<TemplateLayer> layers)
    {
        foreach (var layer in layers)
        {
            if (layer.path == null) continue;

            paths.Add(layer.path);
            addAll(paths, layer.layers);
        }
    }
}
