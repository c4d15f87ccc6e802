/*
 * Checks how the data records of stones and cells are read from JSON, above all what they take for
 * keys that are missing. Each test turns a JSON text into a ValueMap through map, passes it to the
 * constructor of a record and compares the resulting fields; the motion record is also written
 * back. A few tests go on to check the small decisions these records make, such as which swaps are
 * blocked.
 */
using pellatrove.misc;
using Xunit;

namespace pellatrove.game.stonesComponents;

public class RecordTests
{
    /// <summary>
    /// A missing speedTime becomes 65 and a missing period [1]. A single number becomes a list of
    /// one, except that a backwardPeriod of 0 gives an empty list; a 0 inside a list is kept.
    /// </summary>
    [Theory]
    [InlineData("""{"id":2}""", "0 0 0 65 [1] []")]
    [InlineData("""{"id":2,"typeActivation":1,"typeMove":2,"speed":3,"speedTime":4,"period":3,"backwardPeriod":4}""", "1 2 3 4 [3] [4]")]
    [InlineData("""{"period":[1,2],"backwardPeriod":0}""", "0 0 0 65 [1,2] []")]
    [InlineData("""{"backwardPeriod":[0,5]}""", "0 0 0 65 [1] [0,5]")]
    public void Platform_keeps_the_defaults_of_some_keys_only(string json, string expected)
    {
        var platform = new PlatformData(map(json));
        Assert.Equal(expected, $"{platform.typeActivation} {platform.typeMove} {platform.speed} {platform.speedTime} "
            + $"[{string.Join(',', platform.period)}] [{string.Join(',', platform.backwardPeriod)}]");
    }

    [Fact]
    public void Platform_leaves_clones_unless_everything_travels()
    {
        var all = """{"moveDrop":true,"moveClimbSpawn":true,"moveGhostSpawn":true,"moveRuneOut":true,"moveClimbEnd":true,"moveTeleport":true}""";
        Assert.False(new PlatformData(map(all)).needSaveClones());
        // Five of the six flags are not enough, and moveClinch does not stand in for the missing
        // one.
        Assert.True(new PlatformData(map(all.Replace("\"moveTeleport\":true", "\"moveClinch\":true"))).needSaveClones());
    }

    /// <summary>
    /// The order is part of the result: three counts come as blue, red, green, which follows
    /// neither the JSON nor the chances, while an items list keeps its order. A key without a
    /// chance gets 0%, and a map with neither counts nor items gives no items.
    /// </summary>
    [Theory]
    [InlineData("""{"counts":{"red":1,"blue":2,"green":3},"chance":{"red":50,"blue":30,"green":20}}""", "blue 30% 2, red 50% 1, green 20% 3")]
    [InlineData("""{"counts":{"red":1,"blue":2},"chance":{"red":50},"levels":{"blue":2}}""", "red 50% 1, blue 0% 2 level 2")]
    [InlineData("""{"items":[{"key":"colorCell1","chance":100,"count":1},{"key":"effect_bomb","chance":10,"count":2}]}""", "colorCell1 100% 1, effect_bomb 10% 2")]
    [InlineData("""{"levelCount":3}""", "")]
    public void Chest_rolls_its_items_in_this_order(string json, string expected)
    {
        var items = new ChestData(map(json)).items.Select(item =>
            $"{item.key} {item.chance}% {item.count}" + (item.level > 0 ? $" level {item.level}" : ""));
        Assert.Equal(expected, string.Join(", ", items));
    }

    [Fact]
    public void Chest_item_knows_what_its_key_names()
    {
        string[] keys = ["red", "effect_bomb", "colorCell1"];
        // A kind and an effect are turned into their objects; a key that is neither stays a
        // string.
        Assert.Equal([StoneType.RED, StoneEffect.BOMB, "colorCell1"], keys.Select(new ChestDataItem().keyToData));
    }

    [Fact]
    public void Motion_cell_is_written_as_it_is_read()
    {
        // The text is compared as a whole, so the order of keys and the spaces after commas have
        // to match what toJSON writes.
        var json = """{"motionType":3, "road":[{"x":1, "y":2}], "id":4, "keyCount":5, "neighbour":true, "subTypes":[2], "portalPivot":"LEFT"}""";
        var motion = new MotionData(map(json));
        Assert.Equal(2, motion.subType);
        Assert.Equal(json, motion.toJSON());
        // An empty list falls back to subtype 1, while [2] above gives 2.
        Assert.Equal(1, new MotionData(map("""{"subTypes":[]}""")).subType);
    }

    [Fact]
    public void Swap_block_stops_swaps_in_its_directions()
    {
        var container = new SwapblockDataContainer(map("""{"swapblocks":[{"conformation":["LEFT"]},{"movable":true,"conformation":["TOP"]}]}"""));
        // Both entries block, movable or not. The result follows the order of Direction.NORMAL, so
        // top comes before left.
        Assert.Equal([Direction.TOP, Direction.LEFT], Direction.NORMAL.Where(container.swapBlocked));
        // The target is the entry marked as movable, though it is second in the list.
        Assert.Equal(["TOP"], container.target()!.getConformationList());
    }

    [Fact]
    public void Trigger_remembers_the_type_before()
    {
        var trigger = new PlatformTriggerData(map("""{"id":1,"stoneTypes":[{"stoneType":"red","count":3},{"stoneType":"blue","count":4}]}"""));
        Assert.Equal(7, trigger.getSumCounts());
        var (red, blue) = (trigger.stoneTypes[0], trigger.stoneTypes[1]);
        // On the first call there is no type before, so red fills both fields; from the second
        // call on the two differ.
        trigger.setActiveType(red);
        Assert.Equal((red, red), (trigger.previousActiveType, trigger.activeType));
        trigger.setActiveType(blue);
        Assert.Equal((red, blue), (trigger.previousActiveType, trigger.activeType));
    }

    [Fact]
    public void Chosen_start_booster_without_count_appears_once()
    {
        // The missing count becomes 1, and the missing y of the first place becomes 0.
        var booster = new StartBoosterData(map("""{"type":"bomb","available":true,"spawnArea":[{"x":1},{"x":2,"y":3}]}"""));
        Assert.Equal(("bomb", true, 1), (booster.type, booster.available, booster.count));
        Assert.Equal(["[1,0]", "[2,3]"], booster.spawnArea.Select(place => place.toString()));
    }

    static ValueMap map(string json) => JsonExtension.jsonToDictionary(json)!;
}
