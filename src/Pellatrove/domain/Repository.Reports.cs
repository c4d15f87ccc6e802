using dorrel.console;
using injection;
using pellatrove.domain.speak;
using pellatrove.misc;
using pellatrove.misc.sort;
using pellatrove.tutorial;
using pellatrove.tutorial.steps;

namespace pellatrove.domain;

// What developers want to know.
public partial class Repository
{
    /// <summary>Where the player is, in JSON, for reports of errors.</summary>
    public virtual string? getAboutData()
    {
        var about = new ValueMap();
        if (stateManager?.currentState is { } state) about["state"] = state.stateName;
        if (!user.tutorial.completed && injector?.KindOf(typeof(ITutorialManager)) is not (null or MappingKind.None))
        {
            about["tutor"] = true;
            about["step"] = user.tutorial.step;
            if (injector.Get<ITutorialManager>().currentStep is TutorialLevelStepBase lesson) about["action"] = lesson.actionIndex;
        }
        about["level"] = selectedLevel;
        return JsonExtension.toJson(about);
    }

    /// <summary>The scene of speech for a level, or else one that is told elsewhere.</summary>
    /// <param name="groupAB">The player's group.</param>
    public virtual SpeakData? getSpeakData(int level, int locationId, int groupAB)
    {
        var scenes = gameConfig.speakConfig.listData.FindAll(scene => scene.availableGroup(groupAB));
        if (scenes.Find(scene => scene.location == locationId || (scene.location == 0 && level == 11)) is { } found)
            return found;

        scenes.RemoveAll(static scene => scene.location <= 0);
        Cc.log($"Cant find available SpeakData level:{level}, location:{locationId}, ab:{groupAB}, availableLocations{scenes.Count}");
        if (scenes.Count == 0) return null;

        ArrayUtils.sortArray(scenes, new SpeakDataSorter());
        var index = locationId % scenes.Count;
        Cc.log($"Next dialog idex:{index}, speakData location:{scenes[index].location}");
        return scenes[index];
    }
}
