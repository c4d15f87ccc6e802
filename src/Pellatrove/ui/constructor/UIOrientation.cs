using pellatrove.ui.constructor.data;
using quorlin.errors;
using vantex.events;

namespace pellatrove.ui.constructor;

/// <summary>A screen, or a part of one, that fits itself into the window: it has a template for each shape.</summary>
/// <remarks>A subclass calls <see cref="onResize"/> once, with nothing, when it is ready to be built.</remarks>
public abstract class UIOrientation : UIConstructor
{
    /// <summary>A side of 3 to 4 and all that is closer to a square.</summary>
    const float NEAR_SQUARE = 0.74f;

    /// <summary>No limit.</summary>
    protected const double ANY_SCALE = 2139095039;

    protected bool _autoScale;
    protected double _maxScale = ANY_SCALE;

    protected UIOrientation() => _repository.resizer.addEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);

    public virtual bool isPortrait => _repository.isPortrait;

    public virtual double maxScale
    {
        set
        {
            if (value == _maxScale) return;

            _maxScale = value;
            if (value < _scale) onResize(null);
        }
    }

    /// <summary>Whether the template is enlarged or reduced until it fits the window.</summary>
    public virtual bool autoScale
    {
        set
        {
            if (value == _autoScale) return;

            _autoScale = value;
            if (_currentTemplate != null) onResize(null);
        }
    }

    public override void dispose()
    {
        _repository.resizer.removeEventListener(GameResizer.GAME_RESIZE_EVENT, onResize);
        base.dispose();
    }

    public virtual void onResize(Event? e)
    {
        onPreResize();
        var (width, height) = (_repository.stageWidth, _repository.stageHeight);
        var template = _repository.isMobile ? selectMobileTemplate(width, height) : selectSocialTemplate(width, height);
        if (template == null) return;

        template.initilize();
        updateScale(template);
        if (template == _currentTemplate)
        {
            updateScreenSize();
            updatePositions();
        }
        else buildOrUpdateUI(template);
        onPostResize(width, height);
    }

    public virtual void updateScale(TemplateData template)
    {
        if (!_autoScale) return;

        var (width, height) = _repository.isMobile
            ? (template.mobileCanvasWidth, template.mobileCanvasHeight)
            : (template.canvasWidth, template.canvasHeight);
        _scale = Math.Min(Math.Min(_repository.stageWidth / (double)width, _repository.stageHeight / (double)height), _maxScale);
    }

    /// <summary>Before the template is chosen.</summary>
    public virtual void onPreResize() { }

    /// <summary>When everything has its place.</summary>
    public virtual void onPostResize(int width, int height) { }

    public virtual TemplateData? selectMobileTemplate(int width, int height)
    {
        var isNearSquare = (float)((double)Math.Min(width, height) / Math.Max(width, height)) >= NEAR_SQUARE;
        if (width < height) return isNearSquare ? getTemplateMobilePortrait3x4() : getTemplateMobilePortrait10x16();
        return isNearSquare ? getTemplateMobileLandscape4x3() : getTemplateMobileLandscape16x10();
    }

    public virtual TemplateData? selectSocialTemplate(int width, int height) =>
        width < height ? getTemplateSocialPortrait() : getTemplateSocialLandscape();

    // Each shape without a template of its own uses that of the next one.
    public virtual TemplateData? getTemplateSocialLandscape() => throw new AbstractMethodError("Must be overrided");
    public virtual TemplateData? getTemplateSocialPortrait() => getTemplateSocialLandscape();
    public virtual TemplateData? getTemplateMobileLandscape() => getTemplateSocialLandscape();
    public virtual TemplateData? getTemplateMobileLandscape4x3() => getTemplateMobileLandscape();
    public virtual TemplateData? getTemplateMobileLandscape16x10() => getTemplateMobileLandscape();
    public virtual TemplateData? getTemplateMobilePortrait() => getTemplateSocialPortrait();
    public virtual TemplateData? getTemplateMobilePortrait3x4() => getTemplateMobilePortrait();
    public virtual TemplateData? getTemplateMobilePortrait10x16() => getTemplateMobilePortrait();
}
