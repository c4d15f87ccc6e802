using System;
using System.Collections.Generic;
using pellatrove.domain.scenarios;

namespace pellatrove.windows.dialogManager.dialogWindowParams;

/// <summary>For a scene of the story.</summary>
public class StorylineWindowParams(List<StorylineItem> items, int level, StorylineItem? storylineItem, Action? callback)
    : DialogWindowParams(callback)
{
    public List<StorylineItem> items = items;
    public int level = level;

    /// <summary>None for all that the player has already seen.</summary>
    public StorylineItem? storylineItem = storylineItem;
}
