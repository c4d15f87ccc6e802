using pellatrove.game;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.layers;
using quorlin.display;
using quorlin.textures;

namespace pellatrove.graphics.gfx;

/// <summary>Everything that the picture of a stone can be asked for. By itself it does nothing.</summary>
public class BaseStoneGfx : Sprite, IStoneGfx
{
    public BaseStoneGfx() => name = "StoneGfx";

    public virtual int level => 0;
    public virtual double explodeDuration => 0;

    /// <summary>Seconds that the stone's view waits on when the explosion has been seen.</summary>
    public virtual float destroyPause => 0;

    public virtual string defaultLayer => LayersSortOrder.LAYER_FIELD_STONE_MIDDLE;

    /// <summary>Whether the view stays on its layer, whatever <see cref="defaultLayer"/> becomes.</summary>
    public virtual bool isConstantLayer => true;

    /// <summary>Whether a change of the stone's level alone changes the picture.</summary>
    public virtual bool updateByLevel => false;

    /// <summary>Whether it takes the stone's level after a hit.</summary>
    public virtual bool needSetCurrentLevel => true;

    public virtual bool mirrored => false;

    public virtual void beginCreate() { }
    public virtual void setFriend(QuorlinTexture? friendTexture) { }
    public virtual void explode() { }
    public virtual void destroy() { }
    public virtual void setLevel(int level) { }
    public virtual void setEffect(string effectName) { }
    public virtual void stoneLevel(int level) { }
    public virtual void updateMirrored(bool value, bool immediately) { }
    public virtual bool hasExplodeAnimation() => false;
    public virtual void setDefaulLayer(string value) { }

    /// <returns>How long it lasts, in seconds; 0 or NaN when nothing is played.</returns>
    public virtual double playEffect() => double.NaN;

    /// <inheritdoc cref="playEffect"/>
    public virtual double playAnimation(PlayAnimationData data) => double.NaN;

    public virtual IStoneGfx? clone() => null;

    /// <param name="captured">A touch holds the stone.</param>
    public virtual void setCapture(bool captured) { }

    public virtual void updateGlow(int level) { }
    public virtual void onPlayHint() { }

    /// <param name="removed">The colours that are gone, by their place in the flower.</param>
    public virtual void setColors(FlowerColorsData? flowerColors, Dictionary<int, GameStone?>? removed) { }

    public virtual void setEscaped(Direction? dirrection) { }

    /// <summary>Shows or hides the stone itself, but not what lies over it.</summary>
    public virtual void setGfxVisible(bool visible) { }

    public virtual void playOnceAnimation() { }
    public virtual void setFlyEffects(List<FlyToPanelData>? flyEffects) { }

    /// <summary>Whether the level of what covers the stone changes the picture.</summary>
    public virtual bool updateByBlockersLevel() => false;

    public virtual void blockersRemoved() { }
}
