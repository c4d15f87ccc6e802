using Platform;

namespace quorlin.platform;

/// <summary>The first scene: the logo comes and goes, then the game begins.</summary>
public class Splash : Script
{
    /// <summary>The number of the game's scene.</summary>
    public const int GAME_SCENE = 1;

    const string LOGO = "logo";
    const float SECONDS = 2;

    /// <summary>The morning sky of the first screen.</summary>
    static readonly Rgba BACK = new(1, 0.91f, 0.75f);

    readonly PaintValues _colour = new();
    Painter? _logo;
    Picture? _picture;
    (int width, int height) _window;
    float _elapsed;

    public override void Woken()
    {
        Eye.Back = BACK;
        _picture = Host.Shipped.Picture(LOGO);
        if (_picture == null)
            return;
        _logo = Node.Add<Painter>();
        _logo.Paint = new Paint(Quorlin.SHADER_NORMAL) { Main = _picture };
        show(0);
    }

    public override void EachFrame()
    {
        _elapsed += Clock.Step;
        var share = _elapsed / SECONDS;
        show(alphaAt(share));
        if (_logo != null && share < 1)
            return;
        Node.Shown = false;
        Scenes.Load(GAME_SCENE);
    }

    public override void Dropped() => _picture?.Remove();

    /// <param name="share">How much of the time has passed, from 0 to 1.</param>
    public static float alphaAt(float share) => share switch
    {
        < 0.2f => cube(share / 0.2f),
        < 0.6f => 1,
        < 1 => 1 - cube((share - 0.6f) / 0.4f),
        _ => 0,
    };

    static float cube(float value) => value * value * value;

    void show(float alpha)
    {
        _colour.Set("_Color", new Vec4(1, 1, 1, alpha));
        _logo?.SetValues(_colour);

        // The window may change its size meanwhile.
        Node.Place = Eye.Place;
        if (_logo == null || _window == (Surface.Width, Surface.Height))
            return;
        _window = (Surface.Width, Surface.Height);
        _logo.Mesh = createMesh(_picture!);
    }

    /// <summary>At most two thirds of the window, around the middle.</summary>
    static TriMesh createMesh(Picture picture)
    {
        var scale = MathF.Min(1, MathF.Min(Surface.Width / 1.5f / picture.Width, Surface.Height / 1.5f / picture.Height));
        var (x, y) = (picture.Width * scale / 2, picture.Height * scale / 2);
        var mesh = new TriMesh();
        mesh.SetPoints([new(-x, -y), new(x, -y), new(-x, y), new(x, y)]);
        mesh.SetUvs([new(0, 0), new(1, 0), new(0, 1), new(1, 1)]);
        mesh.SetTriangles([2, 3, 1, 2, 1, 0]);
        return mesh;
    }
}
