using pellatrove.state;
using pollywink.state;

namespace pollywink.ui.tree;

/// <summary>What a cat on the tree needs to know.</summary>
/// <param name="catId">The number of its location, in two digits.</param>
/// <param name="tutorial">Whether all cats are there, as in the first lesson.</param>
public sealed record TreeLocationTileParams(string catId, StateManager stateManager, TreeState treeState, bool tutorial);
