using corvant;
using corvant.data;
using corvant.easing;
using pellatrove.ui;
using quorlin.display;
using quorlin.textures;
using vantex.geom;

namespace pellatrove.graphics;

/// <summary>Lies behind a praise or an announcement over the board.</summary>
public class PraiseRibbon : Sprite
{
    /// <summary>In seconds.</summary>
    const float OPENING = 0.2f;

    /// <summary>How far it reaches beyond its text, and where the text's line is in its picture.</summary>
    const float ENDS = 90, MIDDLE = 28;

    /// <summary>Opens sideways, from the text's ends on.</summary>
    readonly Sprite _band = new();

    /// <param name="textWidth">Of what it holds.</param>
    /// <param name="size">Of its picture; 1 as in dialogs.</param>
    public PraiseRibbon(float textWidth, float size)
    {
        var width = textWidth / size + ENDS;
        var picture = new Scale9Textures(AtlasManager.uiAtlases.getTexture("panel/ribbon")!, new Rectangle(90, 20, 40, 20));
        _band.addChild(new Scale9Image(picture) { width = width, x = -width / 2, y = -MIDDLE });
        (_band.scaleX, _band.scaleY) = (textWidth / width, size);
        addChild(_band);
        TweenLite.to(_band, OPENING, new TweenLiteVars().prop("scaleX", size).ease(Back.easeOut));
    }

    public override void dispose()
    {
        TweenLite.killTweensOf(this);
        TweenLite.killTweensOf(_band);
        base.dispose();
    }
}
