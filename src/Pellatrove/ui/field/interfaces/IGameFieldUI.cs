using injection;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.state;
using pellatrove.ui.field.quorlinImp;
using vantex.events;
using vantex.geom;

namespace pellatrove.ui.field.interfaces;

/// <summary>The panels around the board. A panel that the game doesn't have is answered by one that does nothing.</summary>
public interface IGameFieldUI
{
    IRequirementsPanel requirements { get; }
    IRequirementsPanelBossFight bossPanel { get; }
    IRequirementsPanelBossAI bossAIPanel { get; }
    IBoostersPanel boostersPanel { get; }
    IScorePanel scoresPanel { get; }
    IMovesPanel movesPanel { get; }
    IHeroContainer heroContainer { get; }
    ISettingPanel settingPanel { get; }
    IComboPointPanel comboPoint { get; }
    IBalconyContainerUI balcony { get; }
    ITutorialSkipBtn tutorialSkip { get; }

    /// <summary>Sends the <see cref="events.GameFieldUIEvent"/>s.</summary>
    IEventDispatcher dispatcher { get; }

    /// <summary>One of the modes that <see cref="GameFieldUI"/> names.</summary>
    string currentMode { get; }

    IRequirementsPanelItem? bossProgressbar { get; }
    GameFieldUIAnimator? animationController { get; }

    void setState(GameState state) { }
    void resize(int pWidth, int pHeight) { }

    /// <summary>Empties the panels before they are disposed.</summary>
    void clearContainer() { }

    void updateGameInjection(IInjector gameInjector) { }

    /// <summary>Builds the panels for the kind of the level.</summary>
    void updateGameMode() { }

    void update() { }
    void updateAllCounters(List<LevelRequirement> requirementsList) { }
    void updateCounters() { }

    /// <param name="counter">Of the level.</param>
    /// <param name="moveSuccessed">Whether the move made something explode.</param>
    void onEndMove(LevelCounter counter, bool moveSuccessed) { }

    void showUI(bool animate = false) { }
    void hideUI(bool animate = false) { }

    /// <summary>Where collected posters fly, on the stage.</summary>
    Point getTargetPointForPoster();

    void dispose() { }
}
