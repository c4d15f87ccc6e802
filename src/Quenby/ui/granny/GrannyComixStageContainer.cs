/*
 * Plays the opening comic as soon as it is constructed and reports its end to the state. The end
 * can come from the timed callback or from the animation itself, and _isCallbackFired lets the
 * first of them through.
 */
using pellatrove.sound;
using quenby.state;

namespace quenby.ui.granny;

/// <summary>The opening comic: one long animation, with music.</summary>
public class GrannyComixStageContainer : GrannyStageContainerBase
{
    public const string COMIX = "comix_01";

    protected readonly GrannyComixRigwellAnimation? _grannyClip;
    protected bool _isCallbackFired;

    public GrannyComixStageContainer(QuenbyGrannyState stage, GrannyStageUIBase ui) : base(stage, ui)
    {
        _grannyClip = initAnimation(COMIX);
        resize();
        play();
    }

    protected override float hiddenAbove => 0.1f;

    /// <summary>
    /// If the room has no place named after the animation, Grandma's own place takes it.
    /// </summary>
    public virtual GrannyComixRigwellAnimation? initAnimation(string animName) =>
        createAnimation<GrannyComixRigwellAnimation>(placeOf(animName) == null ? GRANNY_ARMATURE : animName, animName);

    /// <summary>
    /// At 15 of 60 seconds this is 0.25. A missing or empty clip counts as fully played, which also
    /// avoids a division by zero.
    /// </summary>
    public override float getPlayProgress() => _grannyClip is { totalTime: > 0 } clip ? clip.currentTime / clip.totalTime : 1;

    public virtual void play()
    {
        if (_grannyClip == null) return;

        _grannyClip.gotoAndPlay(COMIX, 1, returnToMap);
        _grannyClip.setCallbackOnTime(onOneSecondBeforeAnimationFinish, 1);
        playSound();
    }

    public virtual void playSound()
    {
        if (!_destroyed && !_isCallbackFired) _repository.soundManager.playMusic(Sounds.AUTO_GAME_THEME);
    }

    /// <summary>The next screen loads while the animation ends.</summary>
    public virtual void onOneSecondBeforeAnimationFinish() => returnToMap();

    public virtual void returnToMap()
    {
        // A container already destroyed, for example after a skip, must not report an end.
        if (_destroyed || _isCallbackFired) return;

        _isCallbackFired = true;
        _stage.finishPlay();
    }
}
