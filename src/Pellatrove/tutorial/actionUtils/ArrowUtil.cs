namespace pellatrove.tutorial.actionUtils;

/// <summary>Points an arrow at what is spoken of.</summary>
public class ArrowUtil : TutorialLevelActionUtil
{
    public override void execute(Action callback)
    {
        if (_actionsData.arrowData is { direction: not null } arrow) _tutorialView.showArrow([new(arrow, _container.target)]);
    }

    public override void dispose() => _tutorialView.hideArrow();
}
