using pellatrove.dataSourcesObjs;
using pellatrove.game;
using pellatrove.graphics;
using pellatrove.tutorial;

namespace pellatrove.configurations;

/// <summary>What a variant of the game sets for the rules of all its levels.</summary>
public interface IGameConstants
{
    /// <summary>The types of the goals to which cleared layers fly, by the counters of these layers.</summary>
    Dictionary<string, string> concreteEffectToRequirementType { get; }

    /// <summary>The boosters of levels that name none of their own; none when there are no such boosters.</summary>
    StartBoosterDataSource? startBoosters => null;

    /// <summary>The game is being tried out: opponents may hurry.</summary>
    bool testGame => false;

    /// <summary>Shows how a stone travels along its road: <see cref="MotionMove"/>, or one that comes from it.</summary>
    Type moveClass => typeof(MotionMove);

    /// <summary>The most that a small board is enlarged.</summary>
    double fieldMaxScale => 1;

    /// <summary>Levels may be opened by the hand that brings their barriers.</summary>
    bool isEvilHandAllowed => true;

    /// <summary>What the hand does that shows a booster in a lesson.</summary>
    string boosterSelectUtillTap => HelpersHand.TAP;

    /// <summary>The effects and the kinds through which the developers' tools lead a stone, in this order.</summary>
    List<StoneEffect> consoleEffects => [];
    List<StoneType> consoleTypes => [];
}
