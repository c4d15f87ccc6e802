using pellatrove.game.requirements;
using pellatrove.ui;
using pellatrove.ui.field.quorlinImp;
using quorlin.display;

namespace pellatrove.windows.dialogItems;

/// <summary>A goal of a level on a plate of its own.</summary>
public class RequirementItemWithBack : ItemCount
{
    const float GAP = 10;

    /// <summary>The width of what dialogs hold. More goals than fit there get smaller.</summary>
    const float MOST_WIDTH = 332;

    /// <summary>How large somebody is whom the player has to beat, and where he stands: nobody counts him.</summary>
    const float RIVAL_SCALE = 1.3f, RIVAL_Y = 0;

    /// <summary>Puts the goals side by side into the middle of a container.</summary>
    /// <param name="hidden">Types that have no icon.</param>
    public static void showAll(DisplayObjectContainer container, List<LevelRequirement> goals, params string[] hidden)
    {
        var row = new Sprite();
        var x = 0f;
        foreach (var goal in goals.Where(goal => !hidden.Contains(goal.getType())))
        {
            var item = new RequirementItemWithBack { x = x };
            item.setContent(goal.getStartCount(), RequirementsIconsHelper.getIcon(goal));
            if (goal.isFight) item.standAlone();
            row.addChild(item);
            x += item.width + GAP;
        }
        row.alignPivot("center", "center");
        row.scaleX = row.scaleY = Math.Min(1, MOST_WIDTH / Math.Max(row.width, 1));
        container.addChild(row);
    }

    void standAlone()
    {
        updateText("");
        _iconContainer.y = RIVAL_Y;
        _iconContainer.scaleX = _iconContainer.scaleY = RIVAL_SCALE;
    }

    public override string getTemplateName() => "TargetItem.json";

    /// <param name="iconName">Already the name of a picture.</param>
    public override void updateIcon(string iconName) =>
        showIcon(AtlasManager.uiAtlases.getTexture(iconName));
}
