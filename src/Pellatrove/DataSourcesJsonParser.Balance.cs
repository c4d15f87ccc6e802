/*
 * Turns the balance part of a level's JSON into a BalanceDataSource with stones, runes, dropped
 * stones, eases and special arrows. DataSources.read calls parseBalanceData, which hands the
 * balance map to parseBalanceObj, and that calls one parser for each section present. StoneRules
 * reads the single rules and sorts each set once it is filled. A section that is absent or null
 * keeps the default of BalanceDataSource.
 */
using pellatrove.dataSourcesObjs;
using pellatrove.domain;
using pellatrove.game.stonesComponents;
using pellatrove.misc;

namespace pellatrove;

// The stones that a level brings.
public partial class DataSourcesJsonParser
{
    public const string DROP_STONES = "dropStones";
    public const string RUNES = "runes";
    public const string STONES = "stones";
    public const string STONES_ON_CAMERAS = "stonesOnCameras";
    public const string EASES = "eases";
    public const string ALLOW_SIMPLIFICATION = "allowSimplification";
    public const string SPECIAL_ARROWS = "specialArrows";

    const string EASE_UNIQUE = "easeUnique";
    const string MOVE_COUNT = "moveCount";

    public virtual BalanceDataSource parseBalanceData(ValueMap data) => parseBalanceObj(data.map(BALANCE));

    public virtual BalanceDataSource parseBalanceObj(ValueMap balance)
    {
        var read = new BalanceDataSource { allowSimplification = balance.flag(ALLOW_SIMPLIFICATION) };
        // Each special arrow has a balance of its own in the same form, so the method calls
        // itself. An arrow's balance may thus hold stones, runes and even further arrows.
        if (balance[SPECIAL_ARROWS] != null)
            foreach (var (arrow, _) in balance.map(SPECIAL_ARROWS))
                read.specialArrows[arrow] = parseBalanceObj(balance.map(SPECIAL_ARROWS).map(arrow));
        if (balance[STONES] != null) read.stones = parseStonesBalanceData(balance);
        if (balance[STONES_ON_CAMERAS] != null) read.stonesOnCameras = parseStonesOnCamerasBalanceData(balance);
        if (balance[RUNES] != null) read.runes = parseRunesBalanceData(balance);
        if (balance[DROP_STONES] != null) read.dropStones = parseDropStonesBalanceData(balance);
        if (balance[EASES] != null) read.eases = parseEasesBalanceData(balance);
        return read;
    }

    /// <summary>
    /// A camera entry has its own "stones" key, so it can be passed on as if it were a balance,
    /// with that key in either form.
    /// </summary>
    public virtual List<BalanceStonesOnCameraDataSource> parseStonesOnCamerasBalanceData(ValueMap balance) =>
        balance.maps(STONES_ON_CAMERAS).Select(camera => new BalanceStonesOnCameraDataSource
        {
            cameraPosX = camera.integer("x"),
            cameraPosY = camera.integer("y"),
            stones = parseStonesBalanceData(camera),
        }).ToList();

    /// <summary>The stones are a list of rules, or an object of settings with such a list.</summary>
    public virtual BalanceStonesDataSource parseStonesBalanceData(ValueMap balance)
    {
        var stones = new BalanceStonesDataSource();
        var rules = balance;
        // rules ends up as the map whose "stones" is the list. For {"stones": [..]} that is
        // balance itself. For {"stones": {"a": true, "stones": [..]}} it is the inner map, and the
        // setting "a" is stored as 1.
        if (balance[STONES] is not List<object?>)
        {
            rules = balance.map(STONES);
            foreach (var (name, value) in rules) set(stones, name, value);
        }
        stones.children = rules.anyMaps(STONES).Select(getParsedStoneObject).ToList();
        StoneRules.sort(stones);
        return stones;
    }

    public virtual BalanceRunesDataSource parseRunesBalanceData(ValueMap balance)
    {
        var source = balance.map(RUNES);
        var runes = new BalanceRunesDataSource
        {
            runeOnField = source.integer("runeOnField"),
            children = source.anyMaps(RUNES).Select(getParsedStoneObject).ToList(),
        };
        // Asked with ContainsKey, so a moveCount of 0 still reaches share. The children are filled
        // in before this, and sorting comes last.
        if (source.ContainsKey(MOVE_COUNT)) StoneRules.share(runes, ValueForm.leadingInteger(source[MOVE_COUNT]));
        StoneRules.sort(runes);
        return runes;
    }

    public virtual BalanceDropStonesDataSource parseDropStonesBalanceData(ValueMap balance) =>
        new() { children = balance.maps(DROP_STONES).Select(getParsedDropStones).ToList() };

    public virtual List<EaseData> parseEasesBalanceData(ValueMap balance)
    {
        var eases = balance.map(EASES);
        // Keys outside TYPES_EASE are dropped without a message.
        return eases.Keys.Where(EaseData.TYPES_EASE.Contains).Select(key => parseEase(key, eases.map(key))).ToList();
    }

    public virtual EaseData parseEase(string key, ValueMap ease) => new(key,
        ValueForm.leadingInteger(ease["r"]), ValueForm.leadingInteger(ease["c1"]), ValueForm.leadingInteger(ease["c2"]),
        ease.text("t1") ?? "", ease.text("t2") ?? "", ValueForm.leadingInteger(ease["sm"]));

    public virtual DropStonesDataSource getParsedDropStones(ValueMap data)
    {
        var drops = StoneRules.drops(data);
        StoneRules.sort(drops);
        return drops;
    }

    /// <summary>
    /// Stones, camera stones and runes all pass through here, so an override changes how each of
    /// them is read.
    /// </summary>
    public virtual ParsedStoneDataSource getParsedStoneObject(ValueMap sourceItem) => StoneRules.read(sourceItem);

    static void set(BalanceStonesDataSource stones, string name, object? value)
    {
        // The nested list and easeUnique are not stored as settings. Of the rest, true becomes 1
        // and false 0, and a value whose conversion gives NaN is stored as 0, so NaN never reaches
        // stones.set.
        if (name is STONES or EASE_UNIQUE) return;
        var number = value is bool flag ? flag ? 1 : 0 : ValueForm.toNumber(value);
        stones.set(name, double.IsNaN(number) ? 0 : number);
    }
}
