using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;
using vantex.geom;

namespace quenby.ui.granny;

/// <summary>A bubble that is as large as what is said in it, and stands where its speaker was when he began.</summary>
public class SpeakBubble : UIElement
{
    /// <summary>Several changes of the layout move the bubble once.</summary>
    const float SETTLING = 0.01f;

    /// <summary>Pixels by which the text stands nearer to the edges than in the layout.</summary>
    const int NEARER = 6;

    /// <summary>Pixels between a bubble and the edge of the window.</summary>
    const float MARGIN = 8;

    [Element("hint")] protected Sprite _hint;
    [Element("hint.BubbleBg")] protected DisplayObject _bg;
    [Element("hint.tfText")] protected TextField _tfText;

    /// <summary>Where the speaker is.</summary>
    protected DisplayObject? _container;

    /// <summary>As the layout has them.</summary>
    protected Rectangle _tfRect, _hRect;

    protected bool _hided;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfRect = new Rectangle(_tfText.x, _tfText.y, _tfText.width, _tfText.height);
        _hRect = new Rectangle(_hint.x, _hint.y, _hint.width, _hint.height);
        _tfText.autoScale = false;
        _tfText.autoSize = TextFieldAutoSize.VERTICAL;
    }

    public virtual void show(string text)
    {
        (visible, _hided) = (true, false);
        _tfText.text = text;
        updateBounds();
    }

    public virtual void hide()
    {
        (visible, _hided) = (false, true);
        _tfText.text = "";
    }

    public virtual void updateBounds()
    {
        // The last text may have been shorter.
        _tfText.width = _tfRect.width;
        var width = Math.Min(_tfRect.width, _tfText.textBounds.width + NEARER);
        _tfText.width = width;
        (_bg.width, _bg.height) = (2 * _tfText.x + width - NEARER, 2 * _tfRect.y + _tfText.textBounds.height);
        _tfText.y = _tfRect.y - NEARER;
        _hint.x = _hRect.x + (_hRect.width - _hint.width) * 0.5f;
        _hint.y = _hRect.y + _hRect.height - _hint.height;
    }

    public virtual void setContainer(DisplayObject? container)
    {
        _container = container;
        updateContainer();
    }

    public virtual void updateContainer()
    {
        visible = !_hided && _container != null;
        if (_container == null || parent == null) return;

        var place = parent.globalToLocal(_container.localToGlobal(new Point(0, 0)));
        (x, y) = (place.x, place.y);

        // Who stands at the edge of a narrow window is still to be read.
        var (text, window) = (_hint.getBounds(parent), parent.globalToLocal(new Point(Repository.getInstance().stageWidth, 0)).x);
        x += Math.Max(0, MARGIN - text.x) - Math.Max(0, text.x + text.width + MARGIN - window);
    }

    public override void onPositionUpdated()
    {
        base.onPositionUpdated();
        updateDelayed();
    }

    public override void onTemplateChanged()
    {
        base.onTemplateChanged();
        if (!_hided && _tfText.textBounds.width > 0) updateBounds();
        updateDelayed();
    }

    public virtual void updateDelayed()
    {
        Delayed.killCallsTo(updateContainer);
        Delayed.call0(SETTLING, updateContainer);
    }

    public override void dispose()
    {
        Delayed.killCallsTo(updateContainer);
        base.dispose();
    }
}
