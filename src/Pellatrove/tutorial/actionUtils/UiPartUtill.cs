using injection;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using vantex.geom;

namespace pellatrove.tutorial.actionUtils;

/// <summary>Shows the player a part of the level's panels. Meanwhile no stone can be moved.</summary>
public abstract class UiPartUtill : TutorialLevelActionUtil
{
    [Injected] protected IGameFieldUI _ui;

    /// <summary>Without a message nobody could lead on.</summary>
    public override bool isPossible => target != null && _actionsData.dialogData is { show: true };

    public override void execute(Action callback)
    {
        _constructor.setAvailableMoveStones(false);
        draw(quick: false);
    }

    public override void resize() => draw(quick: true);

    /// <summary>What stays bright, in the space of the target.</summary>
    protected abstract Rectangle getRectangle(DisplayObject view);

    void draw(bool quick)
    {
        if (target is { } view) _tutorialView.drawBlockerForButton(view, getRectangle(view), quick: quick);
    }
}
