using pellatrove.game.hero;
using quorlin.display;

namespace pellatrove.graphics.hero;

/// <summary>A character beside the board, who can hold a stone and a poster.</summary>
public class CharacterAnimationView : StoryAnimationView
{
    public const string ANTAGONIST_STONE_CONTAINER_NAME = "container";
    public const string PROTAGONIST_STONE_CONTAINER_NAME = "stone_container";
    public const string PROTAGONIST_POSTER_CONTAINER_NAME = "poster_container";

    protected Action? _onCompletedCallback;

    /// <param name="curStage">Each stage of a fight has animations of its own, which end with its name.</param>
    public virtual void playStateAnimationByStateObject(StateDescription heroState, string curStage) =>
        playStateAnimation(heroState.animationToPlay + curStage, heroState.repeat);

    /// <param name="doRepeat">Without end, unless it is false.</param>
    /// <param name="onCompletedCallback">Runs when the animation has ended, unless it is dropped before.</param>
    public virtual void playStateAnimation(string behavourName, bool doRepeat = true, Action? onCompletedCallback = null)
    {
        _onCompletedCallback = onCompletedCallback;
        gotoAndPlay(behavourName, doRepeat ? 0 : 1, playStateAnimation_completeHandle);
    }

    public virtual DisplayObjectContainer? getStoneContainer() =>
        getBoneSlot(isProtagonist ? PROTAGONIST_STONE_CONTAINER_NAME : ANTAGONIST_STONE_CONTAINER_NAME);

    /// <summary>Only the hero has one.</summary>
    public virtual DisplayObjectContainer? getPosterContainer() =>
        isProtagonist ? getBoneSlot(PROTAGONIST_POSTER_CONTAINER_NAME) : null;

    /// <summary>What is called may start the next animation, with a callback of its own.</summary>
    public virtual void playStateAnimation_completeHandle()
    {
        var callback = _onCompletedCallback;
        deleteCompleteCallback();
        callback?.Invoke();
    }

    public virtual void deleteCompleteCallback() => _onCompletedCallback = null;
}
