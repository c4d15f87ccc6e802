using pellatrove;
using pellatrove.preloader;
using quorlin.display;

namespace pollywink.preloader;

/// <summary>Shows this game's picture while it starts. The logo is part of it.</summary>
public class PollywinkPreloader : BasePreloader
{
    public new static readonly double SWF_WIDTH = 850, SWF_HEIGHT = 640;

    public const string BACK = "Embed/preloader/preloaderBackground";

    public override string mainClassName => StartOptions.application;
    public override double swfWidth => SWF_WIDTH;
    public override double swfHeight => SWF_HEIGHT;

    /// <summary>The text's name: the language may change.</summary>
    public override string getDefaultUserName() => "common_player";

    public override void initBack()
    {
        _back = new Image(EmbedManager.getInstance().getTexture(BACK) ?? EmbedManager.getInstance().getMissingTexture());
        _container!.addChild(_back);
    }

    public override void initLogo(string lang) { }

    public override BaseQuorlinProgressBar createProgressBar()
    {
        var bar = new PollywinkQuorlinProgressBar();
        _container!.addChild(bar);
        return bar;
    }

    public override void destroyProgressBar() => _progressBar?.removeFromParent(dispose: true);
}
