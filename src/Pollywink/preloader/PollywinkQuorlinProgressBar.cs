using pellatrove;
using pellatrove.preloader;
using quorlin.display;
using quorlin.text;
using quorlin.textures;

namespace pollywink.preloader;

/// <summary>The bar of this game, with its value above it. Its pictures came with the program.</summary>
public class PollywinkQuorlinProgressBar : BaseQuorlinProgressBar
{
    public const string FONT_NAME = "PreloaderFont";

    const string FONT = "preloader/preloaderFont";
    const int FONT_SIZE = 18;

    /// <summary>The bar stays to be seen at the very beginning.</summary>
    const double LEAST = 0.01;

    protected readonly Image _back = new(texture("preloader/progressBack"));
    protected readonly Image _bar = new(texture("preloader/progressBar")) { x = 29, y = 11 };
    protected readonly TextField _label;

    public PollywinkQuorlinProgressBar()
    {
        checkFont();
        addChild(_back);
        addChild(_bar);
        _label = createText(_bar.x + 4, _bar.y - 35, _bar.width, 40);
        addChild(_label);
        updateProgress();
    }

    public static TextField createText(float x, float y, float width, float height) =>
        new((int)width, (int)height, "0", FONT_NAME, FONT_SIZE, 0xFFFFFF, bold: true) { x = x, y = y, vAlign = VAlign.TOP };

    public override void checkFont()
    {
        if (TextField.getBitmapFont(FONT_NAME) == null)
            TextField.registerBitmapFont(new BitmapFont(texture(FONT), EmbedManager.getInstance().getText(FONT)), FONT_NAME);
    }

    public override void updateProgress()
    {
        _bar.scaleX = (float)Math.Max(progress, LEAST);
        _label.text = $"{(int)(progress * 100)}%";
    }

    /// <summary>Every loading screen has pictures of its own.</summary>
    public override void dispose()
    {
        base.dispose();
        _back.texture?.dispose();
        _bar.texture?.dispose();
    }

    static QuorlinTexture texture(string path) =>
        EmbedManager.getInstance().getTexture(path) ?? EmbedManager.getInstance().getMissingTexture();
}
