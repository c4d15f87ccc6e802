namespace pellatrove.dataSourcesObjs;

/// <summary>The scores that bring one, two and three stars.</summary>
public record StarsDataSource(int bronze, int silver, int gold);
