/*
 * Leads Grandma through her scene as a chain in which each step starts the next. The constructor
 * starts the entry, then playSpeak hands the talk to the UI, whose events choose the speaking
 * animation and finally announce the end. After that come the exit, the door and returnToMap,
 * which tells the state that the scene is over. _progress is raised along the way and is what the
 * state reports if the player skips.
 */
using pellatrove.assets;
using pellatrove.domain.speak;
using pellatrove.game;
using pellatrove.quorlin.animation;
using quenby.loader;
using quenby.state;
using quorlin.display;
using quorlin.events;

namespace quenby.ui.granny;

/// <summary>Grandma comes with supper, talks with the cat and leaves through the door.</summary>
public class GrannyStageContainer : GrannyStageContainerBase
{
    public const string GRANNY_ENTRY = "entry";
    public const string GRANNY_SPEAK_CAT = "speak_cat";
    public const string GRANNY_SPEAK_GRAN = "speak_granny";
    public const string GRANNY_EXIT = "exit";
    public const string GRANNY_EXIT_DOOR = "exit_door";

    /// <summary>What she carries. There is no room for more.</summary>
    public static readonly string[] DISH_SLOTS = ["20", "21", "22"];

    const string CAT_SLOT = "1", GRANNY_SLOT = "2";

    /// <summary>In windows that are narrower, the door has no room.</summary>
    const float NARROW = 0.7f;

    protected readonly RigwellAnimationClip? _grannyClip, _doorClip;
    protected readonly List<string> _dishs;

    /// <summary>She is there, so that she can also leave.</summary>
    protected bool _startSpeak;

    /// <summary>The part of the speech that is said now.</summary>
    protected int _subType;

    /// <summary>
    /// It moves in fixed steps and not with the time: 0.2 after the entry, 0.5 in the talk, 0.8
    /// after it, 0.9 at the door, 1 at the end.
    /// </summary>
    protected float _progress;

    public GrannyStageContainer(QuenbyGrannyState stage, SpeakData speakData, GrannyStageUIBase ui) : base(stage, ui)
    {
        _dishs = [.. (speakData.dishs ?? []).Select(static dish => $"{dish}")];
        _grannyClip = initAnimation(GRANNY_ARMATURE, getGrannyArmature());
        _doorClip = initAnimation(DOOR_ARMATURE, DOOR_ARMATURE);
        // The listeners must be in place before play, or the end of the talk would be missed and
        // she would not leave.
        ui.addEventListener(Event.COMPLETE, speakCompleteHandler);
        ui.addEventListener(SpeakAnimator.SHOW_BUBBLE, showBubbleHandler);
        initGrannyRewards();
        resize();
        play();
    }

    protected override float hiddenAbove => 0.04f;

    public virtual string getGrannyArmature() => GRANNY_ARMATURE;

    public override float getPlayProgress() => _progress;

    public virtual RigwellAnimationClip? initAnimation(string containerName, string animName) =>
        createAnimation<RigwellAnimationClip>(containerName, animName);

    public virtual void initGrannyRewards()
    {
        // Zip stops at the shorter list: two dishes fill slots "20" and "21", and of five the last
        // two are not shown.
        foreach (var (dish, slot) in _dishs.Zip(DISH_SLOTS)) addDish(dish, slot);
    }

    public virtual void addDish(string id, string slot)
    {
        if (AssetManager.getTexture(QuenbyCoreLoader.DISH_ICON + id) is not { } texture) return;

        // The pivot in the middle centres the icon on its slot, whatever its size.
        _grannyClip?.getBoneSlot(slot)?.addChild(new Image(texture) { pivotX = texture.width * 0.5f, pivotY = texture.height * 0.5f });
    }

    // The scene, step by step

    public virtual void play() => playOnce(GRANNY_ENTRY, playSpeak);

    public virtual void playSpeak()
    {
        (_progress, _startSpeak) = (0.2f, true);
        if (!_grannyUI.wantSpeak(_subType))
        {
            // With nothing to say, no event will come from the UI, so the handler is called
            // directly and the exit follows.
            speakCompleteHandler(null);
            return;
        }
        _grannyUI.startSpeak(_grannyClip?.getBoneSlot(CAT_SLOT), _grannyClip?.getBoneSlot(GRANNY_SLOT), _subType);
        _progress = 0.5f;
    }

    public virtual void showBubbleHandler(Event @event)
    {
        var speaks = @event.data is QueueSpeakItem.CAT ? GRANNY_SPEAK_CAT : GRANNY_SPEAK_GRAN;
        // Part 0 uses the plain name, "speak_cat", while part 2 gives "speak_cat2". Whatever is
        // not the cat counts as Grandma.
        _grannyClip?.gotoAndPlay(_subType > 0 ? $"{speaks}{_subType}" : speaks);
    }

    public virtual void speakCompleteHandler(Event? @event)
    {
        _progress = 0.8f;
        // An end of the talk announced before the entry is over must not send her away.
        if (_startSpeak) playExit();
    }

    public virtual void playExit() => playOnce(GRANNY_EXIT, playDoor);

    public virtual void playDoor()
    {
        _progress = 0.9f;
        // The door runs beside her and has no callback. Her own clip decides when the scene ends,
        // so a missing door holds nothing up.
        _doorClip?.gotoAndPlay(DOOR_ARMATURE);
        playOnce(GRANNY_EXIT_DOOR, returnToMap);
    }

    public virtual void returnToMap()
    {
        _progress = 1;
        _stage.finishPlay();
    }

    public override void resize()
    {
        base.resize();
        // In portrait, 600 by 800 gives 0.75 and keeps the door, 400 by 800 gives 0.5 and hides
        // it. The cast matters, since whole numbers would divide to 0.
        _doorClip?.visible = !_repository.isPortrait || (float)_repository.stageWidth / _repository.stageHeight >= NARROW;
    }

    public override void dispose()
    {
        // The icons were loaded for this scene by the state. All of them are removed, also those
        // for which there was no slot.
        foreach (var dish in _dishs) AssetManager.removeTexture(QuenbyCoreLoader.DISH_ICON + dish);
        _grannyUI.removeEventListener(Event.COMPLETE, speakCompleteHandler);
        _grannyUI.removeEventListener(SpeakAnimator.SHOW_BUBBLE, showBubbleHandler);
        base.dispose();
    }

    /// <summary>Without the animation, the scene goes on in the next frame.</summary>
    protected void playOnce(string animation, Action next)
    {
        // play runs inside the constructor, so calling next directly would run the whole scene
        // before the state has finished setting up.
        if (_grannyClip == null) Delayed.call0(0, next);
        else _grannyClip.gotoAndPlay(animation, 1, next);
    }
}
