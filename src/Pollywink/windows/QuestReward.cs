/*
 * Shows one reward as a count and an icon, and can be refilled, because setContent disposes the
 * old icon before it adds the new one.
 */
using injection;
using pellatrove.domain;
using pellatrove.quorlin.images;
using pellatrove.ui;
using pellatrove.ui.constructor.elements;
using quorlin.display;
using quorlin.text;

namespace pollywink.windows;

/// <summary>What the errands bring.</summary>
public class QuestReward : UIElement
{
    [Element("tfCount")] protected TextField _tfCount;
    [Element("ContainerImage")] protected DisplayObjectContainer _containerImage;

    /// <summary>From here it flies to the player.</summary>
    public virtual DisplayObject image => _containerImage;

    public virtual void setContent(string count, string? reward)
    {
        _tfCount.text = count;
        _containerImage.removeChildren(dispose: true);
        // The reward is first turned into an icon name, which is then looked up in the dialog
        // atlases.
        _containerImage.addIcon(AtlasManager.dialogAtlases.getTexture(Repository.getInstance().rewardIconHelper.getIcon(reward)!)!);
    }
}
