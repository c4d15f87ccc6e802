using pellatrove.game.controllers;
using pellatrove.game.requirements;

namespace pellatrove.game.fuuu.checkers;

/// <summary>Posters, by the ice that still covers them.</summary>
public class FuuuPoster(GameField field, LevelRequirement requirement, LevelCounter counter, PosterController posterController)
    : FuuuBase(field, requirement, counter, 4)
{
    public override int count => posterController.allPosters.Where(static poster => poster.health > 0)
        .SelectMany(static poster => poster.cells).Where(static cell => cell.Value).Sum(static cell => cell.Key.iceLevel);

    public override int countByRequirements => posterController.getCountDirtyPosters();
}
