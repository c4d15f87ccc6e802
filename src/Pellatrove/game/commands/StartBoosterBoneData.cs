using vantex.geom;

namespace pellatrove.game.commands;

/// <summary>From where a start booster flies onto the board, on the screen.</summary>
/// <param name="point">The place of the bone that carried it.</param>
/// <param name="scale">The size that it had there.</param>
/// <param name="assetType">Its colour, if it has one.</param>
public record StartBoosterBoneData(Point point, float scale, StoneType? assetType);
