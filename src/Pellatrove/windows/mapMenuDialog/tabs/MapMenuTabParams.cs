namespace pellatrove.windows.mapMenuDialog.tabs;

/// <summary>What a tab of the map's menu has to show.</summary>
public class MapMenuTabParams;
