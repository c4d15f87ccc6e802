using System.IO;
using dorrel.console;
using pellatrove.game;
using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove.dataSourcesObjs;

/// <summary>What both forms of level files say about stones in the same way.</summary>
static class StoneRules
{
    const string MARK = "mark";

    /// <summary>Without a period, runes come back when their number on the board allows it.</summary>
    const int NEVER = 9999;

    /// <param name="kind">None when the rule itself names its kind.</param>
    public static ParsedStoneDataSource read(ValueMap source, StoneType? kind = null)
    {
        var rule = new ParsedStoneDataSource { type = kind };
        foreach (var (name, value) in source)
            switch (name)
            {
                case "type" when kind == null: setType(rule, TextForm.of(value)); break;
                case "effect": rule.effect = effect(TextForm.of(value)); break;
                case "rndColors": rule.rndColors = TextForm.of(value); break;
                case "minMaxOnCameras": rule.minMaxOnCameras = source.maps(name).Select(limits).ToList(); break;
                default: set(rule, name, value); break;
            }

        if (rule.type == null) throw new InvalidDataException("a stone rule without a \"type\"");
        if (source["onStart"] is not bool) rule.onStart = rule.type.regular;
        return rule;
    }

    /// <summary>Reads the listed stones of one cell: besides its place, each key is the name of a stone kind.</summary>
    public static DropStonesDataSource drops(ValueMap source)
    {
        var drops = new DropStonesDataSource(RecordValues.truncated(source["posX"]), RecordValues.truncated(source["posY"]));
        foreach (var kind in source.Keys.Where(key => key is not ("posX" or "posY")))
            drops.list.AddRange(source.maps(kind).Reverse().Select(item =>
                new DropStoneItem(kind, RecordValues.truncated(item["order"])) { effect = item.text("effect") }));
        return drops;
    }

    /// <summary>Brings the rules into the order in which the board draws them.</summary>
    public static void sort(BalanceStonesDataSource stones) => ArrayUtils.sortFunc(stones.children, (a, b) =>
        a.percent != b.percent ? b.percent.CompareTo(a.percent)
        : a.type != b.type ? byName(a.type!.name, b.type!.name)
        : a.effect == b.effect ? 0
        : a.effect == null ? 1
        : b.effect == null ? -1
        : byName(a.effect.name, b.effect.name));

    /// <summary>Brings the rules into the order in which the board draws them.</summary>
    public static void sort(BalanceRunesDataSource runes) => ArrayUtils.sortFunc(runes.children, (a, b) =>
        a.percent != b.percent ? b.percent.CompareTo(a.percent)
        : a.type != b.type ? byName(a.type!.name, b.type!.name)
        : 0);

    public static void sort(DropStonesDataSource drops) => ArrayUtils.sortFunc(drops.list, (a, b) =>
        a.order != b.order ? a.order.CompareTo(b.order)
        : a.type != b.type ? byName(a.type, b.type)
        : a.effect == b.effect ? 0
        : a.effect == null ? -1
        : b.effect == null ? 1
        : byName(a.effect, b.effect));

    /// <summary>Divides the runes that may be on the board among the rules by their counts; each gets at least one.</summary>
    public static void share(BalanceRunesDataSource runes, int moveCount)
    {
        var total = runes.children.Sum(rule => rule.count);
        var left = runes.runeOnField;
        foreach (var rule in runes.children)
        {
            var share = total == 0 ? 0 : (int)Math.Floor((double)runes.runeOnField * rule.count / total + 0.5);
            var taken = Math.Min(left, share);
            rule.isPeriod = true;
            rule.period = moveCount == 0 ? NEVER : moveCount;
            rule.onField = Math.Max(1, taken);
            left -= taken;
        }
    }

    static int byName(string a, string b) => TextForm.compare(a, b) <= 0 ? -1 : 1;

    static void setType(ParsedStoneDataSource rule, string name)
    {
        rule.type = StoneType.getStoneType(name);
        if (!StoneType.all.ContainsKey(name)) rule.unknownType = name;
    }

    static StoneEffect effect(string name) =>
        StoneEffect.getEffect(name) is var effect && effect == StoneEffect.NONE && name == MARK ? new StoneEffect(MARK) : effect;

    static void set(ParsedStoneDataSource rule, string name, object? value)
    {
        var number = value is bool flag ? flag ? 1 : 0 : ValueForm.toNumber(value);
        if (!rule.set(name, double.IsNaN(number) ? 0 : number)) Cc.log("ERROR: Data not have Field -> " + name);
    }

    static ParsedMinMaxOnCameraDataSource limits(ValueMap data) => new()
    {
        minimum = ValueForm.toInt(data["minimum"]),
        onField = ValueForm.toInt(data["onField"]),
        cameraPosX = ValueForm.toInt(data["cameraPosX"]),
        cameraPosY = ValueForm.toInt(data["cameraPosY"]),
    };
}
