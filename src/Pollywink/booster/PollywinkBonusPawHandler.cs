using injection;
using pellatrove.booster;
using pellatrove.game;
using pellatrove.game.selector;
using pellatrove.sound;

namespace pollywink.booster;

/// <summary>Scratches up to ten stones, those that hinder the player most first.</summary>
public class PollywinkBonusPawHandler : BonusHandler
{
    public const int MAX_SELECT_COUNT = 10;

    const double SOUND_CHANCE = 0.6;
    const float NEXT_SOUND = 0.17f;

    static readonly string[] SOUNDS = [Sounds.CLAWS_01, Sounds.CLAWS_02, Sounds.CLAWS_03, Sounds.CLAWS_04];

    static readonly List<IStoneSelector> PRIORITY =
    [
        StoneSelector.DOUBLE_PLATE, StoneSelector.PLATE, StoneSelector.OTHER_BLOCKERS, StoneSelector.NET, StoneSelector.AMBER,
        StoneSelector.CHEST, StoneSelector.INKWELL, StoneSelector.SAND, StoneSelector.WATER, StoneSelector.DESTRUCTABLE_PUDDLE,
        StoneSelector.GLASS, StoneSelector.INK_ELEMENT_STONES, StoneSelector.DESTRUCTABLE_INK, StoneSelector.TRIPLE_ICE, StoneSelector.DOUBLE_ICE,
        StoneSelector.SINGLE_ICE, StoneSelector.FISH, StoneSelector.MARK, StoneSelector.MILK, StoneSelector.FLOWER_STONES,
        StoneSelector.BONUS, StoneSelector.MOVABLE_NO_RUNES,
    ];

    [Injected] protected FieldTable _table;

    /// <summary>The last one is played first.</summary>
    protected readonly Stack<string> queueSounds = [];

    /// <summary>The paw finds its stones itself. Without any it stays the player's.</summary>
    public override bool prepare(BoosterController controller)
    {
        _controller = controller;
        if (!PRIORITY.Exists(hasTarget)) return false;

        controller.useApply();
        return true;
    }

    public override void handle()
    {
        queueSounds.Clear();
        var targets = _table.prioritySelector(PRIORITY, StoneSelector.NO_RUNES, MAX_SELECT_COUNT);
        foreach (var _ in targets)
            if (Random.Shared.NextDouble() < SOUND_CHANCE)
                queueSounds.Push(SOUNDS[(int)Math.Round(Random.Shared.NextDouble() * (SOUNDS.Length - 1))]);
        _controller?.useEnd(activateInteraction: targets.Count == 0);
        if (targets.Count == 0) return;

        _fieldWrapper.field.startMove();
        var centre = new GameStone(StoneType.PLATE, targets[0].posX, targets[0].posY);
        explode(targets, new Combination(centre, horizontal: targets, effect: ExplosionEffect.PAW, fromBooster: true));
        playSoundCallback();
    }

    public virtual void playSoundCallback()
    {
        if (!queueSounds.TryPop(out var sound)) return;

        _soundManager.playSound(sound);
        if (queueSounds.Count > 0) Delayed.call0(NEXT_SOUND, playSoundCallback);
    }

    bool hasTarget(IStoneSelector selector) =>
        _table.selectStones(selector, SelectType.ACTIVE_FIELD).Exists(StoneSelector.NO_RUNES.checkStone);
}
