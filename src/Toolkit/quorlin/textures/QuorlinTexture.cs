namespace quorlin.textures;

/// <summary>A picture that display objects can show.</summary>
[NotBuiltYet]
public abstract class QuorlinTexture;
