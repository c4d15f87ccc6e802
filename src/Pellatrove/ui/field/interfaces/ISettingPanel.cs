namespace pellatrove.ui.field.interfaces;

/// <summary>The button of the settings.</summary>
public interface ISettingPanel;
