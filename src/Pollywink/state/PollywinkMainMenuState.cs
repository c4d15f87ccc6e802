using injection;
using pellatrove;
using pellatrove.loader;
using pellatrove.sound;
using pellatrove.state;
using Platform;
using pollywink.preloader;
using pollywink.ui.menu;
using quorlin.display;

namespace pollywink.state;

/// <summary>The main menu before the picture with which the game has started.</summary>
public class PollywinkMainMenuState : MainMenuState
{
    public new const string STATE_NAME = MAIN_MENU;

    [Injected] protected CoreLoader _coreLoader;

    public override void initilizeLoad()
    {
        base.initilizeLoad();
        Host.Shipped.Expect(PollywinkPreloader.BACK);
    }

    public override void show()
    {
        base.show();
        _soundManager.playMusic(Sounds.MAIN_THEME);
    }

    public override void initUI() => _menu = new PollywinkMainMenuQuorlin();

    public override void initBack()
    {
        var pictures = EmbedManager.getInstance();
        _back = new Image(pictures.getTexture(PollywinkPreloader.BACK) ?? pictures.getMissingTexture());
        _quorlinContainer.addChild(_back);
    }
}
