using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.locale;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using quorlin.events;
using vantex.geom;

namespace pellatrove.tutorial;

/// <summary>Ends a lesson. It belongs to the layout of a screen, and a lesson borrows it.</summary>
public class TutorialSkipBtn : UIButton, ITutorialSkipBtn
{
    protected Action? _callback;

    /// <summary>The screen to whose layout it belongs.</summary>
    protected UIOrientation? _ui;

    /// <summary>Where it is while a lesson has it, and where it is otherwise.</summary>
    protected DisplayObjectContainer? _skipParent, _parentPanel;

    protected SkipSettingsData? _settings;
    protected TutorialMessage? _dialog;

    /// <summary>The form of the screen; none where only mobile devices have places of their own.</summary>
    bool? isHigh => Repository.getInstance().isMobile ? _ui?.isPortrait : null;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _parentPanel = parent;
        onLangChanged();
        hide();
    }

    public override void onLangChanged() => getTextField(LABEL_NAME)?.text = T.text("tutorial_btn_skip");

    /// <summary>The layout has put the button back to its place.</summary>
    public override void onPositionUpdated()
    {
        if (getPoint() is { } point) (x, y) = (point.x, point.y);
        base.onPositionUpdated();
        updateSkipParent();
        updateScale();
    }

    public virtual DisplayObjectContainer? getBtnParent() => parent;

    public virtual void setUI(UIOrientation ui) => _ui = ui;

    public virtual void setParent(DisplayObjectContainer skipParent)
    {
        _skipParent = skipParent;
        updateSkipParent();
    }

    public virtual void setDialog(TutorialMessage dialog)
    {
        _dialog = dialog;
        dialog.skip = this;
        dialog.addEventListener(TutorialMessage.RESIZE, dialogChangePosition);
    }

    public virtual void setSkipSettings(SkipSettingsData? settings)
    {
        _settings = settings;
        _ui?.updatePositions();
    }

    public virtual void showSkip(Action callback)
    {
        addEventListener(Event.TRIGGERED, onButtonClick);
        _callback = callback;
        visible = true;
        updateScale();
    }

    public virtual void hide()
    {
        removeEventListener(Event.TRIGGERED, onButtonClick);
        _dialog?.removeEventListener(TutorialMessage.RESIZE, dialogChangePosition);
        _dialog?.skip = null;
        (_callback, _settings, visible) = (null, null, false);
        if (_parentPanel != null) setParent(_parentPanel);
    }

    /// <summary>The button keeps the size that it has in its layout.</summary>
    public virtual void updateScale()
    {
        if (parent != null && _ui != null && parent != _ui) (parent.scaleX, parent.scaleY) = (_ui.scaleX, _ui.scaleY);
    }

    /// <returns>None for the place that the layout gives it.</returns>
    public virtual Point? getPoint()
    {
        if (settledPoint() is not { } point) return null;
        if (_dialog?.showed() != true || parent == null) return point;

        var message = parent.globalToLocal(_dialog.localToGlobal(new Point(0, 0)));
        return new Point(point.x + message.x, point.y + message.y);
    }

    Point? settledPoint() => _settings switch
    {
        { socialEnable: true } when !Repository.getInstance().isMobile => new Point(_settings.socialX, _settings.socialY),
        { portraitEnable: true } when isHigh == true => new Point(_settings.portraitX, _settings.portraitY),
        { landscapeEnable: true } when isHigh == false => new Point(_settings.landscapeX, _settings.landscapeY),
        _ => null,
    };

    void onButtonClick(Event @event)
    {
        removeEventListener(Event.TRIGGERED, onButtonClick);
        _callback?.Invoke();
    }

    void updateSkipParent()
    {
        if (_skipParent != null && parent != _skipParent) _skipParent.addChild(this);
    }

    void dialogChangePosition(Event @event)
    {
        if (getPoint() is { } point && (point.x != x || point.y != y)) _ui?.updatePositions();
    }
}
