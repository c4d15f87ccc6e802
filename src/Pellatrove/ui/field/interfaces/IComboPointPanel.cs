using vantex.geom;

namespace pellatrove.ui.field.interfaces;

/// <summary>Where combinations fly in a level against an opponent, on the stage; none when they don't.</summary>
public interface IComboPointPanel
{
    Point? getProtagonistPoint();
    Point? getAntagonistPoint();
    void playProtagonistComboAnimation();
    void playAntagonistComboAnimation();
}
