using pellatrove.domain;
using pellatrove.game.events;
using pellatrove.misc;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.dialogManager;
using Platform;
using pollywink.windows;
using Pollywink.Tests.state;
using Xunit;

namespace Pollywink.Tests.windows;

/// <summary>The player runs errands for a reward.</summary>
public class QuestDialogTests
{
    static Repository repository => Repository.getInstance();

    [Fact]
    public void Errands_that_are_done_bring_their_reward_and_the_next_ones()
    {
        using var game = new StartedGame(opensDialogs: true);
        game.play(1);
        repository.user.updateData(errands(1, ("RedQuest", 40, 250), ("LevelQuest", 7, 7)));
        game.windows.createWindow(DialogList.QUEST_DIALOG);
        game.step(30);
        var dialog = (QuestDialog)game.windows.currentWindow()!;
        Assert.Equal(["Red pieces: 250 40/250", "Win level 7 Done!"], read(dialog));
        Assert.False(dialog.getButton("PopupCanvas.ButtonCollect")!.enabled);

        // The last piece is found while the player looks.
        repository.user.quest.tasks![0].addCount(210);
        repository.dispatchEvent(new QuestEvent(QuestEvent.COMPLETED, repository.user.quest.tasks[0]));
        Assert.Equal(["Red pieces: 250 Done!", "Win level 7 Done!"], read(dialog));
        Assert.True(dialog.getButton("PopupCanvas.ButtonCollect")!.enabled);

        dialog.completeClaim(new ValueMap { ["response"] = errands(11, ("IceQuest", 0, 30)) });
        game.waitUntil(() => game.windows.currentWindow() is QuestDialog next && next != dialog && next.opened);
        Assert.Equal(["Ice cleared: 30 0/30"], read((QuestDialog)game.windows.currentWindow()!));
        Assert.Empty(Host.Faults);
    }

    static ValueMap errands(int id, params (string type, int count, int need)[] tasks) => new()
    {
        ["quest"] = new ValueMap
        {
            ["rewards"] = """[{"name": "coins", "count": 20}]""",
            ["tasks"] = tasks.Select((task, i) => (object?)new ValueMap
            {
                ["id"] = (double)(id + i), ["type"] = task.type, ["count"] = (double)task.count, ["need"] = (double)task.need,
            }).ToList(),
        },
    };

    /// <summary>What each errand is, and how far the player has come.</summary>
    static IEnumerable<string> read(QuestDialog dialog)
    {
        return from item in dialog.getContainer("PopupCanvas.ContainerItems")!.children.Cast<UIElement>()
               where item.visible
               let progress = item.getElement("BlockProgress")!.visible ? "BlockProgress.tfProgress" : "RibbonCompleted.tfQuestDescr"
               select $"{item.getTextField("tfQuestDescr")!.text} {item.getTextField(progress)!.text}";
    }
}
