using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.requirements;
using pellatrove.graphics;
using pellatrove.graphics.effects;
using pellatrove.graphics.layers;
using pellatrove.ui.accrualsEffect;
using quorlin.display;
using vantex.geom;

namespace pollywink.graphics.layers;

/// <summary>Adds the effects of this game's bonuses, and lets what goals want fly to their counters.</summary>
public class PollywinkEffectsLayer : EffectsLayer
{
    /// <summary>How large a goal's icon is beside what lies on the board.</summary>
    const float ICON_SIZE = 0.75f;

    /// <summary>How large a blossom is in its pot, from which it flies.</summary>
    const float BLOSSOM_SIZE = 0.7f;

    public override void buildEffects()
    {
        base.buildEffects();
        addEffect(ExplosionEffect.SQUARE, new EffectSquare());
        addEffect(ExplosionEffect.SUPER, new EffectSuper());
        addEffect(ExplosionEffect.SUPER_SUPER, new EffectSuperSuper());
        addEffect(ExplosionEffect.SUPER_LINE, new EffectSuperLine());
        addEffect(ExplosionEffect.SUPER_DIAGONAL, new EffectSuperDiagonal());
        addEffect(ExplosionEffect.SUPER_SQUARE, new EffectSuperSquare());
        addEffect(ExplosionEffect.SUPER_BOMB, new EffectSuperBomb());
        addEffect(ExplosionEffect.CLIMB_FLY, new EffectClimbFlyExplosion());
        addEffect(ExplosionEffect.BOSS_AI_BONUS, new PollywinkEffectBossAIBonus());
        addEffect(ExplosionEffect.ENERGY_CHILD, new EffectEnergyChildExplosion());
        addEffect(ConcreteEffect.WAND, new EffectWand());
    }

    public override void showEffectToPanel(FlyToPanelData data)
    {
        var goal = data.requirement!;
        if (_isOver || getPointForRequirement(goal) is not { } target) return;

        var screen = Repository.getInstance();
        var middle = new Point(screen.stageWidth / 2f, screen.stageHeight / 2f);
        var direction = Direction.getDirectionByAngle(middle, target);
        var fly = isTopMotion(goal, direction)
            ? AccrualsEffect.getEffect(AccrualsEffect.MOTION_EFFECT_TOP)
            : getFlyForRequirements(data, direction);
        var size = fly.scaleX;
        if (goal.getType() == RequirementTypes.FLOWER) fly.scaleX = fly.scaleY = BLOSSOM_SIZE;
        startFlight(goal);
        createStarTween(getPointForRequirements(data), target, 1, () => onEffectToPanelComplete(goal), effect: fly,
            scale: ICON_SIZE * (float)getScaleForRequirements(goal) * size);
    }

    public virtual void onEffectToPanelComplete(LevelRequirement goal) => endFlight(goal);

    /// <summary>Whether a travelling stone flies to a panel that lies beyond its own.</summary>
    public virtual bool isTopMotion(LevelRequirement goal, Direction? direction) =>
        goal.getStone() == StoneType.MOTION.name && Repository.getInstance().isMobile
        && (direction == Direction.TOP || direction == Direction.RIGHT);

    public override Point getCeterPoint(DisplayObject effect, Point startPoint, Point targetPoint)
    {
        switch (effect.name)
        {
            case AccrualsEffect.MOTION_EFFECT:
                var angle = MathF.Atan2(startPoint.x - targetPoint.x, startPoint.y - targetPoint.y) + MathF.PI / 3;
                var half = Point.distance(startPoint, targetPoint) / 2;
                return new Point(startPoint.x - half, startPoint.y + half * MathF.Tan(angle));
            case AccrualsEffect.MOTION_EFFECT_TOP:
                return new Point(lerp(targetPoint.x, startPoint.x), lerp(targetPoint.y, startPoint.y));
            default:
                return base.getCeterPoint(effect, startPoint, targetPoint);
        }

        static float lerp(float from, float to) => from + (to - from) * 0.99f;
    }
}
