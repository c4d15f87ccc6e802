namespace pellatrove.dataSourcesObjs;

/// <summary>Every how many moves inkwells spill, and how many cells at once.</summary>
public record InkWellDataSource(int move, int count);
