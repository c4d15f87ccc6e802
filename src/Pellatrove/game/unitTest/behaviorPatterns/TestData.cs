using System.Globalization;
using System.Reflection;
using pellatrove.misc;

namespace pellatrove.game.unitTest.behaviorPatterns;

/// <summary>By what the opponent chooses its moves, and what automatic play found out about the level.</summary>
public class TestData
{
    // The weights of the behaviours by their types, 1 for the usual one

    public double type1 = 1;
    public double type2 = 1;
    public double type3 = 1;
    public double type4 = 1;
    public double type5 = 1;
    public double type6 = 1;
    public double type7 = 1;
    public double type8 = 1;
    public double type9 = 1;
    public double type10 = 1;
    public double type11 = 1;
    public double type12 = 1;
    public double type13 = 1;
    public double type14 = 1;
    public double type15 = 1;
    public double type16 = 1;
    public double type17 = 1;

    /// <summary>The first behaviour that knows a move decides; otherwise they are drawn by their weights.</summary>
    public bool ckQueue;

    /// <summary>A behaviour gives its best move; otherwise they are drawn, too.</summary>
    public bool ckPriority;

    // Results of automatic play, which the game carries along and doesn't read

    public int winPercent;
    public int winCount;
    public int losePercent;
    public int loseCount;
    public int fuuuCount;
    public int avgCombinations;
    public int avgMoves;
    public int movesLeftRange3;
    public int movesLeftRange7;
    public int scoreLessBronzePercent;
    public int avgScore;
    public double avgComplete;
    public double type1Result;
    public double type2Result;
    public double type3Result;
    public double type4Result;
    public double type5Result;
    public double type6Result;
    public double type7Result;
    public double type8Result;
    public double type9Result;
    public double type10Result;
    public double type11Result;
    public double type12Result;
    public double type13Result;
    public double type14Result;
    public double type15Result;
    public double type16Result;
    public double type17Result;
    public int count;
    public bool ckUsers;
    public double variability;
    public List<object?>? userSessions;

    /// <summary>Takes over the values of a record, all of whose keys must be known.</summary>
    public virtual void apply(ValueMap data)
    {
        foreach (var (key, value) in data)
        {
            var field = typeof(TestData).GetField(key, BindingFlags.Public | BindingFlags.Instance)
                ?? throw new FormatException($"Error parse unit data key:{key}");
            if (value != null) field.SetValue(this, convert(value, field.FieldType));
        }
    }

    /// <param name="type">One of the types of <see cref="domain.BehaviorData"/>.</param>
    public virtual double weightOf(int type) => (double)typeof(TestData).GetField($"type{type}")!.GetValue(this)!;

    static object convert(object value, Type type) =>
        type == typeof(int) ? ValueForm.toInt(value)
        : type == typeof(double) ? Convert.ToDouble(value, CultureInfo.InvariantCulture)
        : value;
}
