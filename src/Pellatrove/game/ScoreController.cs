namespace pellatrove.game;

/// <summary>Keeps the score of one level.</summary>
[NotBuiltYet]
public class ScoreController
{
    public virtual void setRequirements()
    {
    }

    public virtual void resetCombo()
    {
    }

    public virtual void resetScores()
    {
    }

    public virtual void addScores(int scores)
    {
    }

    public virtual int getScores() => 0;

    public virtual int getScoresCombo() => 0;

    public virtual int getCombo() => 0;

    public virtual void addScoreForStone(Explosion explosion, GameStone stone, bool calcRegular)
    {
    }

    public virtual void sinhroniseScores()
    {
    }

    public virtual void addScoreForCell(Explosion explosion, GameCell cell, ConcreteEffect? cellExplosion)
    {
    }

    public virtual void addScoreForSubEffect(Explosion explosion)
    {
    }

    /// <summary>What a move is worth that is left when the level is won.</summary>
    public virtual int getEndGameStepBonus() => 0;
}
