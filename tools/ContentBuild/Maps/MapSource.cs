namespace ContentBuild.Maps;

/// <summary>What lies where on a location's map, in units of its drawing.</summary>
sealed record MapSource
{
    /// <summary>The picture, if it isn't called like the map.</summary>
    public string? Drawing { get; init; }

    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>The places of the levels, in their order.</summary>
    public required IReadOnlyList<Place> Points { get; init; }
    public required float PointScale { get; init; }
    public required IReadOnlyList<Place> Chests { get; init; }

    /// <summary>Where the location's cat stands.</summary>
    public required Place Cat { get; init; }

    /// <summary>The way to the location's bonus location, and where stands what is still wanted of it. For a map in a row.</summary>
    public Place? Bonus { get; init; }
    public Place? BonusPanel { get; init; }

    /// <summary>The letter box, for a map in a row.</summary>
    public Place? MailBox { get; init; }

    /// <summary>Clips of the location, called by the last part of the drawing's path.</summary>
    public required IReadOnlyList<Place> Things { get; init; }

    public sealed record Place
    {
        public required float X { get; init; }
        public required float Y { get; init; }
        public float Scale { get; init; } = 1;

        /// <summary>The level that opens a chest, counted from 1 in the location.</summary>
        public int Level { get; init; }

        public string Picture { get; init; } = "";

        /// <summary>For whoever draws the clip.</summary>
        public string Does { get; init; } = "";
    }
}
