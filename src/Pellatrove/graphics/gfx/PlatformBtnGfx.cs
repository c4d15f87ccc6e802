using pellatrove.game;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.layers.motion;
using pellatrove.graphics.pools;
using pellatrove.misc;
using quorlin.text;
using rigwell.events;

namespace pellatrove.graphics.gfx;

/// <summary>The button that sets a platform going: shows which stones it waits for, and how many.</summary>
public class PlatformBtnGfx : ArmatureGfx
{
    public const string ASSET = "platform_btn";
    public const string IDLE = "platformBtn_";
    public const string EXPLODE = "platformBtn_explode_";
    public const string DESTROY = "platformBtn_destroy_";

    const string NUMBER = "1";
    const int NUMBER_SIZE = 24;
    const uint NUMBER_COLOR = 0x591B0B;

    protected PlatformTriggerData? _data;
    protected int _level = -1;
    protected string _defaultLayer = "";
    protected readonly TextField _textFied = MotionPortalInView.create(NUMBER_SIZE, NUMBER_COLOR);

    public virtual PlatformTriggerData? platformTrigger { set => _data = value; }

    public override int level => _level;
    public override bool updateByLevel => true;
    public override string defaultLayer => _defaultLayer;
    public override bool isConstantLayer => false;
    public override bool hasExplodeAnimation() => true;

    public override void setDefaulLayer(string value) => _defaultLayer = value;

    public virtual string getType() => nameOf(_data?.activeType?.stoneType);

    protected static string nameOf(StoneType? kind) => (kind ?? StoneType.RANDOM).name;

    public override void setLevel(int level)
    {
        if (level == _level) return;
        _level = level;
        _textFied.text = FormattableString.Invariant($"{level}");
    }

    public virtual void setPlatformGfx() => setGfx(ASSET, true, IDLE + getType());

    public override void beginCreate()
    {
        setPlatformGfx();
        base.beginCreate();
    }

    public override void updateArmatureObj(string id, bool play, string? animationName)
    {
        base.updateArmatureObj(id, play, animationName);
        Utils.replaceFastSlotDisplayObject(_armatureObj!.armature, NUMBER, _textFied);
    }

    /// <summary>The number belongs to this picture, not to the armature.</summary>
    public override void destroyArmature(ArmaturePoolObject? armatureObj)
    {
        Utils.replaceFastSlotDisplayObject(armatureObj?.armature, NUMBER, null);
        _textFied.removeFromParent();
        base.destroyArmature(armatureObj);
    }

    public override void explode()
    {
        if (_data is { destroyed: true }) start(DESTROY + getType());
        else play(EXPLODE + getType(), explodeComplete);
    }

    protected void play(string animation, Action onComplete)
    {
        if (_armatureObj == null) return;
        E.once(_armatureObj.armature, AnimationEvent.COMPLETE, onComplete);
        start(animation);
    }

    public virtual void explodeComplete() => start(IDLE + getType());

    public override IStoneGfx? clone() => cloneInto(new PlatformBtnGfx());

    protected IStoneGfx cloneInto(PlatformBtnGfx copy)
    {
        copy.platformTrigger = _data;
        copy.setDefaulLayer(_defaultLayer);
        return base.cloneInto(copy);
    }
}
