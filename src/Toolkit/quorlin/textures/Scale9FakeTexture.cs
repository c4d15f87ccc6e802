using vantex.geom;

namespace quorlin.textures;

/// <summary>The one texture that stands for whichever slice was asked for last.</summary>
public class Scale9FakeTexture(QuorlinTexture texture) : SubTexture(texture, null)
{
    /// <param name="region">In the texture's own pixels. Kept and rewritten.</param>
    public void updateFakeTexture(QuorlinTexture texture, Rectangle region, Rectangle? frame) =>
        become(texture, region, frame, toRoot(texture, region));
}
