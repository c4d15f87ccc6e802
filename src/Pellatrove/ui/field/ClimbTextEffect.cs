using System.Globalization;
using pellatrove.ui.constructor;

namespace pellatrove.ui.field;

/// <summary>Shows at the counter how many moves are lost.</summary>
public class ClimbTextEffect : UIConstructor
{
    const uint RED = 0xFF5252;

    public ClimbTextEffect(int count)
    {
        buildFrom("ClimbTextEffect.json");
        var text = getTextField("ClimbTextEffect.txtLabel")!;
        text.text = "-" + count.ToString(CultureInfo.InvariantCulture);
        text.color = RED;
    }
}
