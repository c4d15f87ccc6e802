using System.Globalization;
using dorrel.console;
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.game.quests;

/// <summary>The player's quest: some tasks, and a reward for all of them.</summary>
public class UserQuest
{
    static readonly string[] DATE_FORMS = ["yyyy-MM-dd HH:mm:ss", "yyyy-MM-dd", "HH:mm:ss"];

    /// <summary>None before the server has given any.</summary>
    public virtual List<QuestData>? tasks { get; private set; }
    public virtual RewardDO? reward { get; private set; }

    /// <summary>The day on which it was given.</summary>
    public virtual DateTime? added { get; private set; }

    public virtual bool completed => tasks?.TrueForAll(static task => task.completed == 1) ?? true;
    public virtual bool available => tasks is { Count: > 0 };

    /// <summary>The same tasks keep their progress here, of which the server may not know yet.</summary>
    public virtual UserQuest parse(ValueMap? data)
    {
        if (data == null) return this;
        reward = RewardDO.parseList(data.text("rewards")).FirstOrDefault();
        if (!existQuests(data.items("tasks") ?? []))
            tasks = [.. data.parts("tasks").Select(static task =>
                new QuestData(task.integer("id"), task.text("type"), task.integer("count"), task.integer("need")))];
        if (data.text("added") is { } date) parseAdded(date);
        return this;
    }

    /// <summary>Whether these are all known; then there is nothing new.</summary>
    public virtual bool existQuests(List<object?> tasks) =>
        this.tasks != null && tasks.OfType<ValueMap>().All(task => existQuest(task.integer("id")));

    public virtual bool existQuest(int id) => tasks?.Exists(task => task.id == id) == true;

    void parseAdded(string date)
    {
        if (DateTime.TryParseExact(date, DATE_FORMS, CultureInfo.InvariantCulture, DateTimeStyles.None, out var read))
            added = read;
        else
            Cc.error($"UserQuest parce added: \"{date}\" is no date");
    }
}
