/*
 * Reads the balance of an XML level: which stones, runes and drops it brings and how they ease.
 * The entry point finds the balance element and whether the level is old, then a private method
 * calls one reader for each section that is present. Special arrows hold balances of their own, so
 * that method calls itself for them. Names of elements and attributes share one map, which is why
 * the readers sort them by name, and unknown names in stones, runes and drops end in an
 * InvalidDataException. StoneRules does the reading of single rules and the sorting.
 */
using System.IO;
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove;

// The stones that a level brings.
public partial class DataSourcesXMLParser
{
    public const string DROP_STONES = "dropStones";
    public const string RUNES = "runes";
    public const string STONES = "stones";
    public const string STONES_ON_CAMERAS = "stonesOnCameras";
    public const string EASES = "eases";
    public const string ALLOW_SIMPLIFICATION = "allowSimplification";
    public const string SPECIAL_ARROWS = "specialArrows";

    /// <summary>
    /// The age of the level shows only in its schema, which the balance element does not contain.
    /// It is therefore settled here and passed down to the drop lines, whose places depend on it.
    /// </summary>
    public virtual BalanceDataSource parseBalanceData(ValueMap data) => balance(data.neededChild("balance"), isOld(data));

    /// <summary>
    /// Each camera element is read as if it were a balance, so it needs a stones element of its
    /// own.
    /// </summary>
    public virtual List<BalanceStonesOnCameraDataSource> parseStonesOnCamerasBalanceData(ValueMap balance) =>
        balance.anyMaps(STONES_ON_CAMERAS).Select(camera => new BalanceStonesOnCameraDataSource
        {
            cameraPosX = camera.integer("cameraPosX"),
            cameraPosY = camera.integer("cameraPosY"),
            stones = parseStonesBalanceData(camera),
        }).ToList();

    /// <summary>Children are named after stone kinds, one for each rule; attributes are settings.</summary>
    public virtual BalanceStonesDataSource parseStonesBalanceData(ValueMap balance)
    {
        var stones = new BalanceStonesDataSource();
        var source = balance.neededChild(STONES);
        // A name that yields a stone kind other than EMPTY stands for rules, and all elements of
        // that name are added. Any other name must be a setting: true becomes 1, false 0, and the
        // rest is read as a number. When set returns false the name is unknown, and the level is
        // refused rather than read in part.
        foreach (var (name, value) in source)
            if (StoneType.getStoneType(name) != StoneType.EMPTY)
                stones.children.AddRange(source.maps(name).Select(rule => getParsedStoneObject(name, rule)));
            else if (!stones.set(name, value is bool flag ? flag ? 1 : 0 : ValueForm.toNumber(value)))
                throw unknown(STONES, name);
        StoneRules.sort(stones);
        return stones;
    }

    public virtual BalanceRunesDataSource parseRunesBalanceData(ValueMap balance)
    {
        var runes = new BalanceRunesDataSource();
        var source = balance.neededChild(RUNES);
        // Unlike stones, a rune kind gives one entry however often its element occurs. An empty
        // runeOnField is caught before the conversion and counts as 0. The name moveCount is only
        // let through here, since it is handled after the loop.
        foreach (var (name, value) in source)
            if (StoneType.getStoneType(name).rune)
                runes.children.Add(getParsedRuneObject(name, source.maps(name).ToList()));
            else if (name == "runeOnField")
                runes.runeOnField = value is "" ? 0 : ValueForm.toInt(ValueForm.toNumber(value));
            else if (name != "moveCount")
                throw unknown(RUNES, name);
        // This has to wait for the loop, because share works on the whole set of runes and an
        // attribute may come before the kinds. It also runs before the sorting.
        if (source.ContainsKey("moveCount")) StoneRules.share(runes, ValueForm.leadingInteger(source["moveCount"]));
        StoneRules.sort(runes);
        return runes;
    }

    public virtual BalanceDropStonesDataSource parseDropStonesBalanceData(ValueMap balance, bool oldFormat)
    {
        var source = balance.neededChild(DROP_STONES);
        // The check covers attributes too, as they are keys of the same map. The first name other
        // than "line" is the one reported.
        if (source.Keys.FirstOrDefault(name => name != "line") is { } other) throw unknown(DROP_STONES, other);
        return new BalanceDropStonesDataSource
        {
            children = source.anyMaps("line").Select(line => getParsedDropStones(line, oldFormat)).ToList(),
        };
    }

    public virtual List<EaseData> parseEasesBalanceData(ValueMap balance)
    {
        var eases = balance.neededChild(EASES);
        // Names that are not among the known ease types are skipped in silence, whereas stones,
        // runes and drops refuse unknown names.
        return eases.Keys.Where(EaseData.TYPES_EASE.Contains).Select(key => parseEase(key, eases.neededChild(key))).ToList();
    }

    /// <summary>
    /// Missing texts become empty ones, so the ease never receives null for them.
    /// </summary>
    public virtual EaseData parseEase(string key, ValueMap ease) => new(key,
        ease.integer("r"), ease.integer("c1"), ease.integer("c2"),
        ease.text("t1") ?? "", ease.text("t2") ?? "", ValueForm.leadingInteger(ease["sm"]));

    /// <summary>A line lists the names of stones, or has a child for each stone.</summary>
    public virtual DropStonesDataSource getParsedDropStones(ValueMap data, bool oldFormat)
    {
        // A list such as "a,b,c" gives three items with the orders 0, 1 and 2. Names are not
        // trimmed, so a blank after a comma would become part of the name. In an old level the
        // line's place is counted from 1, hence the 1 that is passed on.
        var drops = data.text("list") is { } list ? listed(data, list.Split(','), oldFormat ? 1 : 0) : StoneRules.drops(data);
        StoneRules.sort(drops);
        return drops;
    }

    /// <param name="param">The name of the stone kind.</param>
    public virtual ParsedStoneDataSource getParsedStoneObject(string param, ValueMap sourceItem) => sourceItem.ContainsKey("type")
        ? throw unknown(param, "type")
        : StoneRules.read(sourceItem, StoneType.getStoneType(param));

    /// <summary>
    /// Takes the first element only; the list must not be empty.
    /// </summary>
    public virtual ParsedStoneDataSource getParsedRuneObject(string name, List<ValueMap> sourceItems) =>
        getParsedStoneObject(name, sourceItems[0]);

    /// <summary>
    /// A section that is missing is not assigned at all, so it keeps what a new BalanceDataSource
    /// starts with. That is why each one is tested before it is read.
    /// </summary>
    BalanceDataSource balance(ValueMap source, bool oldFormat)
    {
        var read = new BalanceDataSource();
        if (source.child(ALLOW_SIMPLIFICATION) != null) read.allowSimplification = flag(source, ALLOW_SIMPLIFICATION);
        // Each child is a complete balance under the arrow's name. It is read with oldFormat
        // false, so drop places in it count from 0 even when the level itself is old.
        if (source.child(SPECIAL_ARROWS) is { } arrows)
            foreach (var arrow in arrows.Keys) read.specialArrows[arrow] = balance(arrows.neededChild(arrow), oldFormat: false);
        if (source.child(STONES) != null) read.stones = parseStonesBalanceData(source);
        if (source.child(STONES_ON_CAMERAS) != null) read.stonesOnCameras = parseStonesOnCamerasBalanceData(source);
        if (source.child(RUNES) != null) read.runes = parseRunesBalanceData(source);
        if (source.child(DROP_STONES) != null) read.dropStones = parseDropStonesBalanceData(source, oldFormat);
        if (source.child(EASES) != null) read.eases = parseEasesBalanceData(source);
        return read;
    }

    /// <summary>
    /// Subtracts the number of the first column and row: posX 9 becomes 8 when first is 1 and stays
    /// 9 when it is 0.
    /// </summary>
    static DropStonesDataSource listed(ValueMap line, string[] kinds, int first) =>
        new(place(line["posX"], first), place(line["posY"], first))
        {
            list = kinds.Select((kind, order) => new DropStoneItem(kind, order)).ToList(),
        };

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write throw themselves,
    /// also inside a conditional expression.
    /// </summary>
    static InvalidDataException unknown(string element, string name) => new($"<{element}> has no \"{name}\"");
}
