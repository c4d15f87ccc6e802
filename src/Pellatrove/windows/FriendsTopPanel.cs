using System;
using pellatrove.ui.constructor;
using pellatrove.windows.@base;

namespace pellatrove.windows;

/// <summary>The results of the player's friends in a level.</summary>
[NotBuiltYet]
public class FriendsTopPanel : UIOrientation
{
    public const int TYPE_DEFAULT = 0, TYPE_BOSS = 1, TYPE_HARD = 2;

    protected DialogWindowWithTopList? _dialog;

    public FriendsTopPanel(int type = TYPE_DEFAULT) => throw new NotImplementedException();

    public virtual void setDialog(DialogWindowWithTopList dialog) => _dialog = dialog;

    public virtual void initFriends(int level) => throw new NotImplementedException();
}
