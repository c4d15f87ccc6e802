namespace pollywink.preloader;

/// <summary>Begins the game: the scene holds one.</summary>
public class PollywinkEntryPoint : PollywinkPreloader;
