namespace Platform;

/// <summary>The style of a device font's glyphs.</summary>
public enum FontLook { Normal, Bold, Italic, BoldItalic }
