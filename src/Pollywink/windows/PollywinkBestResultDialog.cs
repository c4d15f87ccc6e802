using System.Globalization;
using injection;
using pellatrove.misc;
using pellatrove.quorlin.animation;
using pellatrove.quorlin.images;
using pellatrove.ui.constructor.fonts;
using pellatrove.windows;
using quorlin.display;
using quorlin.text;

namespace pollywink.windows;

/// <summary>Only the winner stands on a column.</summary>
public class PollywinkBestResultDialog : BestResultDialog
{
    [Element("PopupCanvas.tfScore")] protected TextField _tfScoreLooser;
    [Element("PopupCanvas.tfNameLooser")] protected TextField _tfNameLooser;
    [Element("PopupCanvas.AvatarLooser.ContainerAvatar")] protected DisplayObjectContainer _containerAvatarLooser;

    static string font => BitmapFontsManager.getInstance()!.defaultFont;

    public override void initializeLooser()
    {
        _containerAvatarLooser.addChild(new AvatarLoader(_friendInfo.photo, 100, 100));
        _tfNameLooser.text = _friendInfo.firstName ?? "";
        _tfScoreLooser.text = _friendScore.ToString(CultureInfo.InvariantCulture);
    }

    public override void setAnimName(RigwellAnimationClip animation, string name) =>
        animation.getBoneSlot("TextName")?.addChild(new TextField(200, 36, name, font, 30, 0x684030) { autoScale = true });

    public override void setAnimScore(RigwellAnimationClip animation, int score) =>
        animation.getBoneSlot("TextScore")?.addChild(
            new TextField(236, 56, score.ToString(CultureInfo.InvariantCulture), font, 55, 0xFFF3CC)
            {
                autoScale = true,
                style = TextStyleHelper.createGlow(4, 2000, 0xAB6900),
            });
}
