/*
 * Answers the calls meant for a panel with empty methods and neutral values, so callers need no
 * check for whether the panel exists. It holds no state: setters drop what they get, and getters
 * give the same answer whatever was set before. Where several interfaces declare the same member,
 * one public method serves them all, so changing its answer changes it for each of those roles.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.domain.top;
using pellatrove.domain.tutorial;
using pellatrove.game.requirements;
using pellatrove.tutorial;
using pellatrove.ui.constructor;
using pellatrove.ui.field.interfaces;
using quorlin.display;
using quorlin.text;
using vantex.geom;

namespace pellatrove.ui.field;

/// <summary>Stands for every panel that the game doesn't have.</summary>
public class GameFieldUITempPlaceHolder
    : ITutorialSkipBtn, IComboPointPanel, IBalconyContainerUI, ISettingPanel, IHeroContainer, IMovesPanel, IScorePanel,
        IBoostersPanel, IRequirementsPanelBossAI, IRequirementsPanelBossFight, IRequirementsPanel
{
    public virtual string? lvlNum { set { } }
    /// <summary>
    /// Writing has no effect on reading: after setting 500 this still gives 0.
    /// </summary>
    public virtual int maxScores { get => 0; set { } }
    public virtual int maxFriendScore { get => 0; set { } }
    public virtual IScoreAvatarController? avatarController => null;
    public virtual DisplayObject? txtMovesContainer => null;
    public virtual TextField? txtMoves => null;
    public virtual TextField? txtMovesLabel => null;
    public virtual DisplayObjectContainer? playerRequirementContainer => null;
    public virtual DisplayObjectContainer? bossRequirementContainer => null;

    // Goals
    public virtual void startAnimation() { }
    /// <summary>
    /// Answers both for the goals of a level and for the panel of the computer opponent.
    /// </summary>
    public virtual void updateCounters() { }
    public virtual void setRequirements(List<LevelRequirement> requirementsList) { }
    public virtual void decreaseCounter(LevelRequirement targetRequirement) { }
    public virtual int getCounterValue(LevelRequirement targetRequirement) => 0;
    public virtual void freezeCounter(LevelRequirement targetRequirement) { }
    public virtual void unfreezeCounter(LevelRequirement targetRequirement) { }
    public virtual void tutorialAnimation(string name) { }
    public virtual IRequirementsItemBossFight? getItem(int id) => null;
    public virtual IRequirementsPanelItem? getRequirementItem(int id) => null;
    /// <summary>
    /// A point, not null: a caller that tests for null goes on with (0, 0) as the place of the
    /// goal.
    /// </summary>
    public virtual Point? getPointForRequirement(LevelRequirement requirement) => new(0, 0);
    public virtual Point? getItemPoint(string itemName) => new(0, 0);
    public virtual bool isNotFlyRequirements() => false;
    public virtual void updateGlow() { }
    public virtual Point getTargetPoint() => new(0, 0);

    // Boosters
    public virtual void setBoosterSelected(string boosterName, bool cancel) { }
    public virtual void setText(string boosterName, int count) { }
    public virtual void setLockedBoosters(List<string> lockedBoosters, string? nextUnlock) { }
    public virtual void enableButtons() { }
    public virtual void disableButtons() { }
    /// <summary>
    /// One by one rather than zero, so the rectangle isn't empty and its sides can be divided by.
    /// </summary>
    public virtual Rectangle getButtonRect(string boosterName) => new(0, 0, 1, 1);
    public virtual BoosterButton? getBoosterButton(string boosterName) => null;
    public virtual void animateBooster() { }

    // Score and moves
    public virtual void updateCounter() { }
    public virtual void setMedalScores(StarsDataSource data) { }
    public virtual void updateFriendScore(List<FriendTopData> friends) { }
    public virtual void updateMovesCount() { }
    public virtual Point getStarTargetPoint() => new(0, 0);

    // Characters
    public virtual void show() { }
    public virtual void hide() { }
    /// <summary>
    /// Serves the hero container and the balcony alike, as does the container for stones below.
    /// </summary>
    public virtual void changeHero(string heroClassName) { }
    public virtual Sprite? quorlinStonesContainer() => null;
    /// <summary>
    /// Null tells callers that posters don't fly from here.
    /// </summary>
    public virtual Sprite? quorlinPosterContainer() => null;
    /// <summary>
    /// Null, unlike the (0, 0) of other points here, because the combo panel's contract uses it to
    /// say that combinations don't fly.
    /// </summary>
    public virtual Point? getProtagonistPoint() => null;
    public virtual Point? getAntagonistPoint() => null;
    public virtual void playProtagonistComboAnimation() { }
    public virtual void playAntagonistComboAnimation() { }
    public virtual Point getHandPoint() => new(0, 0);
    public virtual void setViewVisible(bool isVisible) { }

    // Lessons
    public virtual DisplayObjectContainer? getBtnParent() => null;
    /// <summary>
    /// The callback is neither kept nor called, so nothing that waits for a skip is set off from
    /// here.
    /// </summary>
    public virtual void showSkip(Action callback) { }
    public virtual void setUI(UIOrientation ui) { }
    public virtual void setParent(DisplayObjectContainer skipParent) { }
    public virtual void setSkipSettings(SkipSettingsData? settings) { }
    public virtual void setDialog(TutorialMessage dialog) { }
    public virtual void updateScale() { }
}
