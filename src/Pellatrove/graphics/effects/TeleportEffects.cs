using quorlin.display;

namespace pellatrove.graphics.effects;

/// <summary>One half of an end of a teleport, in endless motion.</summary>
public abstract class EffectTeleportBase : Sprite
{
    protected EffectTeleportBase(string id)
    {
        touchable = false;
        addChild(EffectsPool.getFromPool(id, loop: true));
    }
}

/// <summary>The entrance, under the stones.</summary>
public class EffectTeleportInBack() : EffectTeleportBase(StoneAssets.TELEPORT_IN_BACK);

/// <summary>The entrance, over the stones.</summary>
public class EffectTeleportInFront() : EffectTeleportBase(StoneAssets.TELEPORT_IN_FRONT);

/// <summary>The exit, under the stones.</summary>
public class EffectTeleportOutBack() : EffectTeleportBase(StoneAssets.TELEPORT_OUT_BACK);

/// <summary>The exit, over the stones.</summary>
public class EffectTeleportOutFront() : EffectTeleportBase(StoneAssets.TELEPORT_OUT_FRONT);
