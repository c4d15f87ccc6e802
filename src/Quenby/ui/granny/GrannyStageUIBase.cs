/*
 * Lays texts, a skip button, two speech bubbles and an invisible touch area over the room.
 * initialise keeps the skip callback and has the UI built. onUIInitialized then fills in the texts
 * and decides what can be touched, and onPostResize stretches the touch area over the window.
 * Speech itself is left to subclasses: here wantSpeak answers no and startSpeak does nothing.
 */
using injection;
using pellatrove.locale;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using vantex.geom;

namespace quenby.ui.granny;

/// <summary>What lies above the room: its name, bubbles for who speaks, and the way out.</summary>
public abstract class GrannyStageUIBase : UIOrientation
{
    public const string TEMPLATE_LANDSCAPE = "templateHouse_landscape.json";
    public const string TEMPLATE_PORTRAIT = "templateHouse_portrait.json";
    public const string TRANSLATION_DOMAIN = "grannyStage";

    [Element("CatBubble")] protected SpeakBubble _bubble1;
    [Element("GrandmaBubble")] protected SpeakBubble _bubble2;
    [Element("ButtonSkip")] protected UIButton _buttonSkip;
    [Element("ClickArea")] protected Sprite _clickArea;
    [Element("ButtonSkip.tfLabel")] protected TextField _tfLabel;
    [Element("HousePlate.tfTitle")] protected TextField _tfTitle;
    [Element("BottomGranny.tfTitle")] protected TextField _tfBottom;
    [Element("BottomGranny")] protected DisplayObject _spBottom;

    protected readonly TemplateData _templateLandscape = UITemplateManager.screenTemplate(TEMPLATE_LANDSCAPE);
    protected readonly TemplateData _templatePortrait = UITemplateManager.screenTemplate(TEMPLATE_PORTRAIT);
    protected Action? _skipCallback;

    protected GrannyStageUIBase()
    {
        name = "GrannyUI";
        autoScale = true;
        setAtlases(AtlasManager.uiAtlases);
    }

    public override TemplateData getTemplateSocialLandscape() => _templateLandscape;
    public override TemplateData getTemplateSocialPortrait() => _templatePortrait;

    /// <summary>Builds it.</summary>
    public virtual void initialise(Action skipCallback)
    {
        // Kept before the UI is built, so that the skip button finds its callback from the start.
        _skipCallback = skipCallback;
        onResize(null);
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _tfLabel.text = T.domainText("common", "skip");
        _tfTitle.text = T.domainText(TRANSLATION_DOMAIN, "tfTitle");
        _tfBottom.text = T.domainText(TRANSLATION_DOMAIN, _repository.isMobile ? "tfBottom_mobile" : "tfBottom");
        // An empty sprite has no size that width and height could scale. The transparent square
        // gives it one, centred on its origin, which is why onPostResize puts that origin at half
        // the width and height.
        _clickArea.addChild(new Quad(1, 1, 0) { x = -0.5f, y = -0.5f, alpha = 0 });
        _clickArea.useHandCursor = true;
        // Bubbles and plates must not catch a touch that is meant for the click area.
        foreach (var thing in children) thing.touchable = thing == _clickArea || thing == _buttonSkip;
        _buttonSkip.addEventListener(Event.TRIGGERED, skipClickHandler);
    }

    /// <summary>The player may touch anywhere.</summary>
    public override void onPostResize(int width, int height)
    {
        base.onPostResize(width, height);
        // The window's corners are turned into this UI's own units, since it may be scaled. With
        // its origin in the window's corner and a scale of 0.5, a window of 800 by 600 gives an
        // area of 1600 by 1200 with its middle at 800, 600.
        var (start, end) = (globalToLocal(new Point(0, 0)), globalToLocal(new Point(width, height)));
        (_clickArea.width, _clickArea.height) = (end.x - start.x, end.y - start.y);
        (_clickArea.x, _clickArea.y) = (_clickArea.width * 0.5f, _clickArea.height * 0.5f);
    }

    /// <param name="subType">A part of the scene.</param>
    public virtual bool wantSpeak(int subType) => false;

    /// <param name="container1">Where the cat speaks, and then Grandma.</param>
    public virtual void startSpeak(DisplayObject? container1, DisplayObject? container2, int subType) { }

    /// <summary>
    /// The button is missing if the UI was never built. dispose calls this again after a skip.
    /// </summary>
    public virtual void removeListeners() => _buttonSkip?.removeEventListener(Event.TRIGGERED, skipClickHandler);

    public virtual void skipClickHandler(Event @event)
    {
        // Listeners go first, so that a second tap can't run the callback again.
        removeListeners();
        _skipCallback?.Invoke();
    }

    public override void dispose()
    {
        removeListeners();
        base.dispose();
    }
}
