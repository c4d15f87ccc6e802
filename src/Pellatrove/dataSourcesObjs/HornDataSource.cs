namespace pellatrove.dataSourcesObjs;

/// <summary>Every how many moves horns sound, and how many at once.</summary>
public record HornDataSource(int move, int count);
