using System.Globalization;
using pellatrove.game;
using quorlin.display;
using rigwell.core;

namespace pellatrove.graphics.cell;

/// <summary>What is seen of one place of the board besides its ground: its paint, its mirror and small marks.</summary>
public class Cell(int posX, int posY) : Sprite
{
    public const string MIRROR_CELL = "mirrorCell";
    const string RUNE_ESCAPE = "runeEscape";

    /// <summary>Which frame the cell asks for.</summary>
    public int borderType;

    /// <summary>The place belongs to a platform, which draws its own ground.</summary>
    public bool platform;

    /// <summary>The name of the paint shown, if any.</summary>
    public string? cellColor;

    protected int _posX = posX;
    protected int _posY = posY;
    protected EffectAnimation? _color;
    protected EffectAnimation? _mirror;

    public int getPosX() => _posX;
    public int getPosY() => _posY;
    public virtual void setPosX(int value) => _posX = value;
    public virtual void setPosY(int value) => _posY = value;

    // Paint

    public virtual void setCellColor(string? name)
    {
        cellColor = name;
        setVisibleColor(name);
    }

    public virtual void setVisibleColor(string? id)
    {
        if (_color != null && _color.id != id)
        {
            _color.clean();
            _color = null;
        }
        if (id != null) _color ??= takeStill(id);
    }

    /// <summary>Gives the seconds that it lasts; 0 when there is no paint.</summary>
    public virtual float playColor() => play(_color);

    // Mirror

    public virtual EffectAnimation? getMirror() => _mirror;

    public virtual void setMirrorVisible(bool value)
    {
        if (value) showMirror();
        else hideMirror();
    }

    public virtual void showMirror() => _mirror ??= takeStill(MIRROR_CELL);

    public virtual void hideMirror()
    {
        _mirror?.clean();
        _mirror = null;
    }

    /// <summary>Gives the seconds that it lasts; 0 when there is no mirror.</summary>
    public virtual float playMirror() => play(_mirror);

    /// <summary>Shows a mirror that moves in step with another one.</summary>
    public virtual void copyMirror(EffectAnimation? source)
    {
        if (source == null) return;

        showMirror();
        playMirror();
        if (stateOf(_mirror!) is { } own && stateOf(source) is { } other) own.setCurrentTime(other.currentTime);
    }

    // Marks

    public virtual void setRuneEscapeVisible(bool value, Direction? direction) => setVisibleItem(RUNE_ESCAPE, value, direction);

    public virtual void setClinchVisible(int id, bool value) =>
        setVisibleItem(StoneAssets.CLINCH_NAME + id.ToString(CultureInfo.InvariantCulture), value, null);

    /// <summary>Shows or hides a picture of the board's atlas.</summary>
    /// <param name="direction">Turns it; without one it stays as it is.</param>
    public virtual void setVisibleItem(string id, bool value, Direction? direction)
    {
        var item = getChildByName(id);
        if (!value)
        {
            removeChild(item, dispose: true);
            return;
        }
        if (item == null)
        {
            item = StoneAssets.getInstance()!.getImageFromAtlas(id);
            item.name = id;
            addChild(item);
        }
        if (direction != null) item.rotation = (float)direction.rads;
    }

    public override void dispose()
    {
        setVisibleColor(null);
        hideMirror();
        base.dispose();
    }

    EffectAnimation takeStill(string id)
    {
        var animation = EffectsPool.getFromPool(id, loop: true);
        animation.stop();
        addChild(animation);
        return animation;
    }

    static float play(EffectAnimation? animation)
    {
        if (animation == null) return 0;

        animation.play();
        return animation.totalTime;
    }

    static IAnimationState? stateOf(EffectAnimation animation) => animation.armature.animation.lastAnimationState;
}
