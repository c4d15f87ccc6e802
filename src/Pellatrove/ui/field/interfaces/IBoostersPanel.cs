using vantex.geom;

namespace pellatrove.ui.field.interfaces;

/// <summary>The buttons of the boosters in a level.</summary>
public interface IBoostersPanel
{
    /// <param name="boosterName">Its button.</param>
    /// <param name="cancel">Whether it is shown as chosen; all others are not.</param>
    void setBoosterSelected(string boosterName, bool cancel);

    void setText(string boosterName, int count);

    /// <param name="lockedBoosters">Their buttons are hidden.</param>
    /// <param name="nextUnlock">Except this one's, which is shown with a lock.</param>
    void setLockedBoosters(List<string> lockedBoosters, string? nextUnlock);

    void enableButtons();
    void disableButtons();

    /// <summary>In the space of the button's parent.</summary>
    Rectangle getButtonRect(string boosterName);

    BoosterButton? getBoosterButton(string boosterName);

    /// <summary>Points to one of the boosters that the player has.</summary>
    void animateBooster();
}
