using pellatrove.game.core.controllers.activation;

namespace pellatrove.game.core.controllers.conveyor.activation;

/// <summary>Lets belts move after a number of moves.</summary>
public class ConveyorPeriodicalActivationChecker() : PeriodicalActivationChecker<Conveyor>(
    LevelCounter.CONVEYOR_PERIOD, LevelCounter.CONVEYOR_MOVED, LevelCounter.CONVEYOR_MOVED);

/// <summary>Lets belts move once for each button or lever of their number that has gone off.</summary>
public class ConveyorTrigerActivationChecker : TrigerActivationChecker<Conveyor>;

/// <summary>Lets belts move when something explodes on them.</summary>
public class ConveyorActivityActivationChecker : ActivityActivationChecker<Conveyor>;
