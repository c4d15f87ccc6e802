namespace ContentBuild.Levels;

/// <summary>All roads of a level. They may cross, and lead on behind a portal.</summary>
sealed record Roads(IReadOnlyList<Road> List) : IBoardPart
{
    const int Crossing = 11;

    /// <summary>The pictures of the ground, by the sides to which it is open: up, right, down, left.</summary>
    static readonly Dictionary<string, int> _pictures = new()
    {
        ["0101"] = 1, ["1010"] = 2, ["1001"] = 3, ["1100"] = 4, ["0110"] = 5, ["0011"] = 6,
        ["0100"] = 7, ["0001"] = 8, ["0010"] = 9, ["1000"] = 10,
    };

    public IEnumerable<Place> Places => List.SelectMany(static road => road.Way.Concat(road.Doors));

    public IEnumerable<string> Faults(Board board)
    {
        var faults = List.SelectMany(road => road.Faults(board)).ToList();
        return faults.Count > 0 ? faults : Unconnected().Concat(Barred()).Concat(Joined());
    }

    IEnumerable<string> Joined() =>
        List.Select(static road => road.Way[0]).Intersect(List.Select(static road => road.Way[^1]))
            .Select(static cell => $"a road ends at {cell}, where one begins");

    IEnumerable<string> Barred()
    {
        var cells = List.SelectMany(static road => road.Cells).ToHashSet();
        return List.SelectMany(static road => road.Doors).Where(cells.Contains)
            .Select(static door => $"a portal stands on the road at {door}: it takes the cell above its own, too");
    }

    IEnumerable<string> Unconnected()
    {
        var entrances = List.Select(static road => road.Into).ToList();
        var exits = List.Select(static road => road.OutOf).ToList();
        foreach (var portal in entrances.Concat(exits).Where(static portal => portal > 0).Distinct())
            if (!entrances.Contains(portal) || exits.Count(exit => exit == portal) != 1)
                yield return $"portal {portal} needs a road that leads into it, and one that leads out of it";
    }

    public void Write(Board board)
    {
        foreach (var road in List)
            road.Write(board);
        foreach (var ways in List.SelectMany(static road => road.Openings).GroupBy(static opening => opening.Cell))
        {
            var sides = string.Concat(_sides.Select(side => ways.Any(way => way.To == side(ways.Key)) ? '1' : '0'));
            board[ways.Key]["roadType"] = _pictures.GetValueOrDefault(sides, Crossing);
        }
    }

    static readonly Func<Place, Place>[] _sides =
    [
        static place => new(place.X, place.Y - 1), static place => new(place.X + 1, place.Y),
        static place => new(place.X, place.Y + 1), static place => new(place.X - 1, place.Y),
    ];
}

/// <summary>The way of a stone that goes on by one cell for each hit: to a finish, or into a portal.</summary>
sealed record Road
{
    /// <summary>Portals stand above their cell.</summary>
    const string Side = "TOP";

    /// <summary>The first cell, all at which it turns, and the last.</summary>
    public required Place[] Way { get; init; }

    /// <summary>The number of the portal into which it leads, instead of a finish.</summary>
    public int Into { get; init; }

    /// <summary>The number of the portal out of which it leads, instead of a stone that waits.</summary>
    public int OutOf { get; init; }

    /// <summary>What its portal wants before anything goes in.</summary>
    public int Keys { get; init; }

    /// <summary>The cells that its portals stand on, too.</summary>
    public IEnumerable<Place> Doors
    {
        get
        {
            if (OutOf > 0 && Way.Length > 0)
                yield return Above(Way[0]);
            if (Into > 0 && Way.Length > 0)
                yield return Above(Way[^1]);
        }
    }

    /// <summary>Every cell of it.</summary>
    public IReadOnlyList<Place> Cells => [Way[0], .. Stretches.SelectMany(static pair => Straight(pair.From, pair.To))];

    IEnumerable<(Place From, Place To)> Stretches => Way.Zip(Way.Skip(1));

    /// <summary>Where the ground is open from cell to cell, and to the doors.</summary>
    public IEnumerable<(Place Cell, Place To)> Openings => Cells.Zip(Cells.Skip(1))
        .SelectMany(static step => new[] { (step.First, step.Second), (step.Second, step.First) })
        .Concat(Doors.Select(static door => (new Place(door.X, door.Y + 1), door)));

    public IEnumerable<string> Faults(Board board)
    {
        if (Way.Length < 2 || Stretches.Any(static pair => pair.From.X == pair.To.X == (pair.From.Y == pair.To.Y)))
        {
            yield return $"a road needs two cells or more, each straight ahead of the one before: {string.Join(" ", Way)}";
            yield break;
        }
        foreach (var hole in Cells.Where(board.IsHole))
            yield return $"the road from {Way[0]} can't cross the hole at {hole}";
        if (Keys < 0 || Keys > 0 && Into == 0)
            yield return $"the road from {Way[0]} has keys, but no portal that they open";
    }

    public void Write(Board board)
    {
        var way = Cells.Skip(1).Select(static place => new { x = place.X, y = place.Y });
        board[Way[0]]["motionData"] = OutOf > 0
            ? new { motionType = 4, id = OutOf, portalPivot = Side, road = way }
            : new { motionType = 1, road = way };
        if (OutOf == 0)
            board[Way[0]]["motion"] = 1;
        board[Way[^1]]["motionData"] = Into > 0
            ? new { motionType = 3, id = Into, portalPivot = Side, keyCount = Keys }
            : new { motionType = 2 };
    }

    static Place Above(Place place) => new(place.X, place.Y - 1);

    static IEnumerable<Place> Straight(Place from, Place to)
    {
        var (x, y) = (Math.Sign(to.X - from.X), Math.Sign(to.Y - from.Y));
        for (var place = from; place != to;)
            yield return place = new(place.X + x, place.Y + y);
    }
}
