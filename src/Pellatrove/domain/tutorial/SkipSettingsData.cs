namespace pellatrove.domain.tutorial;

/// <summary>Says when and how a lesson can be ended.</summary>
[NotBuiltYet]
public class SkipSettingsData;
