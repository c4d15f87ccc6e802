using System.Globalization;

namespace pellatrove.windows.prefailDialog;

/// <summary>What is left of a boss, in percent.</summary>
public class BossAnimatedRequirementCount : AnimatedRequirementCount
{
    public override void setContent(int count, string iconName, string? type = null)
    {
        (_count, _iconName) = (count, iconName);
        updateText(count.ToString(CultureInfo.InvariantCulture) + "%");
        updateIcon(iconName);
        startBeating();
    }
}
