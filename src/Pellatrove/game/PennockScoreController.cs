namespace pellatrove.game;

/// <summary>A variant in which posters and saved moves are worth more.</summary>
public class PennockScoreController : ScoreController
{
    public const int SCORES_POSTER_PENNOCK = 1000;
    public const int END_GAME_STEP_BONUS_PENNOCK = 2000;

    public override int getScorePoster() => SCORES_POSTER_PENNOCK;

    public override int getEndGameStepBonus() => END_GAME_STEP_BONUS_PENNOCK;
}
