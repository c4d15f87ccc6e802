using pellatrove.game;

namespace pellatrove.graphics;

/// <summary>The picture of the whole board, as the flow of a level asks it to change.</summary>
public interface IFieldView
{
    void updateCell(GameCell cell) { }

    /// <summary>Redraws the outline of the board.</summary>
    void updateMask() { }

    void unselectStones() { }

    /// <summary>Lets the edge of the board glow.</summary>
    void showGlow() { }

    void hideGlow() { }

    /// <summary>Shows the glow little by little.</summary>
    void fadeGlowIn(float seconds, Action callback);

    /// <summary>Also ends a glow that is still coming.</summary>
    void fadeGlowOut(float seconds) { }

    /// <summary>Shows that the stones have changed places.</summary>
    void shuffleStones(Action callback);

    /// <summary>Moves to the place at which the window stands.</summary>
    void moveToCamera(Action callback);
}
