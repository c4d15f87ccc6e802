namespace vantex.display;

/// <summary>The application's root, and whatever else must be called a sprite.</summary>
public class Sprite : DisplayObjectContainer;
