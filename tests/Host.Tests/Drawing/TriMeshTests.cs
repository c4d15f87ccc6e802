using Xunit;

namespace Platform;

public class TriMeshTests
{
    [Fact]
    public void ExtentCoversDrawnTrianglesOnly()
    {
        var mesh = new TriMesh();
        mesh.SetPoints([new(0, 0), new(4, 0), new(0, 3), new(100, 100), new(50, 0)]);
        mesh.SetTriangles([0, 1, 2, 0, 4, 2]);
        Assert.Equal(new Vec2(50, 3), mesh.Extent.Max);
        mesh.UsedIndices = 3;
        Assert.Equal(new Vec2(4, 3), mesh.Extent.Max);
        mesh.Clear();
        Assert.Equal(Vec2.Zero, mesh.Extent.Size);
    }

    [Fact]
    public void ArraysMayDisagree()
    {
        var mesh = new TriMesh();
        mesh.SetTints([new Rgba8(1, 2, 3)]);
        mesh.SetTriangles([0, 1, 2, 2, 1, 3]);
        mesh.SetPoints([new(0, 0), new(4, 0), new(0, 3)]);
        mesh.Settle();
        Assert.Equal([0, 1, 2], mesh.Indices);
        Assert.Equal([new Rgba8(1, 2, 3), Rgba8.White, Rgba8.White], mesh.Tints);

        mesh.SetPoints([new(0, 0), new(4, 0), new(0, 3), new(4, 3)]);
        mesh.Settle();
        Assert.Equal(6, mesh.Indices.Length);
        Assert.Equal(4, mesh.Uvs.Length);
    }
}
