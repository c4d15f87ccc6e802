using pellatrove.game;

namespace pellatrove.domain;

/// <summary>Ink that flies from the inkwells onto the board.</summary>
/// <param name="stones">Those that get ink: first the ones of the first inkwell, and so on.</param>
/// <param name="count">So many belong to each inkwell.</param>
public record InkwellSpawnData(List<GameStone> inkwells, List<GameStone> stones, int count);
