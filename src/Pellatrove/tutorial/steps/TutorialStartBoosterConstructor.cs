using pellatrove.booster;
using pellatrove.domain;
using pellatrove.domain.tutorial;
using pellatrove.game.controllers;
using pellatrove.windows;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using quorlin.display;
using Delayed = pellatrove.game.Delayed;

namespace pellatrove.tutorial.steps;

/// <summary>Shows the player that he can take a booster along, when he first opens the level that the script names.</summary>
public class TutorialStartBoosterConstructor(TutorialData tutorialData) : TutorialMapDialogConstructor(tutorialData)
{
    static readonly string[] START_DIALOGS = [DialogList.GAME_START, DialogList.GAME_START_HARD, DialogList.GAME_START_BOSS];

    /// <summary>Seconds until the dialog has come.</summary>
    const float BEFORE_LESSON = 1;

    protected string booster => tutorialData.stepData.actions is [var first, ..] ? first.booster ?? "" : "";

    protected int owned => Repository.getInstance().user.boosters.getCount(booster);

    protected override IReadOnlyList<string> getDialogs() => START_DIALOGS;

    public override DisplayObject? getDialogTarget(TutorialActionsData data) =>
        (getWindow() as LevelStartDialog)?.getBoosterTile(data.booster ?? "");

    protected override void handlerStartTutorial(DialogQueueNode dialog)
    {
        if (!checkAvailable(dialog) || levelOf(dialog) != tutorialData.level || owned < 1) return;
        if (Repository.getInstance().user.findLevel(tutorialData.level) is not { attempts: 0 }) return;

        begin();
        if (_window is DisplayObject window) window.touchable = false;
    }

    protected virtual void begin()
    {
        prepare();
        _window = getWindow();
        Delayed.call0(BEFORE_LESSON, startTutorial);
    }

    protected static int levelOf(DialogQueueNode dialog) => (dialog.windowParam as LevelStartWindowParams)?.level ?? 0;
}

/// <summary>Comes back after some attempts at levels.</summary>
public abstract class TutorialStartBoosterAgainConstructor(TutorialData tutorialData) : TutorialStartBoosterConstructor(tutorialData)
{
    /// <summary>Seconds until another dialog has taken the place of this lesson.</summary>
    const float AFTER_DIALOG = 0.05f;

    /// <summary>When it came last.</summary>
    protected int _showedAttempt;

    /// <summary>Whether the player is one for whom it is meant.</summary>
    protected abstract bool isNeeded { get; }

    /// <summary>The attempt from which on they are counted.</summary>
    protected abstract int since { get; }

    protected override void handlerStartTutorial(DialogQueueNode dialog)
    {
        if (checkAvailable(dialog))
        {
            var (attempt, replay) = (Repository.getInstance().sesionAttempt, tutorialData.stepData.replay);
            if (!isNeeded || levelOf(dialog) < tutorialData.level || attempt == _showedAttempt) return;
            if (replay < 1 || (attempt - since) % replay != 0) return;

            _showedAttempt = attempt;
            begin();
        }
        else if (active) Delayed.call0(AFTER_DIALOG, next);
    }

    public override void clean()
    {
        base.clean();
        subscribe();
    }
}

/// <summary>Reminds the player of a booster that he doesn't use.</summary>
public class TutorialStartBoosterReminderConstructor(TutorialData tutorialData) : TutorialStartBoosterAgainConstructor(tutorialData)
{
    protected override bool isNeeded => owned > 0;
    protected override int since => StartBoostersController.USE_ATTEMPT.GetValueOrDefault(booster);
}

/// <summary>Offers a booster to a player who has none.</summary>
public class TutorialStartBoosterBuyConstructor(TutorialData tutorialData) : TutorialStartBoosterAgainConstructor(tutorialData)
{
    protected override bool isNeeded => owned < 1;
    protected override int since => BuyBoostersController.getInstance().buyedBoosters.GetValueOrDefault(booster);

    /// <summary>The shop lies over the dialog, so it needn't wait for it.</summary>
    protected override void begin()
    {
        prepare();
        startTutorial();
    }
}
