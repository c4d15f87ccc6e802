using System.Globalization;
using pellatrove.quorlin.animation;
using rigwell.factories;

namespace pellatrove.graphics.hero;

/// <summary>The picture of somebody from the story, who is either the player's hero or his opponent.</summary>
public abstract class StoryAnimationView : RigwellAnimationClip
{
    protected string _heroClassName = "";

    /// <param name="additionalArguments">The first one is a name of <see cref="UIHero"/>.</param>
    public override bool initialize(BaseFactory factory, string skeletonName, IReadOnlyList<object>? additionalArguments = null,
        IReadOnlyList<string>? animationsList = null, bool isMesh = false)
    {
        _heroClassName = System.Convert.ToString(additionalArguments?[0], CultureInfo.InvariantCulture) ?? "";
        return base.initialize(factory, skeletonName, null, animationsList, isMesh);
    }

    public virtual bool isProtagonist => _heroClassName == UIHero.PROTAGONIST_CLASS;
    public virtual bool isAntagonist => !isProtagonist;
}
