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
public class EffectTeleportInBack() : EffectTeleportBase("teleportDownBack");

/// <summary>The entrance, over the stones.</summary>
public class EffectTeleportInFront() : EffectTeleportBase("teleportDownFront");

/// <summary>The exit, under the stones.</summary>
public class EffectTeleportOutBack() : EffectTeleportBase("teleportUpBack");

/// <summary>The exit, over the stones.</summary>
public class EffectTeleportOutFront() : EffectTeleportBase("teleportUpFront");
