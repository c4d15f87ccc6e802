using System.Text.Json;
using ContentBuild.Art;
using ContentBuild.Levels;
using ContentBuild.Packs;
using SkiaSharp;

namespace ContentBuild.Maps;

/// <summary>Makes one map of those of several locations, side by side.</summary>
sealed class MapRow(IReadOnlyList<int> locations, string art, Gallery gallery, LevelBook levels) : IPlace
{
    /// <summary>The window never shows what lies so far above and below the part that counts as the map, or not always.</summary>
    const int Above = 81, Below = 112;

    /// <summary>How much the pictures are longer than the drawings, so that nothing of these is hidden below.</summary>
    const int Longer = 56;

    /// <summary>So near to the next location, one changes into the other.</summary>
    const int Border = 70;

    readonly MapLayout[] _maps = [.. locations.Select(location => new MapLayout(location, art, gallery, levels))];

    public IEnumerable<string> Sources => _maps.SelectMany(static map => map.Sources);

    public string Recipe => string.Join(' ', _maps.Select(static map => map.Recipe));

    public IEnumerable<Output> Make()
    {
        var (width, height) = (_maps.Sum(static map => map.Map.Width), _maps[0].Map.Height);
        if (_maps is [var only])
        {
            yield return new("back.jpg", Raster.Jpeg(width, height, canvas => only.Drawing.Paint(canvas)));
            yield return Layout(width, height, [MapLayout.Image("back", width, height)]);
            yield break;
        }
        for (var i = 0; i < _maps.Length; i++)
        {
            var at = i;
            yield return new($"back{i + 1}.jpg", Raster.Jpeg(_maps[i].Map.Width, height + Longer, canvas => Paint(canvas, at)));
        }

        // Only its place matters: the others cover it.
        yield return new("back.jpg", Raster.Jpeg(8, 8, static _ => { }));
        yield return Layout(width, height + Longer, Pictures(width, height + Longer));
    }

    Output Layout(int width, int height, IEnumerable<object> pictures)
    {
        var (layers, x) = (pictures.ToList(), 0);
        for (var i = 0; i < _maps.Length; x += _maps[i++].Map.Width)
            layers.AddRange(Things(locations[i], _maps[i], Moved(_maps[i].Map, x)));
        return new("ui.json", JsonSerializer.SerializeToUtf8Bytes(new { width, height, layers }, JsonFile.Plain));
    }

    IEnumerable<object> Pictures(int width, int height)
    {
        yield return MapLayout.Image("back", width, height - Above - Below, y: Above);
        for (var (i, x) = (0, 0); i < _maps.Length; x += _maps[i++].Map.Width)
            yield return MapLayout.Image($"Container_back{i + 1}", _maps[i].Map.Width, height, x);
    }

    static IEnumerable<object> Things(int location, MapLayout layout, MapSource map)
    {
        foreach (var layer in layout.Road(map))
            yield return layer;
        yield return MapLayout.Sprite($"storyClick{location}", map.Cat, MapLayout.Clip($"cat_{location}"));
        if (map.Bonus is { } bonus)
            yield return MapLayout.Sprite($"bonusClick{location}", bonus, MapLayout.Clip("bonusGate"));
        if (map.BonusPanel is { } panel)
            yield return MapLayout.Sprite($"Container_Stars_{location}", panel);
        if (map.MailBox is { } box)
            yield return MapLayout.Clip($"locationAnimMailbox__{location}", box.X, box.Y);
    }

    static MapSource Moved(MapSource map, int x)
    {
        return map with
        {
            Points = all(map.Points),
            Chests = all(map.Chests),
            Things = all(map.Things),
            Cat = one(map.Cat)!,
            Bonus = one(map.Bonus),
            BonusPanel = one(map.BonusPanel),
            MailBox = one(map.MailBox),
        };

        MapSource.Place? one(MapSource.Place? place) => place == null ? null : place with { X = place.X + x };
        MapSource.Place[] all(IEnumerable<MapSource.Place> places) => [.. places.Select(place => one(place)!)];
    }

    void Paint(SKCanvas canvas, int at)
    {
        PaintMap(canvas, at);
        var width = _maps[at].Map.Width;
        if (at > 0)
            PaintNeighbour(canvas, at - 1, 0, Border, _maps[at - 1].Map.Width);
        if (at < _maps.Length - 1)
            PaintNeighbour(canvas, at + 1, width, width - Border, width);
    }

    /// <summary>Below its lower edge, a map is seen as in water.</summary>
    void PaintMap(SKCanvas canvas, int at)
    {
        var (drawing, height) = (_maps[at].Drawing, _maps[at].Map.Height);
        drawing.Paint(canvas);
        canvas.Save();
        canvas.ClipRect(new SKRect(-10000, height, 10000, height + Longer));
        canvas.Translate(0, 2 * height);
        canvas.Scale(1, -1);
        drawing.Paint(canvas);
        canvas.Restore();
    }

    /// <summary>At the border itself, both locations are seen alike.</summary>
    /// <param name="mirrored">Where the neighbour's own left edge comes to lie, as it is turned around.</param>
    void PaintNeighbour(SKCanvas canvas, int neighbour, int border, int end, int mirrored)
    {
        var strip = new SKRect(Math.Min(border, end), 0, Math.Max(border, end), _maps[neighbour].Map.Height + Longer);
        canvas.SaveLayer(strip, null);
        canvas.ClipRect(strip);
        canvas.Save();
        canvas.Translate(mirrored, 0);
        canvas.Scale(-1, 1);
        PaintMap(canvas, neighbour);
        canvas.Restore();
        using var fading = SKShader.CreateLinearGradient(
            new(border, 0), new(end, 0), [SKColors.White.WithAlpha(128), SKColors.Transparent], SKShaderTileMode.Clamp);
        using var mask = new SKPaint { Shader = fading, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(strip, mask);
        canvas.Restore();
    }
}
