using System.IO;
using System.Text.Json;
using System.Text.Json.Nodes;
using Xunit;

namespace ContentBuild.Levels;

public class BoardPartTests
{
    /// <summary>Each fault is named with its cell, before the game stumbles over it.</summary>
    [Theory]
    [InlineData("'belts':[{'path':['0,0','1,0']}]", "")]
    [InlineData("'belts':[{'path':['0,0','1,0','1,1','0,1']}]", "")]
    [InlineData("'belts':[{'path':['0,0','1,0','2,1','2,2']}]", "")]
    [InlineData("'belts':[{'path':['0,0','1,0','2,2']}]", "the belt has no neighbour of 2,2")]
    [InlineData("'belts':[{'path':['0,0','0,1']},{'path':['0,1','0,2']}]", "two belts, or two parts of one, share 0,1")]
    [InlineData("'belts':[{'path':['1,0','2,0']}]", "no belt can cross the hole at 2,0")]
    [InlineData("'belts':[{'path':['0,0','3,0']}]", "the board has no cell 3,0")]
    [InlineData("'fences':[{'at':'0,0','sides':['top'],'path':['2,0']}]", "the fence at 0,0 can't stand in the hole at 2,0")]
    [InlineData("'fences':[{'at':'0,0','sides':['up']}]", "the fence at 0,0 needs sides: top, bottom, left, right")]
    [InlineData("'boss':{'health':90,'hurts':{'red':10},'throws':'amber 6'}", "")]
    [InlineData("'boss':{'health':91,'hurts':{'red':10}}", "all that hurts the boss takes less than his health of 91")]
    [InlineData("'boss':{'health':90,'hurts':{'sand':10}}", "all that hurts the boss takes less than his health of 90", "sand")]
    [InlineData("'boss':{'health':9,'hurts':{'red':1,'ice':1}}", "ice hurts the boss, but is no goal")]
    [InlineData("'rival':'clever'", "a rival plays careless or careful, not clever")]
    [InlineData("'rival':'careful'", "dark paint belongs to the rival, so it is no goal of the player", "dark")]
    public void What_would_not_work_is_named(string part, string fault, string goal = "red") =>
        Assert.Equal(fault, Read($"'colours':4,'goals':{{'{goal}':9}},{part}").Faults().FirstOrDefault() ?? "");

    /// <summary>What somebody needs who has lost six times never comes less often.</summary>
    [Theory]
    [InlineData("'colours':5,'goals':{'red':9}", "blue 30, green 30")]
    [InlineData("'colours':4,'goals':{'ice':9}", "red 30,  100")]
    [InlineData("'colours':5,'goals':{'flower':3},'flowers':[{'at':['0,0'],'wants':['red','blue','green']}]", "yellow 30, orange 30")]
    [InlineData("'colours':4,'goals':{'red':9,'pink':9},'entrances':[{'at':'0,0','falls':{'pink':{}}}]", "pink 200,  100")]
    [InlineData("'colours':5,'goals':{'ice':9,'lineBomb':1}", "")]
    [InlineData("'colours':5,'goals':{'ice':9},'rival':'careful'", "")]
    public void Levels_get_easier(string source, string eased)
    {
        var eases = JsonNode.Parse(Read(source).ToJson())!["balance"]!["eases"]!;
        Assert.Equal(eased, eases["medium"] is { } step ? $"{step["t1"]} {step["c1"]}, {step["t2"]} {step["c2"]}" : "");
    }

    static Level Read(string source)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, $"{{'moves':9,'stars':[1,2,3],'board':['..#','...','...'],{source}}}".Replace('\'', '"'));
        var legend = new Dictionary<string, IReadOnlyDictionary<string, JsonElement>>
        {
            ["."] = new Dictionary<string, JsonElement>(),
            ["#"] = new Dictionary<string, JsonElement> { ["unused"] = JsonElement.Parse("1") },
        };
        var level = Level.Read(file, legend);
        File.Delete(file);
        return level;
    }
}
