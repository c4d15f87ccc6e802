using pellatrove.misc;

namespace pellatrove.game.quests;

/// <summary>How far the player has come in one task of a quest.</summary>
public class QuestData
{
    public QuestData(int id, string? questType, int count, int need)
    {
        (this.id, type, this.count, this.need) = (id, questType, count, need);
        updateCompleted();
    }

    public virtual int id { get; }

    /// <summary>What is to be done: a name that the <see cref="QuestManager"/> knows.</summary>
    public virtual string? type { get; }

    /// <summary>Never above <see cref="need"/>.</summary>
    public virtual int count { get; private set; }
    public virtual int need { get; }

    /// <summary>1 when the task is done, else 0.</summary>
    public virtual int completed { get; private set; }

    /// <summary>The server hasn't heard of the last progress.</summary>
    public virtual bool dirty { get; private set; }

    /// <summary>The player has seen that the task is done.</summary>
    public virtual bool playedAnimation { get; set; }

    public virtual void setCount(int value)
    {
        if (value <= 0 || value == count || completed == 1) return;
        doSetCount(value);
        dirty = true;
    }

    public virtual void addCount(int value)
    {
        if (value <= 0 || completed == 1) return;
        doAddCount(value);
        dirty = true;
    }

    /// <summary>The progress for the server, which then counts as told.</summary>
    public virtual ValueMap retrieveData()
    {
        dirty = false;
        return new ValueMap { ["id"] = id, ["count"] = count };
    }

    public virtual void doSetCount(int value)
    {
        count = value;
        updateCompleted();
    }

    public virtual void doAddCount(int value) => doSetCount(count + value);

    public virtual void updateCompleted()
    {
        completed = count >= need ? 1 : 0;
        count = int.Min(count, need);
    }
}
