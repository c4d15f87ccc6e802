using injection;

namespace pellatrove.state;

/// <summary>The screen on which a level is played.</summary>
[NotBuiltYet]
public class LevelState
{
    /// <summary>Serves what belongs to the level.</summary>
    public virtual IInjector injector { get; set; }

    /// <summary>The number of the level.</summary>
    public virtual int getLevel() => 0;

    /// <summary>The dialog after a lost level, which hard levels and fights have of their own.</summary>
    public virtual string getLifeLoseDialogName() => "RetryDialog";
}
