namespace pellatrove.windows.mapMenuDialog.tabs;

/// <summary>For the tab that shows the whole map.</summary>
public class OverviewTabParams(bool openBonus) : MapMenuTabParams
{
    public bool openBonus = openBonus;
}
