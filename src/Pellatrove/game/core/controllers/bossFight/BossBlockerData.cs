using pellatrove.game.selector;

namespace pellatrove.game.core.controllers.bossFight;

/// <summary>What a boss can throw: one line of <see cref="BossFightSpawnBlockers.BLOCKERS"/>.</summary>
/// <param name="label">For people only.</param>
/// <param name="id">By it, level files name the line.</param>
/// <param name="params">None for nothing.</param>
/// <param name="typeFill">What the goals call it.</param>
/// <param name="selectors">Which stones it hits; each is asked only when those before it find none.</param>
public record BossBlockerData(
    string label, int id, BossBlockerDataParams? @params, string typeFill, params IStoneSelector[] selectors);

/// <summary>What a stone and its cell become. What is not said stays as it is.</summary>
public record BossBlockerDataParams(StoneType? stoneType = null)
{
    public StoneEffect? effect { get; init; }
    public int? level { get; init; }
    public int? netLevel { get; init; }
    public int? amberLevel { get; init; }
    public int? sandLevel { get; init; }
    public int? inkLevel { get; init; }
    public int? inkElementLevel { get; init; }

    /// <summary>Ice is never taken away by this.</summary>
    public int? setIceLevel { get; init; }

    public bool? mark { get; init; }

    /// <summary>A stone of a special kind becomes a red one first.</summary>
    public bool regularOnly { get; init; }
}
