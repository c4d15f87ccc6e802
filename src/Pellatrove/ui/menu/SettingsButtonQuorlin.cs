/*
 * Opens one of two settings dialogs, chosen by the name of the current state. If a game field has
 * been injected, a press counts only while that field is active.
 */
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.state;
using pellatrove.ui.constructor.elements;
using pellatrove.ui.field.interfaces;
using pellatrove.windows.dialogManager;
using quorlin.events;

namespace pellatrove.ui.menu;

/// <summary>Opens the settings: during a level the small ones, and only while the board is at rest.</summary>
public class SettingsButtonQuorlin : UIElement, ISettingPanel
{
    [Injected(Optional = true)] protected GameField? _field;

    [Element("settingsButton")] protected UIButton _settingsButton;

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _settingsButton.addEventListener(Event.TRIGGERED, onSettingButton);
    }

    public virtual void onSettingButton(Event @event)
    {
        // Matches only a field that exists and is not active. Where there is no field the press
        // goes through.
        if (_field is { active: false }) return;

        // A state without a name counts as a level and gets the small dialog, while a state
        // outside this list, such as the map, gets the full one.
        var isSmall = Repository.getInstance().currentStateName
            is null or GameState.LEVEL_STATE or GameState.TUTORIAL_LEVEL or GameState.PERFOMANCE_TEST;
        Repository.getInstance().dialogManager.createWindow(
            isSmall ? DialogList.SETTINGS_DIALOG_SMALL : DialogList.SETTINGS_DIALOG);
    }
}
