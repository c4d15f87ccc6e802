using quorlin.display;

namespace pellatrove.quorlin.location;

/// <summary>A sprite on the map.</summary>
public class QuorlinSprite : Sprite;
