/*
 * Checks that the wrapper turns an untyped .NET enumerator into typed hasNext and next calls,
 * turning text keys such as "7" into integers and letting null through.
 */
using System.Collections;
using pellatrove.misc;
using pellatrove.utils;
using Xunit;

namespace Toolkit.Tests.pellatrove.utils;

public class IteratorWrapperTests
{
    [Fact]
    public void KeysAndItemsComeAsWhatTheyStandFor()
    {
        Assert.Equal([7, 12], all<int>(new ValueMap { ["7"] = "a", ["12"] = null }.Keys));
        Assert.Equal(["x", null], all<string?>(new List<object?> { "x", null }));
        Assert.Empty(all<int>(new List<object?>()));
    }

    static List<T> all<T>(IEnumerable items)
    {
        var found = new List<T>();
        // The loop has no step of its own because next moves the iterator on.
        for (var iterator = new IteratorWrapper<T>(items.GetEnumerator()); iterator.hasNext();) found.Add(iterator.next());
        return found;
    }
}
