namespace vantex.display;

/// <summary>A sprite for callers that ask for a film.</summary>
public class MovieClip : DisplayObjectContainer;
