using quorlin.textures;
using Xunit;

namespace pellatrove.ui;

public class AtlasArrayTests : ScreenTestBase
{
    [Fact]
    public void Pictures_of_the_first_atlas_come_first()
    {
        var missing = EmbedManager.getInstance().getMissingTexture();
        var (first, second) = (atlas("b", "a"), atlas("a", "c"));
        var atlases = new AtlasArray();
        atlases.addAtlas(first);
        atlases.addAtlas(second);
        Assert.Same(first.getTexture("a"), atlases.getFirstTexture());
        Assert.Same(first.getTexture("a"), atlases.getTexture("a"));
        Assert.Same(second.getTexture("c"), atlases.getTexture("c"));
        Assert.Same(missing, atlases.getTexture("d"));
        Assert.Null(atlases.getTexture("d", allowNull: true));

        TextureAtlas atlas(string one, string other) => new(missing, $"""
            <TextureAtlas>
              <SubTexture name="{one}" width="1" height="1"/><SubTexture name="{other}" width="1" height="1"/>
            </TextureAtlas>
            """);
    }
}
