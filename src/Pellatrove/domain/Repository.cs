using System.Collections.Generic;
using pellatrove.graphics;
using pellatrove.sound;
using vantex.events;

namespace pellatrove.domain;

/// <summary>The one place through which everybody reaches the player's data and the long-lived services.</summary>
[NotBuiltYet]
public class Repository : EventDispatcher
{
    static Repository? _instance;

    public static Repository getInstance() => _instance ??= new Repository();

    public StoneFriendManager stoneFriendManager { get; } = new();
    public SoundManager soundManager { get; } = new();

    public User user { get; set; } = new();

    /// <summary>The game keeps its levels and the player's progress on the device.</summary>
    public bool isMobile { get; set; }

    /// <summary>The size of the window, in its pixels.</summary>
    public int stageWidth { get; set; }
    public int stageHeight { get; set; }

    /// <summary>The number of the level being played, and the player's stars in it.</summary>
    public int currentLevel { get; set; }
    public int currentLevelStar { get; set; }

    /// <summary>The screen on which the player is.</summary>
    public string? currentStateName { get; set; }

    /// <summary>Levels begun since the game was started.</summary>
    public int sesionAttempt;

    /// <summary>The boosters chosen before the level.</summary>
    public Dictionary<string, bool> selectedStartBoosters = [];
}
