/*
 * Walks the template's layers depth first and makes or refits a display object for each that can
 * be seen. For each layer buildLayer asks _difference whether its path needs a new element or
 * keeps the one in _namedObjects; createOrUpdateLayer then picks a process method by type, and
 * fill returns to buildLayers for the children. The difference must be worked out and outdated
 * elements removed beforehand, as buildOrUpdateUI does. New elements are recorded in _namedObjects
 * or _nonameObjects, which later builds, injections and movements rely on.
 */
using dorrel.console;
using pellatrove.assets;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using quorlin.textures;
using vantex.errors;

namespace pellatrove.ui.constructor;

/// <remarks>This part makes elements from the template's layers, and fits those that are there to another template.</remarks>
public partial class UIConstructor
{
    const string CHANNEL = "UI";

    public virtual void buildLayers(List<TemplateLayer> layers, DisplayObjectContainer parent)
    {
        // Kept elements are added again too, so that the drawing order follows the list of the
        // current template.
        foreach (var layer in layers)
            if (buildLayer(layer, parent) is { } element) parent.addChild(element);
    }

    /// <param name="layer">The element there already is; none to make one.</param>
    /// <returns>None for what can't be seen.</returns>
    public virtual DisplayObject? createOrUpdateLayer(
        DisplayObject? layer, TemplateLayer layerTemplate, DisplayObjectContainer parent)
    {
        // Returning here also leaves out the shape's own layers, since only the process methods
        // descend into children.
        if (layerTemplate.type == TemplateLayer.TYPE_SHAPE) return null;

        // A type not named here is taken for a label, and so needs a textFormat.
        layer = layerTemplate.type switch
        {
            TemplateLayer.TYPE_ANIMATION => processAnimation(layer, layerTemplate),
            TemplateLayer.TYPE_BUTTON => processButton(layer, layerTemplate),
            TemplateLayer.TYPE_CHECKBOX => processCheckbox(layer, layerTemplate),
            TemplateLayer.TYPE_IMAGE => processImage(layer, layerTemplate),
            TemplateLayer.TYPE_SPRITE => processSprite(layer, layerTemplate),
            _ => processLabel(layer, layerTemplate),
        };
        // Position and rotation are set after the process method, because processImage turns the
        // element back to 0 while it sizes it.
        updateLayerPositions(layer, layerTemplate);
        (layer.rotation, layer.alpha, layer.name) = (layerTemplate.rotation, layerTemplate.alpha, layerTemplate.instanceName);
        if (layer is UIElement element) element.templateLayer = layerTemplate;
        // Waits until the button's children are built and its templateLayer is set.
        if (layer is UIButton button) button.updateStates();
        return layer;
    }

    /// <summary>Places an element from its side of the window on.</summary>
    public virtual void updateLayerPositions(DisplayObject layer, TemplateLayer layerTemplate)
    {
        // The template's offset counts from the chosen side. In a window 1000 units wide, x = -20
        // gives 980 with "right", and x = 10 gives 510 with "center".
        layer.x = layerTemplate.x + _stageWidth * shareOf(layerTemplate.hAlign);
        layer.y = layerTemplate.y + _stageHeight * shareOf(layerTemplate.vAlign);
    }

    /// <summary>Check boxes are never scaled.</summary>
    public virtual DisplayObject processCheckbox(DisplayObject? layer, TemplateLayer layerTemplate) =>
        fill(layer ?? create(layerTemplate, static () => new UICheckBox()), layerTemplate);

    public virtual DisplayObject processButton(DisplayObject? layer, TemplateLayer layerTemplate) =>
        fill(scaled(layer ?? create(layerTemplate, static () => new UIButton()), layerTemplate), layerTemplate);

    public virtual DisplayObject processSprite(DisplayObject? layer, TemplateLayer layerTemplate) =>
        fill(scaled(layer ?? create(layerTemplate, static () => new Sprite()), layerTemplate), layerTemplate);

    /// <summary>An image keeps its texture in another template.</summary>
    public virtual DisplayObject processImage(DisplayObject? layer, TemplateLayer layerTemplate)
    {
        // An image is created directly, without asking the injector for a class as create does.
        layer ??= createImage(layerTemplate);
        // Rotation and scale left by an earlier template would distort the sizes that are read and
        // set below.
        layer.rotation = 0;
        layer.scaleX = layer.scaleY = 1;
        var (width, height) = sizeOf(layer);
        // A width in the template wins over its scale. For a texture 200 wide with scaleX 0.5, a
        // template width of 0 gives 100, while 80 gives 80. Height follows the same rule by
        // itself.
        layer.width = layerTemplate.width != 0 ? (float)layerTemplate.width : width * layerTemplate.scaleX;
        layer.height = layerTemplate.height != 0 ? (float)layerTemplate.height : height * layerTemplate.scaleY;
        return layer;
    }

    /// <summary>For textures that are made elsewhere.</summary>
    public virtual QuorlinTexture? getExtraTexture(string instanceName, string? textureName) => null;

    public virtual DisplayObject processLabel(DisplayObject? layer, TemplateLayer layerTemplate)
    {
        var format = layerTemplate.textFormat!;
        // Fractions are cut off, not rounded: 120.7 becomes 120.
        var (width, height) = ((int)layerTemplate.width, (int)layerTemplate.height);
        var field = layer as TextField
            ?? new UITextField(width, height, "", format.fontName, format.fontSize, 0) { autoScale = true };
        (field.width, field.height) = (width, height);
        (field.fontName, field.fontSize) = (format.fontName, format.fontSize);
        (field.vAlign, field.hAlign, field.color) = (format.vertAlign, format.textAlign, format.fontColor);
        (field.leading, field.style) = (format.lineSpacing, format.style);
        return scaled(field, layerTemplate);
    }

    public virtual DisplayObject processAnimation(DisplayObject? layer, TemplateLayer layerTemplate)
    {
        // A clip that is already there isn't restarted and keeps its scale; createOrUpdateLayer
        // still moves it.
        if (layer != null) return layer;
        if (!_autoCreateAnimations) return new Sprite();

        // What follows two underscores tells several layers with the same animation apart.
        var name = layerTemplate.animationName.Split("__")[0];
        if (AssetManager.common?.createRigwellAnimationClip(name) is not { } clip)
        {
            // An empty sprite takes the clip's place, so the path still has an element and the
            // build goes on.
            Cc.errorch(CHANNEL, "Can't create animation for " + layerTemplate.path);
            return new Sprite();
        }
        clip.animationName = name;
        clip.gotoAndPlay(name);
        return scaled(clip, layerTemplate);
    }

    DisplayObject? buildLayer(TemplateLayer layer, DisplayObjectContainer parent)
    {
        // A layer without a path can't be matched with an earlier element, so it goes on to be
        // made anew.
        if (layer.path != null && !_difference.layersToCreate.Contains(layer.path))
        {
            // A path that isn't new must be marked for update and have its element; otherwise
            // _difference and _namedObjects no longer agree, and the build stops.
            if (!_difference.layersToUpdate.Contains(layer.path) || !_namedObjects.TryGetValue(layer.path, out var present))
                throw new Error("Never supposed to be here");
            // The result isn't taken: the object in _namedObjects remains the one in use, so
            // fields that hold it stay valid.
            createOrUpdateLayer(present, layer, parent);
            return present;
        }
        var element = createOrUpdateLayer(null, layer, parent);
        // When two new layers share a path, the first keeps it in _namedObjects. The second goes
        // to _nonameObjects and is removed at the next build.
        if (element != null && (layer.path == null || !_namedObjects.TryAdd(layer.path, element))) _nonameObjects.Add(element);
        return element;
    }

    /// <summary>What the field that waits for the element asks for, or else a plain one.</summary>
    DisplayObjectContainer create(TemplateLayer layer, Func<DisplayObjectContainer> makePlain) =>
        _uiInjector.getInjectionClass(layer.path) is { } type
            ? (DisplayObjectContainer)Activator.CreateInstance(type)!
            : makePlain();

    DisplayObject fill(DisplayObject element, TemplateLayer layer)
    {
        // Children are built and recorded before their parent gets into _namedObjects. The element
        // must be a container, or the cast throws.
        buildLayers(layer.layers, (DisplayObjectContainer)element);
        return element;
    }

    DisplayObject createImage(TemplateLayer layer)
    {
        // The atlases come first; getExtraTexture is asked only when they are not set or give
        // nothing.
        var texture = _atlases?.getTexture(layer.textureName ?? "", true)
            ?? getExtraTexture(layer.instanceName, layer.textureName);
        if (texture == null)
        {
            Cc.errorch(CHANNEL, $"No texture {layer.textureName} in gui atlas");
            Cc.errorch(CHANNEL, "Element path: " + layer.path);
            return new Image(EmbedManager.getInstance().getMissingTexture());
        }
        // A layer with scaling9Grid must bring its scalingGridRect too.
        return layer.scaling9Grid ? new Scale9Image(new Scale9Textures(texture, layer.scalingGridRect!)) : new Image(texture);
    }

    /// <summary>
    /// The part of the window's size that is added to an offset. "left", "top" and unknown words
    /// give 0.
    /// </summary>
    static float shareOf(string align) => align switch { "center" => 0.5f, "right" or "bottom" => 1, _ => 0 };

    /// <summary>
    /// Where a texture has a frame, the frame's size goes before the texture's own. An image
    /// without a texture falls through to its current size.
    /// </summary>
    static (float width, float height) sizeOf(DisplayObject image) => image switch
    {
        Scale9Image panel => (panel.frameWidth, panel.frameHeight),
        Image { texture: { } texture } => (texture.frame?.width ?? texture.width, texture.frame?.height ?? texture.height),
        _ => (image.width, image.height),
    };

    static DisplayObject scaled(DisplayObject element, TemplateLayer layer)
    {
        (element.scaleX, element.scaleY) = (layer.scaleX, layer.scaleY);
        return element;
    }
}
