using pollywink.state;
using pollywink.ui.menu;
using quorlin.events;

namespace pollywink.sibling;

/// <summary>The main menu, which leads to the sibling's screens.</summary>
class SiblingMainMenuState : PollywinkMainMenuState
{
    public new const string STATE_NAME = MAIN_MENU;

    public override void initUI() => _menu = new Menu();

    class Menu : PollywinkMainMenuQuorlin
    {
        public override void onPlayClick(Event? @event) => SiblingGame.goOn();
    }
}
