using System.Collections.Generic;
using pellatrove.domain;
using pellatrove.ui.constructor;
using pellatrove.ui.menu;
using vantex.events;

namespace pellatrove.graphics.layers;

/// <summary>Flies rewards from dialogs to the panels of the player's lives and coins, which it shows above them.</summary>
[NotBuiltYet]
public class RewardEffectsLayer : UIOrientation
{
    public const string COMPLETE = "complete_reward";

    public virtual LifesPanelQuorlin? lifesPanel => null;

    public override void onResize(Event? e) { }

    /// <summary>Shows the panels without any reward.</summary>
    public virtual void showCoinsAndLifes(bool isShow, bool isShowLifes, bool isShowCoins, bool hideAddButtons = false) { }

    public virtual void updatePanels(List<RewardAnimationData>? rewardParams) { }

    /// <param name="completeIfEmpty">Otherwise whoever shows no rewards calls <see cref="complete"/>.</param>
    /// <param name="boostersUpdated">The player has them already.</param>
    public virtual void showRewards(List<RewardAnimationData> rewardParams, bool completeIfEmpty = true, bool boostersUpdated = true)
    {
        if (completeIfEmpty) complete();
    }

    public virtual void complete() => dispatchEventWith(COMPLETE);
}
