/*
 * Puts armatures from ArmaturePool on the stage and lays a control panel over them. The start
 * method builds the buttons, the labels and the list of pool configs, then selects one config;
 * from there on button events drive the test. Selecting a config empties the stage and adds one
 * centred armature, the add buttons scatter more of the same config, and the arrows change the
 * animation that they all play. The armatures, the current config and the animation index must
 * agree, so the config changes only through selectAnim. Stopping returns the armatures and
 * restores the background colour.
 */
using dorrel.console;
using pellatrove.domain;
using pellatrove.graphics;
using pellatrove.graphics.pools;
using pellatrove.misc;
using pellatrove.ui.components.scroll;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.constructor.fonts;
using Platform;
using quorlin.display;
using quorlin.text;
using vantex.geom;
using Event = quorlin.events.Event;

namespace pellatrove.state;

/// <summary>For developers: shows as many armatures at once as they like, while the counter says how many frames that leaves.</summary>
public class PerfomanceTestState : GameState
{
    /// <summary>
    /// StateManager.addState looks this constant up by reflection under the exact name STATE_NAME;
    /// under another name the class would not be registered.
    /// </summary>
    public const string STATE_NAME = PERFOMANCE_TEST;

    const string FIRST = "super";
    const uint BLACK = 0x000000, WHITE = 0xFFFFFF;
    const int BUTTON = 48, ARROW = 32, FONT = 30;
    const int LIST_WIDTH = 200, LIST_TOP = 55, LIST_STEP = 32;

    protected readonly Sprite _container = new(), _containerUI = new(), _animationsListsContainer = new();
    protected readonly UIScrollController _animationsListsScroll = new();
    /// <summary>
    /// Armatures taken from the pool and not yet returned. They share one config, because
    /// selectAnim empties the list whenever it sets _currentAnimationID.
    /// </summary>
    protected readonly List<ArmaturePoolObject> _armatures = [];
    protected TextField? _objectCount, _animName;
    protected UIButton _toggleList, _nextAnim, _prevAnim;
    protected string _currentAnimationID = "";

    /// <summary>The place of the shown animation among those that the armature has.</summary>
    protected int _curAnimIndex;

    protected Dictionary<string, PoolConfigItem> _poolConfigs = [];
    /// <summary>
    /// Read when the state is constructed, before start turns the background black, so that stop
    /// can put the earlier colour back.
    /// </summary>
    readonly Rgba _back = Eye.Back;

    public PerfomanceTestState()
    {
        _animationsListsScroll.manualInit();
        _animationsListsScroll.activate();
        _animationsListsScroll.container.addChild(_animationsListsContainer);
        _containerUI.addChild(_animationsListsScroll);
    }

    public override string stateName => STATE_NAME;
    public override Rectangle stateBounds => new(0, 0, width, height);
    public override DisplayObjectContainer container => _container;

    static int width => Repository.getInstance().stageWidth;
    static int height => Repository.getInstance().stageHeight;

    /// <summary>
    /// A config with a null or empty list of names yields its own ID as the only name. The result
    /// therefore has at least one entry, which updateAnim needs for its modulo. The current ID must
    /// be a key of _poolConfigs, otherwise the lookup throws.
    /// </summary>
    List<string> animations => _poolConfigs[_currentAnimationID].animations is { Count: > 0 } names ? names : [_currentAnimationID];

    public override void initialize()
    {
        base.initialize();
        var layer = ApplicationLayers.getInstance().fieldLayer;
        layer.addChild(_container);
        // Added after _container, so the controls are drawn in front of the armatures.
        layer.addChild(_containerUI);
    }

    public override void start()
    {
        base.start();
        Eye.Back = Rgba.Black;
        _nextAnim = createButton(">", 10, 10, ARROW, ARROW);
        _nextAnim.addEventListener(Event.TRIGGERED, onNextAnim);
        _prevAnim = createButton("<", 10, 10, ARROW, ARROW);
        _prevAnim.addEventListener(Event.TRIGGERED, onPrevAnim);
        createButton("+\n1", 10, 40).addEventListener(Event.TRIGGERED, onAddSprites1);
        createButton("+\n100", 10, 94).addEventListener(Event.TRIGGERED, onAddSprites100);
        createButton("V", 10, 148).addEventListener(Event.TRIGGERED, toggleVisibility);
        createButton("C", 10, 202).addEventListener(Event.TRIGGERED, clearItems);
        _toggleList = createButton("List", 0, 0, LIST_WIDTH, 40);
        _toggleList.addEventListener(Event.TRIGGERED, toggleListVisibility);
        _animName = createLabel(200, 20, 14);
        _objectCount = createLabel(300, 25, 16);
        (_objectCount.x, _objectCount.y, _objectCount.hAlign) = (10, 10, "left");
        _containerUI.addChild(_objectCount);
        _containerUI.addChild(_animName);
        createAnimations();
        resize();
        // Comes last because it sets the arrows and labels and looks up a key that
        // createAnimations has loaded. Without FIRST any first key will do, but there must be at
        // least one.
        selectAnim(_poolConfigs.ContainsKey(FIRST) ? FIRST : _poolConfigs.Keys.First());
    }

    /// <summary>Nothing of it stays on the board's layer.</summary>
    public override void stop()
    {
        base.stop();
        // Runs before the containers are disposed, since it still writes to the count label.
        clearArmatures();
        _container.removeFromParent(dispose: true);
        _containerUI.removeFromParent(dispose: true);
        Eye.Back = _back;
    }

    /// <summary>May come before <see cref="start"/>.</summary>
    public override void resize()
    {
        // In start the arrows and the list button are created before _animName, so this one check
        // covers them too.
        if (_animName == null) return;

        (_animName.x, _animName.y) = (width * 0.5f - 100, 10);
        // The label is 200 wide and centred, and each arrow stands 5 away from it. On a stage 1000
        // wide the label spans 400 to 600, this arrow starts at 605, and the other spans 363 to
        // 395.
        _nextAnim.setPosition(width * 0.5f + 105, 10);
        _prevAnim.setPosition(width * 0.5f - 105 - ARROW, 10);
        _toggleList.setPosition(width - LIST_WIDTH - 10, 10);
        (_animationsListsScroll.x, _animationsListsScroll.y) = (width - LIST_WIDTH - 10, LIST_TOP);
        _animationsListsScroll.viewportSetTo(0, 0, LIST_WIDTH, height - 100);
        _animationsListsScroll.updateContentSize(_animationsListsContainer.width, _animationsListsContainer.height);
        // Each armature gets a new random place within the new size, a centred one included; its
        // rotation stays.
        foreach (var armature in _armatures) scatter(armature);
    }

    /// <summary>Lists all that the pool can build.</summary>
    public virtual void createAnimations()
    {
        _poolConfigs = StoneAssets.getInstance()!.poolConfig;
        var y = 0;
        foreach (var key in _poolConfigs.Keys)
        {
            var button = createButton(key, 10, y, 180, 30, 15);
            button.addEventListener(Event.TRIGGERED, _ => selectAnim(key));
            // createButton has already put the button under _containerUI; adding it here makes it
            // part of the scrolled list instead. Its y counts from the top of that list: 0, 32, 64
            // and so on, which leaves gaps of 2 between buttons 30 high.
            _animationsListsContainer.addChild(button);
            y += LIST_STEP;
        }
    }

    public virtual void selectAnim(string key)
    {
        (_currentAnimationID, _curAnimIndex) = (key, 0);
        _prevAnim.visible = _nextAnim.visible = animations.Count > 1;
        // The old armatures must go before the new one is added, because updateAnim plays the
        // current config's animation names on everything in _armatures.
        clearArmatures();
        addSprites(1, center: true);
    }

    public virtual UIButton createButton(string text, int x, int y, int width = BUTTON, int height = BUTTON, int fontSize = FONT)
    {
        var button = new UIButton();
        button.addChild(new Quad(width, height, WHITE));
        button.addChild(new TextField(width, height, text, font, fontSize, BLACK) { autoScale = true });
        button.setPosition(x, y);
        _containerUI.addChild(button);
        return button;
    }

    /// <summary>
    /// Hides the armatures but keeps them in _armatures, so the count stays the same and the
    /// controls remain usable.
    /// </summary>
    public virtual void toggleVisibility(Event e) => _container.visible = !_container.visible;

    public virtual void toggleListVisibility(Event e) => _animationsListsScroll.visible = !_animationsListsScroll.visible;

    public virtual void clearItems(Event e) => clearArmatures();

    public virtual void onNextAnim(Event e)
    {
        _curAnimIndex++;
        updateAnim();
    }

    public virtual void onPrevAnim(Event e)
    {
        _curAnimIndex--;
        updateAnim();
    }

    /// <summary>After the last one comes the first, and the other way round.</summary>
    public virtual void updateAnim()
    {
        // Adding the count first keeps a step back from 0 from going negative. With 3 animations,
        // -1 becomes 2 and 3 becomes 0.
        _curAnimIndex = (_curAnimIndex + animations.Count) % animations.Count;
        _animName!.text = animations[_curAnimIndex];
        foreach (var armature in _armatures) armature.play(animations[_curAnimIndex], loop: true);
    }

    public virtual void onAddSprites100(Event e) => addSprites(100, center: false);
    public virtual void onAddSprites1(Event e) => addSprites(1, center: false);

    public virtual void addSprites(int cnt, bool center)
    {
        try
        {
            var name = _animName!.text = animations[_curAnimIndex];
            for (; cnt > 0; cnt--)
            {
                var armature = ArmaturePool.getFromPool(_currentAnimationID);
                // Listed before play is called, so that clearArmatures still returns it to the
                // pool if play throws.
                _armatures.Add(armature);
                armature.play(name, loop: true);
                // The centred case sets the rotation to 0 explicitly, as a pooled armature may
                // have been turned by an earlier random placement.
                if (center)
                    (armature.x, armature.y, armature.rotation) = (width * 0.5f, height * 0.5f, 0);
                else
                {
                    scatter(armature);
                    armature.rotation = 2 * MathF.PI * Random.Shared.NextSingle();
                }
                _container.addChild(armature);
            }
        }
        catch (Exception e)
        {
            // A failure ends the whole batch, but what was added before it stays. If play throws
            // on the third of 100, three armatures are listed and counted.
            Cc.errorch(STATE_NAME, e.Message);
            _animName!.text = "Error";
        }
        showCount();
    }

    void clearArmatures()
    {
        foreach (var armature in _armatures) armature.returnToPool();
        // Emptied at once, so that no armature is returned twice or played after the pool has it
        // back.
        _armatures.Clear();
        showCount();
    }

    /// <summary>
    /// Does nothing while the label is missing, as when stop comes before start.
    /// </summary>
    void showCount() => _objectCount?.text = FormattableString.Invariant($"Objects count: {_armatures.Count}");

    static void scatter(DisplayObject armature) =>
        (armature.x, armature.y) = (width * Random.Shared.NextSingle(), height * Random.Shared.NextSingle());

    static string font => BitmapFontsManager.getInstance()!.defaultFont;

    static TextField createLabel(int width, int height, int size) =>
        new(width, height, "", font, size, WHITE) { style = TextStyleHelper.createGlow(4, 4, BLACK) };
}
