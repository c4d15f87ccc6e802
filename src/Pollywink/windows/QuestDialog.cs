using System.Globalization;
using com.morvane.pellatrove.analytics;
using injection;
using pellatrove;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.events;
using pellatrove.game.quests;
using pellatrove.graphics.layers;
using pellatrove.locale;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using pellatrove.social;
using pellatrove.social.fb;
using pellatrove.sound;
using pellatrove.ui.constructor.elements;
using pellatrove.windows.@base;
using pellatrove.windows.dialogManager;
using quorlin.display;
using quorlin.events;
using quorlin.text;
using BusEvent = vantex.events.Event;

namespace pollywink.windows;

/// <summary>Lists the player's errands, and hands over the reward when all are done.</summary>
public class QuestDialog : DialogWindowQuorlin
{
    public const string TEMPLATE = "PopupQuests.json";
    public const string TRANSLATION_DOMAIN = "questDialog";

    const string GLOW = "QuestAnim", DONE = "AnimPersonWin", BUSY = "AnimCatWand";
    const int TASKS = 3, TASK_HEIGHT = 110;

    /// <summary>Seconds between the reward and the next errands.</summary>
    const float REOPEN_DELAY = 1;

    [Element("PopupCanvas.tfDescr")] protected TextField _tfDescr;
    [Element("PopupCanvas.ButtonCollect")] protected UIButton _buttonCollect;
    [Element("PopupCanvas.ContainerItems")] protected DisplayObjectContainer _containerItems;
    [Element("PopupCanvas.RewardItem")] protected QuestReward _rewardItem;
    [Element("PopupCanvas.RewardItem.ContainerAnim")] protected DisplayObjectContainer _containerGlow;
    [Element("PopupCanvas.ContainerCatAnim")] protected DisplayObjectContainer _containerCat;
    [Element("PopupCanvas.tfShare")] protected TextField _tfShare;
    [Element("PopupCanvas.CheckboxShare")] protected UIShareCheckBox _cbShare;

    [Injected] protected RewardEffectsLayer _rewardsLayer;
    [Injected] protected SoundManager _soundManager;
    [Injected] protected QuestManager _questManager;

    protected readonly List<QuestItem> _items = [];
    protected User _user;
    protected RewardDO? _reward;

    public QuestDialog()
    {
        _analyticsKey = "QuestDialog";
        useLayout(TEMPLATE);
    }

    public override void initialize()
    {
        _buttonCollect.addEventListener(Event.TRIGGERED, onCollectClick);
        for (var i = 0; i < TASKS; i++)
        {
            var item = new QuestItem { y = i * TASK_HEIGHT };
            _items.Add(item);
            _containerItems.addChild(item);
        }
        _questManager.showed = true;
        _user = _repository.user;
        _repository.addEventListener(QuestEvent.COMPLETED, onQuestsChanged);
        _repository.addEventListener(QuestEvent.QUESTS_UPDATED, onQuestsChanged);
        refresh();
        _tfTitle.text = text("txtTitle");
        _buttonCollect.label = text("btnComplete");
        _tfShare.text = text("share");
        _cbShare.@checked = true;
        play(_containerGlow, GLOW, "QuestAnimBlink");
    }

    public virtual void refresh()
    {
        var quest = _user.quest;
        _reward = quest.reward;
        _tfDescr.text = text(quest.completed ? "txtLabel_completed" : "txtLabel_progress");
        _rewardItem.visible = _reward != null;
        if (_reward != null) _rewardItem.setContent(_reward.count.ToString(CultureInfo.InvariantCulture), _reward.name);

        var tasks = (quest.tasks ?? []).Take(TASKS).ToList();
        for (var i = 0; i < TASKS; i++)
        {
            _items[i].visible = i < tasks.Count;
            if (i < tasks.Count)
                _items[i].setContent(tasks[i], tasks[i].completed == 1 ? null : _questManager.getSocialQuestCallbacks(tasks[i].type));
        }

        var isDone = tasks.TrueForAll(static task => task.completed == 1);
        _buttonCollect.enabled = isDone;
        if (isDone) _soundManager.playJingle(Sounds.RATE_UP_JINGLE);
        play(_containerCat, isDone ? DONE : BUSY, isDone ? DONE : BUSY);
    }

    // The reward

    public virtual void onCollectClick(Event @event)
    {
        _buttonCollect.removeEventListener(Event.TRIGGERED, onCollectClick);
        _dialogManager!.setWaitScreenVisible(true);
        stopListening();
        ApiConnector.getInstance().call(Methods.makeClaimReward(), completeClaim);
    }

    public virtual void completeClaim(ValueMap answer)
    {
        _dialogManager!.setWaitScreenVisible(false);
        if (answer.response() is not { } response) return;

        // The reward is the player's, even if the dialog is gone.
        if (!_closed)
        {
            _rewardsLayer.updatePanels(null);
            freezePanels();
        }
        _user.updateData(response);
        report();
        if (!_closed && !(_cbShare.@checked && share())) showReward();
    }

    public virtual void onPostingEnded(BusEvent @event)
    {
        if (!_closed) showReward();
    }

    public virtual void showReward()
    {
        if (_reward is not { name: { } name })
        {
            thawPanels();
            return;
        }
        _rewardsLayer.showRewards([new RewardAnimationData(name, _rewardItem.image, _reward.count)], completeShowReward);
        _rewardItem.visible = false;
    }

    public virtual void completeShowReward(Event @event) => Delayed.call0(REOPEN_DELAY, showNext);

    /// <summary>The server has given new errands.</summary>
    public virtual void showNext()
    {
        close();
        _dialogManager!.createWindow(DialogList.QUEST_DIALOG, null, top: true);
    }

    // The end

    public override void close()
    {
        Delayed.killCallsTo(showNext);
        base.close();
    }

    public override void dispose()
    {
        Delayed.killCallsTo(showNext);
        stopListening();
        _rewardsLayer?.removeFromParent(dispose: true);
        base.dispose();
    }

    /// <returns>Whether the dialog has to wait for the post.</returns>
    bool share()
    {
        if (SocialApi.getInstance().havePermission(FbMobileApi.PUBLISH_ACTIONS))
        {
            StoryUtils.questComplete();
            return false;
        }
        WallPost.send(Postings.getInstance().getQuestPosting(), RefsConstants.POST_QUEST, onPostingEnded);
        return true;
    }

    void report()
    {
        Analytics.trackDesign(CategoryQuest.COMPLETE, 1, Analytics.areaLastLv());
        if (_reward is not { } reward) return;

        Analytics.trackResource(Analytics.FLOW_TYPE_SOURCE, CategoryPayments.CURRENCY_QUEST, CategoryPayments.id2Type(reward.name), reward.name, reward.count,
            CategoryPayments.getDesignBuyArea());
    }

    void onQuestsChanged(BusEvent @event) => refresh();

    void stopListening()
    {
        _repository.removeEventListener(QuestEvent.COMPLETED, onQuestsChanged);
        _repository.removeEventListener(QuestEvent.QUESTS_UPDATED, onQuestsChanged);
    }

    static void play(DisplayObjectContainer place, string clip, string movement)
    {
        place.removeChildren(dispose: true);
        if (AssetManager.common?.createRigwellAnimationClip(clip) is not { } animation) return;

        place.addChild(animation);
        animation.gotoAndPlay(movement);
    }

    static string text(string id) => T.domainText(TRANSLATION_DOMAIN, id);
}
