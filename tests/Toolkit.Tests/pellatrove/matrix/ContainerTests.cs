/*
 * Checks the two containers at their edges: a table whose cells outside its bounds read as null
 * and swallow writes, and a linked queue that can lose items from its middle or end and must keep
 * head, tail and length in step.
 */
using Xunit;

namespace pellatrove.matrix;

public class ContainerTests
{
    [Fact]
    public void Table_has_nothing_outside()
    {
        var table = new Table<string>(4, 2);
        Assert.Null(table.putItem(3, 1, "a"));
        Assert.Equal("a", table.putItem(3, 1, "b"));
        Assert.Null(table.putItem(4, 0, "c"));
        Assert.Null(table.getItem(4, 0));
        // Cell (4, 0) would be index 4 in a flat row-by-row store, which is (0, 1). The empty
        // start of row 1 shows that the refused "c" did not spill there.
        Assert.Equal(",,,b", string.Join(',', table.getRow(1)));
        Assert.Equal(",b", string.Join(',', table.getColumn(3)));

        table.swap(3, 1, 0, 0);
        Assert.Equal("b", table.getItem(0, 0));
        // Row 2 is outside, so its null comes in and "b" is lost.
        table.swap(0, 0, 0, 2);
        Assert.Null(table.getItem(0, 0));
    }

    [Fact]
    public void Queue_gives_up_items_from_anywhere()
    {
        var queue = new Queue<string>();
        foreach (var item in "abcb".ToCharArray())
            queue.push(item.ToString());
        queue.unshift("d");

        // The queue is d, a, b, c, b. The first "b" goes, so the last one is still the tail.
        queue.removeNode("b");
        Assert.Equal(("d", "b", 4), (queue.head()!.data, queue.tail()!.data, queue.length));
        queue.removeNode("b");
        Assert.Equal("c", queue.tail()!.data);

        // The fourth shift finds the queue empty and adds nothing to the text.
        Assert.Equal("dac", queue.shift() + queue.shift() + queue.shift() + queue.shift());
        Assert.True(queue is { length: 0, last: null });
        queue.push("e");
        Assert.Equal("e", queue.shift());
    }
}
