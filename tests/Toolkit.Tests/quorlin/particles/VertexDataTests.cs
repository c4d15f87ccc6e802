using Platform;
using quorlin.particles;
using Xunit;

namespace Toolkit.Tests.quorlin.particles;

public class VertexDataTests
{
    [Fact]
    public void QuadsAreCopiedBehindTheOthers()
    {
        var one = new VertexData(1);
        for (var corner = 0; corner < 4; corner++)
            one.setPosition(corner, 10 * (corner & 1), 10 * (corner >> 1));
        var data = new VertexData();
        data.append(one, 2);
        data.append(one, 0);
        for (var corner = 4; corner < 8; corner++)
            data.setPosition(corner, 50 + 10 * (corner & 1), 10 * (corner / 2 & 1));
        Assert.Equal((8, 2), (data.numVertices, data.capacity));

        var mesh = new TriMesh();
        data.toMesh(mesh);
        Assert.Equal((12, 60), (mesh.UsedIndices, mesh.Extent.Size.X));

        // A mesh that was emptied meanwhile needs everything again.
        mesh.Clear();
        data.toMesh(mesh);
        Assert.Equal(0, mesh.UsedIndices);
        data.toMesh(mesh, fullUpdate: true);
        Assert.Equal(12, mesh.UsedIndices);
        data.clear();
        Assert.Equal(0, data.capacity);
    }
}
