/*
 * Checks what ends up on the screen and in what order, by reading the headless host's listing of
 * draw calls. The tests build small trees of named pictures, change order, visibility, alpha,
 * clips or masks, and compare the names from bottom to top, sometimes with the state of each call.
 * The listing reflects changes without a step, while draw indexes and engine layers are read after
 * Host.Step.
 */
using Platform;
using quorlin.display;
using vantex.geom;
using Xunit;

namespace Toolkit.Tests.quorlin.display;

public class DrawingTests : StageTestBase
{
    /// <summary>What is drawn, from the bottom up, as "name" or "name state".</summary>
    static string drawn(bool withState = false)
    {
        // The last two lines of the listing are not draw calls. In the others the second field is
        // the name and the third the state.
        var lines = Host.Listing().Split('\n').SkipLast(2).Select(static line => line.Split(" | "));
        return string.Join(", ", lines.Select(parts => withState ? $"{parts[1]}: {parts[2]}" : parts[1]));
    }

    /// <summary>
    /// Without a parent the sprite goes to the root.
    /// </summary>
    Sprite addSprite(DisplayObjectContainer? parent = null, bool flashSorting = true)
    {
        var sprite = new Sprite { flashSortingEnabled = flashSorting };
        (parent ?? _root).addChild(sprite);
        return sprite;
    }

    [Fact]
    public void TheTreeDecidesWhatLiesAbove()
    {
        Sprite first = addSprite(flashSorting: false), second = addSprite(flashSorting: false);
        add(first, "a");
        add(second, "c");
        var b = add(first, "b");
        Assert.Equal("a, b, c", drawn());

        // Now "b" lies below "a" within the first sprite, and the whole second sprite lies below
        // both.
        first.setChildIndex(b, 0);
        _root.setChildIndex(second, 0);
        Assert.Equal("c, b, a", drawn());

        second.visible = false;
        // Index 1 is "a" since the reordering, so "b" is left.
        first.removeChildAt(1, true);
        Assert.Equal("b", drawn());
    }

    [Fact]
    public void LayersLieAboveWhatIsInNone()
    {
        BaseLayer low = new("low"), high = new("high");
        _root.addChild(low);
        _root.addChild(high);
        add(high, "c");
        add(low, "b");
        // Added last and directly to the root, yet drawn first, because both layers lie above it.
        add(_root, "a");
        Assert.Equal("a, b, c", drawn());

        Host.Step();
        Assert.Equal([0, 1, 2], new[] { _root, low, high }.Select(static layer => layer.engineLayer));
        Assert.Equal(high.engineLayer, high.getChildAt(0).engineLayer);
        Assert.True(Layers.Ids.Count >= Stage.SORTING_LAYERS_COUNT);
    }

    /// <summary>
    /// The expected numbers stand in the order root, group, a, b, c. So c has 4, right behind a,
    /// and b has 36, which keeps the order of the tree although c was added last.
    /// </summary>
    [Fact]
    public void NumbersFollowTheTreeAfterARedraw()
    {
        var group = addSprite(flashSorting: false);
        var a = add(group, "a");
        var b = add(_root, "b");
        Host.Step();
        var c = add(group, "c");
        Host.Step();

        // Root 1, group 2, then its children; c keeps the number it got when it was added.
        Assert.Equal([1, 2, 3, 36, 4], new DisplayObject[] { _root, group, a, b, c }.Select(static o => o.drawIndex));
    }

    [Fact]
    public void AlphaRunsDownTheTree()
    {
        var group = addSprite();
        add(group, "a").alpha = 0.5f;
        group.alpha = 0.5f;
        // 0.5 times 0.5 is 0.25, or 3f of ff. White multiplied by its alpha has the same value in
        // all four channels.
        Assert.Contains("#3f3f3f3f", drawn(true));

        // Added after the group's alpha was set. The picture in it has alpha 0 and is not drawn at
        // all.
        var late = addSprite(group);
        add(late, "b").alpha = 0;
        Assert.Equal("a", drawn());
    }

    [Fact]
    public void AClipReachesAllInItAndEndsWithIt()
    {
        var list = addSprite();
        var inner = addSprite(list);
        add(inner, "a");
        list.clipRect = new Rectangle(0, 0, 50, 50);
        // Added after the clip was set, and it must still come under the mask.
        add(inner, "b");
        add(_root, "free");
        // Finds the entry of one picture by its name and gives its state.
        string state(string name) => drawn(true).Split(", ").First(item => item.StartsWith($"{name}:", StringComparison.Ordinal));
        Assert.Equal("clipRect, a, b, free", drawn());
        Assert.Contains("writes mask 1", state("clipRect"));
        Assert.All(["a", "b"], name => Assert.Contains("in mask 1", state(name)));
        Assert.DoesNotContain("mask", state("free"));

        // While it has a clip of its own, what follows it still needs the list's.
        inner.clipRect = new Rectangle(0, 0, 10, 10);
        Assert.Contains("in mask 2", state("a"));
        // The third clipRect is drawn when the inner sprite ends and brings back the list's mask.
        // It is there just while the inner clip exists.
        Assert.Equal("clipRect, clipRect, a, b, clipRect, free", drawn());
        inner.clipRect = null;
        Assert.Contains("in mask 1", state("a"));

        list.clipRect = null;
        Assert.Equal("a, b, free", drawn());
        Assert.DoesNotContain("mask", drawn(true));
        // Getting number 1 again shows that both clips have given their mask numbers back.
        Assert.Equal(1, _stage.requestMask());
    }

    [Fact]
    public void AMaskIsDrawnBeforeWhatIsSeenThroughIt()
    {
        var picture = add(_root, "picture");
        var shape = add(_root, "shape");
        // The shape lies above the picture in the tree, but it has to be drawn first so that its
        // mask is there when the picture is.
        picture.mask = shape;
        Assert.StartsWith("shape, picture", drawn());
        Assert.Contains("in mask 1", drawn(true));
    }

    [Fact]
    public void ARestingScreenAllocatesNothing()
    {
        for (var i = 0; i < 100; i++)
            add(addSprite(), "picture", i);
        // Lets one-time allocations of the first frames happen before the measurement.
        for (var i = 0; i < 10; i++)
            Host.Step();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Host.Step();

        // The counter is read before the assertion runs, so what the assertion allocates does not
        // count.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
