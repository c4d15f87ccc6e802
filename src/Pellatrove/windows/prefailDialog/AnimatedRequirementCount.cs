using corvant;
using corvant.data;
using pellatrove.windows.dialogItems;

namespace pellatrove.windows.prefailDialog;

/// <summary>A missing goal whose icon beats.</summary>
public class AnimatedRequirementCount : RequirementCount
{
    /// <summary>How much larger and smaller the icon gets, and the seconds that each takes.</summary>
    const float BEAT = 0.1f, BEAT_TIME = 0.7f;

    protected TweenLite? _itemTween;
    protected float _iconStartScaleX, _iconStartScaleY;

    public override string getTemplateName() => "TargetItem.json";

    /// <param name="type">Goals are always counted in plain numbers.</param>
    public override void setContent(int count, string iconName, string? type = null)
    {
        base.setContent(count, iconName, DEFAULT);
        startBeating();
    }

    public virtual void playAnimation() => scaleIcon(BEAT, scaleDownAnimation);

    public virtual void scaleDownAnimation() => scaleIcon(-BEAT, playAnimation);

    public override void dispose()
    {
        _itemTween?.kill();
        _itemTween = null;
        base.dispose();
    }

    protected void startBeating()
    {
        _itemTween?.kill();
        (_iconStartScaleX, _iconStartScaleY) = (_icon!.scaleX, _icon.scaleY);
        playAnimation();
    }

    void scaleIcon(float by, Action next) => _itemTween = TweenLite.to(_icon!, BEAT_TIME, new TweenLiteVars()
        .prop("scaleX", _iconStartScaleX + by).prop("scaleY", _iconStartScaleY + by).onComplete(next));
}
