using quorlin.display;
using vantex.geom;

namespace pellatrove.ui.field.interfaces;

/// <summary>Holds the opponent of a level.</summary>
public interface IBalconyContainerUI
{
    Point getHandPoint();
    Sprite? quorlinStonesContainer();
    void setViewVisible(bool isVisible);
    void changeHero(string hero);
}
