using pellatrove.state;
using quorlin.display;

namespace pellatrove.ui.map;

/// <summary>Somebody who walks along the road with the player. Only some games have it.</summary>
[NotBuiltYet]
public class MainCharacterLayer : Sprite
{
    public virtual void initialize(MapState mapState) { }
}
