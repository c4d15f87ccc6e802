using pellatrove.game;

namespace pellatrove.graphics.layers;

/// <summary>Scores and praise over the board.</summary>
public interface IScoreLayer
{
    /// <summary>Shows a score over the cell of a stone.</summary>
    void showScore(GameStone stone, int score) { }

    /// <summary>Praises a move for its score, if that is high enough.</summary>
    void showComplement(int score) { }

    /// <summary>Praises the player for the whole level. False when nothing is shown.</summary>
    bool showWellPlayedComplement();

    /// <summary>Says whose turn it is.</summary>
    /// <param name="time">In seconds.</param>
    void showTurn(ComplementData data, float time) { }
}
