using Xunit;

namespace Platform;

/// <summary>What is drawn, in which order and in how many draw calls, without a graphics library.</summary>
public class ListingTests : IDisposable
{
    readonly Paint _plain = new("Quorlin/Sprite");

    public ListingTests() => Host.Start(HostMode.Headless, 200, 100);

    public void Dispose() => Host.Reset();

    [Fact]
    public void ListsWhatIsSeenInTheTreesOrder()
    {
        var first = Add(null, "first");
        Add(null, "last");
        Add(first, "child");
        Add(Add(first, "hidden"), "below hidden").Parent!.Shown = false;
        Add(null, "switched off").Get<Painter>()!.Enabled = false;
        Add(null, "clear").Get<Painter>()!.SetValues(Colour(1, 1, 1, 0));
        Add(null, "outside").Place = new Vec3(200, 0);
        Add(null, "removed").Remove();
        Assert.Equal(["first", "child", "last"], Names());
    }

    [Fact]
    public void LayersLieAboveEachOtherInTheOrderOfTheirBeginning()
    {
        var stage = new Node("stage");
        stage.DrawOrder = new TwoLayers(Add(stage, "low"), Add(stage, "high"), Add(stage, "bottom"));
        Assert.Equal(["bottom", "low", "high"], Names());
        Assert.Equal(["", "board", "board/marks"], Lines().Select(static l => l.Split(" | ")[0]));
    }

    [Fact]
    public void CanBeSortedByNumbersInstead()
    {
        (string name, int layer, int order)[] painters = [("d", 2, 1), ("b", 1, 5), ("c", 1, 5), ("a", 1, 4)];
        foreach (var (name, layer, order) in painters)
        {
            var painter = Add(null, name).Get<Painter>()!;
            (painter.Layer, painter.Order) = (layer, order);
        }
        Renderer.SortsByNumber = true;
        Assert.Equal(["a", "b", "c", "d"], Names());
    }

    [Fact]
    public void TellsPaintColourAndCorners()
    {
        var inside = _plain.Copy();
        inside.Set("_MaskId", 3);
        inside.Set("_StencilComp", 3);
        var node = Quad.Add(null, "turned", 50, 20, 20, 10, inside, new Rgba8(255, 0, 0));
        (node.Angle, node.Scale) = (-90, new Vec3(2, 1));
        node.Get<Painter>()!.SetValues(Colour(1, 1, 1, 0.5f));
        Assert.Equal([" | turned | Picture normal in mask 3 #80000080 | 50,20 50,60 40,60 40,20"], Lines());
    }

    [Theory]
    [InlineData(1, "", "1/10", "1/1", "1/0", "5/1")]
    [InlineData(2, "", "2/10")]
    [InlineData(3, "", "0/10", "")]
    [InlineData(1, "a", "b", "c", "d", "", "a")]
    [InlineData(2, "a", "b", "c", "d", "e")]
    [InlineData(3, "a", "mask 1", "in 1", "in 1")]
    [InlineData(4, "mask 1", "in 1", "mask 2", "in 2")]
    public void MergesWhatCanBeDrawnTogether(int drawCalls, params string[] paints)
    {
        var pictures = "abcde".ToDictionary(static c => c.ToString(), static _ => Picture.FromPixels(1, 1, [Rgba8.White]));
        foreach (var name in paints)
        {
            var paint = new Paint(name.StartsWith("mask") ? "Quorlin/Mask" : "Quorlin/Sprite") { Main = pictures.GetValueOrDefault(name) };
            if (name.Contains('/'))
            {
                paint.Set("SrcMode", int.Parse(name.Split('/')[0]));
                paint.Set("DstMode", int.Parse(name.Split('/')[1]));
            }
            if (name.Contains(' '))
            {
                paint.Set("_MaskId", int.Parse(name.Split(' ')[1]));
                paint.Set("_StencilComp", 3);
            }
            Quad.Add(null, name, 0, 0, 10, 10, paint);
        }
        Assert.EndsWith($"\n{drawCalls} draw calls\n", Host.Listing());
    }

    Node Add(Node? parent, string name) => Quad.Add(parent, name, 0, 0, 10, 10, _plain);

    static PaintValues Colour(float r, float g, float b, float a)
    {
        var values = new PaintValues();
        values.Set("_Color", new Vec4(r, g, b, a));
        return values;
    }

    static string[] Lines() => Host.Listing().Split('\n')[..^2];

    static string[] Names() => Lines().Select(static l => l.Split(" | ")[1]).ToArray();

    /// <summary>A layer with another inside it, and something that belongs to neither.</summary>
    sealed class TwoLayers(Node low, Node high, Node bottom) : IDrawOrder
    {
        public void Fill(DrawList list)
        {
            list.BeginLayer("board");
            list.BeginLayer("board/marks");
            list.AddTree(high);
            list.EndLayer();
            list.AddTree(low);
            list.EndLayer();
            list.AddTree(bottom);
        }
    }
}
