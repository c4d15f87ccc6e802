using System;
using System.Collections.Generic;

namespace Platform;

/// <summary>Everything that one frame draws: painters in drawing order, in layers that lie one above the other.</summary>
public sealed class DrawList
{
    /// <summary>Adds the painters of a node, then its whole subtree, leaving out what isn't shown.</summary>
    public void AddTree(Node node) => throw new NotImplementedException();

    /// <summary>Adds a node's own painters, without those below it.</summary>
    public void AddOwn(Node node) => throw new NotImplementedException();

    /// <summary>Until <see cref="EndLayer"/>, painters go to a new layer above all that were begun before.</summary>
    public void BeginLayer(string name) => throw new NotImplementedException();

    /// <summary>Returns to the layer that was filled before <see cref="BeginLayer"/>.</summary>
    public void EndLayer() => throw new NotImplementedException();
}
