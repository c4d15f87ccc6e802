using System.IO;
using System.Text.Json;
using ContentBuild.Art;
using ContentBuild.Packs;

namespace ContentBuild.Maps;

/// <summary>Makes the layout of the tree of cats, and the cats themselves in the size of their places.</summary>
sealed class FamilyTree(string art, Gallery gallery)
{
    const string Stranger = "cats/hidden", Guest = "cats/rival/pose-guest", Icons = "locations/locationPosters/location_icon_";

    /// <summary>Where the game looks for a seat, from its place in the layout.</summary>
    const float SeatX = -6, SeatY = -12;

    /// <summary>The photo of friends hangs above this point, at the end of the seat.</summary>
    const float FriendsY = 70;

    readonly string _file = Path.Combine(art, "places", "tree.json");

    public IEnumerable<Product> Products()
    {
        if (!File.Exists(_file))
            yield break;
        yield return Product.Zip("quorlinLibs/treeUI.zip", [_file, gallery.FileOf(Stranger)], () => [Layout()]);
        yield return Icon("null", Stranger, 1);
        var tree = JsonFile.Read<Places>(_file);
        if (tree.Guest is { } guest)
            yield return Icon("guest", Guest, guest.Scale);
        foreach (var (i, place) in tree.Seats.Index())
            yield return Icon($"{i + 1}", $"cats/figure-{i + 1}", place.Scale);
    }

    Product Icon(string name, string path, float scale) =>
        Product.File($"{Icons}{name}.png", [gallery.FileOf(path), _file], () => Paint(gallery[path], scale)) with { Recipe = $"{scale}" };

    static byte[] Paint(Drawing drawing, float scale) =>
        Raster.Png((int)MathF.Round(drawing.Width * scale), (int)MathF.Round(drawing.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            drawing.Paint(canvas);
        });

    Output Layout()
    {
        var tree = JsonFile.Read<Places>(_file);
        IEnumerable<object> layers =
        [
            new { type = "image", instanceName = "tree", x = 0, y = 0, textureName = "tree", width = tree.Width, height = tree.Height },
            .. tree.Seats.Select((place, i) => new
            {
                type = "sprite", instanceName = $"lock{i + 1:00}", x = place.X - SeatX, y = place.Y - SeatY,
                layers = new object[] { StrangerOn(place), new { type = "sprite", instanceName = "ContainerFriends", x = 0, y = FriendsY } },
            }),
            .. tree.Guest is { } guest ? [new { type = "sprite", instanceName = "guest", x = guest.X, y = guest.Y, layers = Array.Empty<object>() }] : Array.Empty<object>(),
        ];
        return new("TreeUI.json", JsonSerializer.SerializeToUtf8Bytes(
            new { width = tree.Width, height = tree.Height, layers }, JsonFile.Plain));
    }

    /// <summary>Sits at a place as long as its cat isn't there.</summary>
    object StrangerOn(Seat place)
    {
        var (width, height) = (gallery[Stranger].Width * place.Scale, gallery[Stranger].Height * place.Scale);
        return new
        {
            type = "image",
            instanceName = "hidden",
            x = SeatX - width / 2,
            y = SeatY - height,
            textureName = "hidden",
            width,
            height,
        };
    }

    sealed record Places
    {
        public required int Width { get; init; }
        public required int Height { get; init; }

        [System.Text.Json.Serialization.JsonPropertyName("places")]
        public required IReadOnlyList<Seat> Seats { get; init; }

        /// <summary>Where the thief sits when he has been asked to supper.</summary>
        public Seat? Guest { get; init; }
    }

    /// <summary>The middle of a cushion, in the order of the locations.</summary>
    sealed record Seat(float X, float Y, float Scale);
}
