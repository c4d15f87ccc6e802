namespace pellatrove.ui;

/// <summary>The screen of a device, in its pixels. A size of 0 stands for the real window.</summary>
public record GameScreenConfig(int width, int height, bool isMobile);
