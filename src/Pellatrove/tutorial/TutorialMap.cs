using pellatrove.state;

namespace pellatrove.tutorial;

/// <summary>A map on which a lesson takes place, for variants of the game that have such lessons.</summary>
public class TutorialMap : MapState
{
    protected bool _showAllRewards;
    protected bool _showEvilCat;
}
