using quorlin.display;

namespace pellatrove.ui.menu;

/// <summary>What lessons need of the dialog that holds the whole menu of the map. A game without one has no such lessons.</summary>
public interface ILeaderboardMenu
{
    const string DIALOG = "MAP_MENU_DIALOG";

    /// <returns>None while another page is open.</returns>
    ILeaderboardTab? getLeaderboardTab();
}

/// <summary>The page with the best players.</summary>
public interface ILeaderboardTab
{
    /// <param name="top">All players, not only friends.</param>
    void selectTab(bool top);

    /// <summary>Tells how it works.</summary>
    DisplayObject? getButtonInfo();

    /// <summary>Divides those who get a prize from the others.</summary>
    DisplayObject? getRevardItem();

    void scrollToRevardItem();
}

/// <summary>The part of the map's menu that leads to this page.</summary>
public interface IRatingPanel
{
    DisplayObject? getButtonRating();
}
