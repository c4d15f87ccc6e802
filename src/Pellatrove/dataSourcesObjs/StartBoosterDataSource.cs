using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove.dataSourcesObjs;

/// <summary>The boosters that a level offers before it starts.</summary>
public class StartBoosterDataSource(ValueMap? data = null) : LevelRecord(data)
{
    public const string FIRST_MOVE = "firstMove";
    public const string START_BOOSTERS = "startBoosters";

    /// <summary>By their names.</summary>
    public Dictionary<string, StartBoosterData> startBoosters = [];

    /// <summary>The boosters wait until so many moves have been made.</summary>
    public int firstMove;

    /// <summary>At least one booster can be taken.</summary>
    public bool availableOnLevel;

    public override void parse(ValueMap data)
    {
        firstMove = ValueForm.toInt(data[FIRST_MOVE]);
        foreach (var booster in data.anyMaps(START_BOOSTERS)) addData(new StartBoosterData(booster));
    }

    public virtual bool isAvailable(string boosterName) => getData(boosterName)?.available == true;

    public virtual StartBoosterData? getData(string boosterName) => startBoosters.GetValueOrDefault(boosterName);

    /// <summary>Takes the place of an earlier booster of the same name.</summary>
    public virtual void addData(StartBoosterData boosterData)
    {
        startBoosters[boosterData.type ?? ""] = boosterData;
        availableOnLevel |= boosterData.available;
    }

    public virtual bool isAvailableOnLevel() => availableOnLevel;
}
