using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.domain.scenarios;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.misc.sort;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager.blocker;
using pellatrove.windows.dialogManager.dialogWindowParams;
using Platform;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using vantex.errors;

namespace pellatrove.windows;

/// <summary>Tells the story of a location, page by page, as far as the player has come.</summary>
public class StorylineDialog : DialogWindowQuorlin
{
    public const string TEMPLATE_NAME_LANDSCAPE = "PopupStoryline_landscape.json";
    public const string TEMPLATE_NAME_PORTRAIT = "PopupStoryline_portrait.json";

    [Injected] protected LocationFactory _locationFactory;

    [Element("PopupCanvas.ButtonContinue")] protected UIButton _buttonContinue;
    [Element("PopupCanvas.ButtonContinue.tfLabel")] protected TextField _tfButtonContinue;
    [Element("PopupCanvas.ButtonPrev")] protected UIButton? _buttonPrev;
    [Element("PopupCanvas.ButtonNext")] protected UIButton? _buttonNext;
    [Element("PopupCanvas.tfName")] protected TextField? _tfName;
    [Element("PopupCanvas.tfChapter")] protected TextField _tfChapter;
    [Element("PopupCanvas.tfText")] protected TextField _tfText;
    [Element("PopupCanvas.ContainerCatAvatar")] protected DisplayObjectContainer _containerCatAvatar;
    [Element("PopupCanvas.tfShow")] protected TextField? _tfShow;
    [Element("PopupCanvas.CheckboxShow")] protected UICheckBox? _cbHide;
    [Element("PopupCanvas.TouchButtonCheck")] protected UIButton? _buttonCheck;

    protected readonly BlockerLayerBase _blurBlocker;

    /// <summary>The level for which the story is told.</summary>
    protected int _level;

    /// <summary>The pages, and which of them can be read.</summary>
    protected List<StorylineItem> _items = [];
    protected int _currentIndex, _lastIndex;

    /// <summary>The page to begin with; none for the last one.</summary>
    protected StorylineItem? _currentItem;

    protected int _curLocation;

    /// <summary>Milliseconds; 0 as long as there is nothing to read.</summary>
    protected double _openTime;

    protected int _leafOverCount;
    protected Action? _callback;

    /// <summary>Whether the player had switched the story off.</summary>
    protected bool _hideHistory;

    protected DisplayObject? _avatar;

    public StorylineDialog()
    {
        _blurBlocker = ApplicationLayers.getInstance().clickBlocker.createBlurBlocker();
        useLayout(getTemplateLandscapeName(), getTemplatePortraitName());
    }

    static double now => Host.Time.GetUtcNow().ToUnixTimeMilliseconds();

    string area => Analytics.areaLocation(_curLocation);

    public virtual string getTemplateLandscapeName() => TEMPLATE_NAME_LANDSCAPE;
    public virtual string getTemplatePortraitName() => TEMPLATE_NAME_PORTRAIT;

    /// <summary>Who tells the story.</summary>
    public virtual DisplayObject createAvatar() => throw new Error("Override me");

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _analyticsKey = "StoryLineDialog";
        _hideHistory = !_repository.user.showStoryline;
        setHide(_hideHistory);
        _buttonContinue.addEventListener(Event.TRIGGERED, onCloseClick);
        _buttonPrev?.addEventListener(Event.TRIGGERED, onPrevClick);
        _buttonNext?.addEventListener(Event.TRIGGERED, onNextClick);
        _buttonCheck?.addEventListener(Event.TRIGGERED, onCheckClick);
        _tfButtonContinue.text = T.domainText("common", "continue");
        _tfShow?.text = T.domainText("common", "dont_show_again");
    }

    public override void initialize()
    {
        var story = (StorylineWindowParams)_params!;
        (_level, _items, _callback, _currentItem) = (story.level, story.items, story.callback, story.storylineItem);
        if (_items is not { Count: > 0 })
        {
            onCloseClick(null);
            return;
        }
        hideWhileLoadData();
        _items = [.. _items];
        ArrayUtils.sortArray(_items, new StorylineLevelSorter());
        _curLocation = LocationManager.getLocationFromLevel(_level)!.location;
        _lastIndex = isGoingOnHere() ? findLastPage() : _items.Count - 1;
        _currentIndex = int.Max(0, _lastIndex);
        _containerCatAvatar.addChild(_avatar = createAvatar());
        _tfName?.text = T.domainText("catNames", FormattableString.Invariant($"{_curLocation:00}"));
        _tfTitle?.text = _locationFactory.getLocationTitle(_curLocation);
        _openTime = now;
        setContent();
    }

    public virtual void setContent()
    {
        _tfText.text = T.text(_items[_currentIndex].text!);
        _tfChapter.text = $"{T.domainText("common", "chapter")} {TextForm.of(_currentIndex + 1)}";
        _buttonPrev?.visible = _currentIndex > 0;
        _buttonNext?.visible = _currentIndex < _lastIndex;
        showComleteLoadData();
    }

    public virtual void onNextClick(Event @event) => turnTo(_currentIndex + 1);
    public virtual void onPrevClick(Event @event) => turnTo(_currentIndex - 1);
    public virtual void onCheckClick(Event @event) => setHide(!getHide());

    /// <summary>Whether the player doesn't want to be told the story any more.</summary>
    public virtual bool getHide() => _cbHide is { @checked: true };

    public virtual void setHide(bool value) => _cbHide?.@checked = value;

    public override void onCloseClick(Event? @event)
    {
        if (_closed) return;

        if (_openTime > 0)
        {
            var seconds = (int)Math.Round((now - _openTime) / 1000, MidpointRounding.AwayFromZero);
            CategoryInterface.buttonClickState("CatTime:" + area, null, seconds);
        }
        if (_leafOverCount > 0) CategoryInterface.buttonClickState("CatScenarioLeafOver:" + area, null, _leafOverCount);
        if (getHide() != _hideHistory) saveHide();
        _callback?.Invoke();
        close();
    }

    public override void updateVisibility(bool visible)
    {
        base.updateVisibility(visible);
        _blurBlocker.updateVisibility(visible);
    }

    public override void closeTween()
    {
        _blurBlocker.destroy();
        base.closeTween();
    }

    void turnTo(int page)
    {
        _currentIndex = page;
        _leafOverCount++;
        setContent();
    }

    void saveHide()
    {
        var isShown = !getHide();
        _repository.user.showStoryline = isShown;
        ApiConnector.getInstance().call(Methods.setShowStoryLine(isShown));
        CategoryInterface.buttonClickState((isShown ? "CatScenarioShowedByUser:" : "CatScenarioHidedByUser:") + area);
    }

    /// <summary>After the end of the last location nothing lies ahead.</summary>
    bool isGoingOnHere() => _repository.user is var user
        && _curLocation == user.findLastOpenedLocation() && !user.isCompleteEndLevelOnLocation(_curLocation);

    /// <summary>Nobody reads ahead. -1 when nothing has happened yet.</summary>
    int findLastPage()
    {
        if (_currentItem != null) return _items.IndexOf(_currentItem);

        for (var page = 0; page < _items.Count; page++)
        {
            var item = _items[page];
            if (item.level == _level && item.trigger == ScenarioProcessor.LEVEL_SELECT_TRIGGER) return page;
            if (item.level > _level || (item.level == _level && item.trigger == ScenarioProcessor.LEVEL_COMPLETED_TRIGGER)) return page - 1;
        }
        return _items.Count - 1;
    }
}
