namespace pellatrove.tutorial;

/// <summary>Says something in a lesson.</summary>
[NotBuiltYet]
public interface ITutorialMessage;
