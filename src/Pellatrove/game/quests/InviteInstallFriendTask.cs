/*
 * Holds the state of an invitation task as the answer gives it; completed is read like the rest
 * and not worked out from count and need.
 */
using pellatrove.domain.answers;
using pellatrove.misc;

namespace pellatrove.game.quests;

/// <summary>A number of friends who are to start playing.</summary>
public class InviteInstallFriendTask
{
    public InviteInstallFriendTask(ValueMap? data) => parse(data);

    public virtual int id { get; private set; }
    public virtual string? type { get; private set; }
    public virtual int count { get; private set; }
    public virtual int need { get; private set; }

    /// <summary>The ids of the friends who came.</summary>
    public virtual List<string> invitedFriends { get; private set; } = [];
    public virtual bool completed { get; private set; }
    public virtual bool rewarded { get; private set; }

    public virtual void parse(ValueMap? data)
    {
        // Without data the values stay as they are, so a task constructed with null has zeros, no
        // type and an empty list.
        if (data == null) return;
        id = data.integer("id");
        type = data.text("type");
        count = data.integer("count");
        need = data.integer("need");
        completed = data.flag("completed");
        rewarded = data.flag("rewarded");
        // A missing list counts as empty, and a new parse replaces the earlier friends instead of
        // adding to them.
        invitedFriends = (data.items("invitedFriends") ?? []).ConvertAll(TextForm.of);
    }
}
