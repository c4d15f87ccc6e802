/*
 * Decides where the player goes from the first screen. The play button calls onPlayClick, which
 * picks the first level for a beginner and the map for the others. A login through the connect
 * dialog ends in the same method after a short pause, as if the player had pressed the button.
 */
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.locale;
using pellatrove.location;
using pellatrove.social;
using pellatrove.state;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.elements;
using quorlin.events;
using quorlin.text;

namespace pellatrove.ui.menu;

/// <summary>The menu of the first screen: the player plays, connects with friends or changes the settings.</summary>
public abstract class MainMenuQuorlin : UIOrientation
{
    /// <summary>Seconds from the login until the game goes on.</summary>
    const float LOGIN_PAUSE = 0.5f;

    [Element("Settings")] protected SettingsButtonQuorlin _settingsPanel;
    [Element("btnBlock.ButtonPlay")] protected UIButton _playButton;
    [Element("btnBlock.ButtonFbConnect")] protected UIFBConnectButton? _connectButton;

    /// <summary>
    /// Calls virtual methods, so an override of setTemplates runs before the constructor body of
    /// its own class and must not need what is set there.
    /// </summary>
    public MainMenuQuorlin()
    {
        name = "MainMenu";
        autoScale = true;
        setAtlases(AtlasManager.uiAtlases);
        ApplicationLayers.getInstance().uiLayer.addChild(this);
        setTemplates();
        onResize(null);
    }

    /// <summary>Reads the layouts. Runs within the constructor.</summary>
    public virtual void setTemplates() { }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _playButton.addEventListener(Event.TRIGGERED, onPlayClick);
        _connectButton?.setConnectDialogCloseCallback(onFacebookConnectDialogClosed);
        onLangChanged();
    }

    public override void onLangChanged()
    {
        if (_playButton.getChildByName(UIButton.LABEL_NAME) is TextField label) label.text = T.domainText("common", "play");
    }

    public virtual void onPlayClick(Event? @event)
    {
        var (repository, user) = (_repository, _repository.user);
        var level = user.findLastLevel();
        // Only a player whose last level is 1 skips the map.
        if (level != 1)
        {
            // Goes down from the last opened place to one that exists: if 7 was opened but 7 and 6
            // are missing, the result is 5. The search ends at 1 without checking it, and Math.max
            // keeps lower numbers out.
            var location = Math.Max(1, user.findLastOpenedLocation());
            while (location >= 2 && !LocationManager.isLocationExist(location)) location--;
            repository.stateManager.manualStateRequest(
                GameState.MAP_STATE, new GameStateData { location = LocationManager.getLocationById(location) });
            return;
        }
        repository.selectedLevel = LevelName.of(level);
        repository.stateManager.manualStateRequest(GameState.LEVEL_STATE, new GameStateData());
    }

    /// <summary>Who has logged in wants to play.</summary>
    public virtual void onFacebookConnectDialogClosed()
    {
        // The dialog calls back when it closes, whatever came of it, so the login is checked here.
        // Who did not log in stays on this screen.
        if (!SocialApi.getInstance().isLoginedIn) return;

        // Keeps a press on the play button from asking for a second change of state during the
        // pause.
        touchable = false;
        Delayed.call1<Event?>(LOGIN_PAUSE, onPlayClick, null);
    }

    public override void dispose()
    {
        // A call still waiting from the login would otherwise change the state after the menu is
        // gone.
        Delayed.killCallsTo(onPlayClick);
        base.dispose();
    }
}
