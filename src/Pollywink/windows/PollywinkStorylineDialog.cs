using pellatrove.windows;
using pollywink.ui.tree;
using quorlin.display;

namespace pollywink.windows;

/// <summary>Here the cat of the location tells the story.</summary>
public class PollywinkStorylineDialog : StorylineDialog
{
    /// <summary>From the middle of its place down to its feet.</summary>
    const float FEET = 70;

    public override DisplayObject createAvatar() => new CatAvatar(_curLocation, false, null) { y = FEET };
}
