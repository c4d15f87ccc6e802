using quorlin.display;

namespace pellatrove.graphics;

/// <summary>Holds the board, below everything else that the application shows.</summary>
public class FieldRoot : Sprite;
