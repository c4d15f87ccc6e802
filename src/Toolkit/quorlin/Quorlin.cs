using Platform;
using quorlin.diagnostics;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using quorlin.textures;
using quorlin.utils;
using vantex.geom;

namespace quorlin;

/// <summary>Everything that is displayed: the stage with its one root, and the juggler that moves it.</summary>
public class Quorlin : EventDispatcher
{
    public const string SHADER_MASK = "Quorlin/Mask";
    public const string SHADER_BACKGROUND = "Quorlin/Background";
    public const string SHADER_NORMAL = "Quorlin/Sprite";
    public const string SHADER_FONT_NORMAL = "Quorlin/Sprite";
    public const string SHADER_FONT_SDF = "Quorlin/SDFFont";
    public const string SHADER_FONT_DYNAMIC = "Quorlin/DynamicFont";
    public const string SHADER_FONT_DYNAMIC_OUTLINE = "Quorlin/DynamicFontOutline";
    public const string SHADER_FONT_DYNAMIC_SHADOW = "Quorlin/DynamicFontShadow";

    /// <summary>Every texture that was made, for the end.</summary>
    public static readonly List<QuorlinTexture> ALL_TEXTURES = [];

    /// <summary>How fast time passes for what the juggler moves.</summary>
    public static float globalTimeScale = 1;

    /// <summary>Shows what a text's own font lacks.</summary>
    public static DynamicBitmapFont? fallbackFont;

    StatsDisplay? mStatsDisplay;
    BaseLayer? mClipLayer;
    bool _disposed;

    /// <param name="root">Is put on the stage, which holds nothing else.</param>
    public Quorlin(DisplayObjectContainer root)
    {
        if (current != null)
            throw new InvalidOperationException("Double initalization of quorlin");
        current = this;
        this.root = root;
        root.name = "Root";
        stage = new Stage();
        stage.addChild(root);
        juggler = stage.sceneNode.Add<Juggler>();
        fallbackFont = new DynamicBitmapFont();
        TextField.registerBitmapFont(fallbackFont, "FallbackFont");
    }

    /// <summary>None where the game runs without a display.</summary>
    public static Quorlin? current { get; private set; }

    public Stage stage { get; }
    public DisplayObjectContainer root { get; }
    public Juggler juggler { get; }
    public Rectangle? viewPort { get; set; }

    public bool isAtfSupported => Picture.Dxt5Works;

    /// <summary>Does all redraws that were asked for now instead of at the frame's end.</summary>
    public void render() => stage.onLateUpdate();

    /// <summary>Whether frames per second and memory are shown.</summary>
    public bool showStats
    {
        get => mStatsDisplay != null;
        set
        {
            if (value)
            {
                showStatsAt();
                return;
            }
            mStatsDisplay?.removeFromParent(dispose: true);
            mStatsDisplay = null;
        }
    }

    /// <param name="scale">-1 for what suits the screen.</param>
    public void showStatsAt(string hAlign = "left", string vAlign = "top", float scale = -1)
    {
        if (mStatsDisplay == null)
            stage.addChild(mStatsDisplay = new StatsDisplay());
        mStatsDisplay.scaleX = mStatsDisplay.scaleY = scale == -1 ? MathF.Max(stage.dpi / 220, 1) : scale;
        mStatsDisplay.alignPosition(hAlign, vAlign);
    }

    /// <summary>Covers what is drawn beside the stage, where the window is larger.</summary>
    public void initBlackQuads()
    {
        if (mClipLayer != null)
            return;
        mClipLayer = new BaseLayer("clip") { touchable = false };
        for (var i = 0; i < 4; i++)
            mClipLayer.addChild(new Quad(1, 1, Color.BLACK));
        stage.addChild(mClipLayer);
        resizeClipQuads();
    }

    /// <summary>The stage has a new size.</summary>
    public void resizeClipQuads()
    {
        if (mClipLayer == null)
            return;
        var (width, height) = (stage.stageWidth, stage.stageHeight);
        place(0, -width, -height, width, 3 * height);
        place(1, width, -height, width, 3 * height);
        place(2, 0, -height, width, height);
        place(3, 0, height, width, height);

        void place(int index, float x, float y, float width, float height)
        {
            var quad = (Quad)mClipLayer.getChildAt(index);
            (quad.x, quad.y) = (x, y);
            quad.setSizeQuad(width, height);
        }
    }

    /// <summary>Another language comes, with other characters.</summary>
    public void resetDynamicFont() => fallbackFont?.reset();

    /// <summary>Removes everything displayed, so that another display list can be made.</summary>
    public void dispose()
    {
        if (_disposed)
            return;
        _disposed = true;
        stage.dispose();
        while (ALL_TEXTURES.Count > 0)
            ALL_TEXTURES[^1].dispose();
        TextField.unregisterAllBitmapFonts();
        fallbackFont = null;
        current = null;
    }
}
