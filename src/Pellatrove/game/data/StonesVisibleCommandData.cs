namespace pellatrove.game.data;

/// <summary>The stones around a cell that are hidden while a bonus plays there, and shown again.</summary>
public record StonesVisibleCommandData(int posX, int posY, int radius);
