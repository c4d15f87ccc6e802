using dorrel.console;
using quorlin;
using quorlin.display;
using rigwell.core;
using rigwell.factories;
using rigwell.fast;
using rigwell.utils;

namespace pellatrove.quorlin.animation;

/// <summary>A skeletal animation on screen.</summary>
/// <remarks>Views can hang texts, icons and other clips on its bones.</remarks>
public class RigwellAnimationClip : Sprite, IAnimatable
{
    public const string ANIMATION_INTRO_POSTFIX = "_start";

    protected FastArmature? _armature;
    protected BaseFactory _factory;
    protected string? _animationName;
    protected Action? _onCompleteCallback;
    protected bool _isInJuggler;

    public RigwellAnimationClip() => touchGroup = true;

    /// <summary>None until <see cref="initialize"/> succeeds, and after <see cref="destroy"/>.</summary>
    public virtual FastArmature? armature => _armature;

    /// <summary>One round of the present animation, in seconds.</summary>
    public virtual float totalTime => state?.realTotalTime ?? 0;

    public virtual float currentTime => state?.currentTime ?? 0;

    /// <summary>How many animations it has.</summary>
    public virtual int behaviorsCount => _armature?.armatureData.animationDataList.Length ?? 0;

    /// <summary>What <see cref="playIntroAndLoop"/> plays; the skeleton's name unless another is given.</summary>
    public virtual string? animationName
    {
        get => _animationName ?? name;
        set => _animationName = value;
    }

    IAnimationState? state => _armature?.animation.lastAnimationState;

    /// <param name="additionalArguments">For subclasses.</param>
    /// <param name="animationsList">The only animations that will be played; none for all.</param>
    /// <returns>Whether there is such a skeleton. Without one the clip stays empty.</returns>
    public virtual bool initialize(BaseFactory factory, string skeletonName, IReadOnlyList<object>? additionalArguments = null,
        IReadOnlyList<string>? animationsList = null, bool isMesh = false)
    {
        name = skeletonName;
        _factory = factory;
        _armature = animationsList != null
            ? factory.buildPartialFastArmature(skeletonName, isMesh, animationsList, false)
            : factory.buildFastArmature(skeletonName, isMesh);
        if (_armature == null)
            return false;
        addChild((DisplayObject)_armature.display);
        return true;
    }

    /// <summary>The animation last started.</summary>
    public virtual string? getCurrentState() => _armature?.animation.lastAnimationName;

    /// <param name="playTimes">0 for without end; none for the animation's own count.</param>
    /// <param name="onCompleteCallback">Runs once, when the animation ends; never if another is started before.</param>
    /// <inheritdoc cref="gotoAndPlayFade"/>
    public virtual void gotoAndPlay(string? animationName, int? playTimes = null, Action? onCompleteCallback = null) =>
        gotoAndPlayFade(animationName, -1, -1, playTimes, onCompleteCallback);

    /// <param name="animationName">None or empty for the first.</param>
    /// <param name="fadeInTime">In seconds, like the duration; below 0 for the animation's own.</param>
    public virtual void gotoAndPlayFade(string? animationName, float fadeInTime, float duration, int? playTimes = null,
        Action? onCompleteCallback = null)
    {
        if (_armature == null)
            return;
        if (string.IsNullOrEmpty(animationName))
            animationName = _armature.armatureData.animationDataList.FirstOrDefault()?.name ?? "";
        _onCompleteCallback = onCompleteCallback;
        var times = playTimes ?? ConstValues.PLAY_TIME_DEFAULT;
        if (_armature.animation.gotoAndPlay(animationName, fadeInTime, duration, times) == null)
            Cc.warnch("Rigwell", $"\"{name}\" has no animation \"{animationName}\"");
        joinJuggler();
    }

    /// <summary>Plays the introduction of <see cref="animationName"/>, then the animation itself. Nothing without both.</summary>
    public virtual void playIntroAndLoop()
    {
        var intro = animationName + ANIMATION_INTRO_POSTFIX;
        if (_armature != null && _armature.animation.hasAnimation(animationName!) && _armature.animation.hasAnimation(intro))
            gotoAndPlay(intro, 1, _onIntroCompleted);
    }

    public virtual void advanceTime(float time)
    {
        if (_armature == null)
            return;
        _armature.advanceTime(time);
        if (_onCompleteCallback == null || _armature is not { animation.isComplete: true })
            return;

        // It may start another animation, with a callback of its own.
        var callback = _onCompleteCallback;
        _onCompleteCallback = null;
        callback();
    }

    /// <summary>Whether it can be touched.</summary>
    public virtual void setClickable(bool enable) => touchable = enable;

    /// <summary>A container that moves with a bone. It takes the place of the picture there.</summary>
    /// <returns>None if there is no such bone.</returns>
    public virtual DisplayObjectContainer? getBoneSlot(string boneName)
    {
        if (_armature?.getBone(boneName) is not { } bone)
            return null;
        if (bone.getSlots().LastOrDefault() is not { } slot)
            return addBoneSlot(bone);
        if (slot.display is DisplayObjectContainer present)
            return present;
        var container = _armature.isMesh ? null : makeContainer();
        slot.display = container;

        // A mesh can't hold a container: it lies above.
        return container ?? addBoneSlot(bone);
    }

    /// <summary>The same, but the picture stays.</summary>
    /// <inheritdoc cref="getBoneSlot"/>
    public virtual DisplayObjectContainer? getAdditionalBoneSlot(string boneName)
    {
        if (_armature?.getBone(boneName) is not { } bone)
            return null;
        return bone.getSlots().Select(slot => slot.display).OfType<DisplayObjectContainer>().FirstOrDefault()
            ?? addBoneSlot(bone);
    }

    /// <summary>The armature that is shown on a bone, if any.</summary>
    public virtual FastArmature? getChildArmature(string childBoneName) =>
        _armature?.getBone(childBoneName)?.slot?.displayList.FirstOrDefault() as FastArmature;

    /// <summary>Ends the animation and empties the clip.</summary>
    public virtual void destroy()
    {
        if (_isInJuggler)
            Quorlin.current?.juggler.remove(this);
        _isInJuggler = false;
        _armature?.dispose();
        _armature = null;
    }

    public override void dispose()
    {
        destroy();
        base.dispose();
    }

    protected virtual void _onIntroCompleted()
    {
        if (stage != null)
            gotoAndPlay(animationName);
    }

    static Sprite makeContainer() => new() { flashSortingEnabled = false };

    void joinJuggler()
    {
        if (_isInJuggler)
            return;
        Quorlin.current!.juggler.add(this);
        _isInJuggler = true;
    }

    Sprite addBoneSlot(FastBone bone)
    {
        var container = makeContainer();
        var slot = _factory.generateFastSlot();
        slot.name = bone.name + "_created";
        slot.display = container;
        bone.addSlot(slot);
        return container;
    }
}
