using pellatrove.location;
using pellatrove.misc;
using Xunit;

namespace pellatrove.sound;

public class SoundsTests
{
    [Fact]
    public void Every_place_has_a_tune_for_all_its_levels()
    {
        LocationManager.parseLocations([.. Enumerable.Range(1, 7).Select(static place => new ValueMap
        {
            ["location"] = place, ["levelBegin"] = place * 10 - 9, ["levelEnd"] = place * 10,
        })]);
        var tunes = Enumerable.Range(1, 70).GroupBy(static level => (level - 1) / 10, static level => Sounds.gamePlayTheme(level)).ToList();
        Assert.All(tunes, static place => Assert.Single(place.Distinct()));
        Assert.Equal(7, tunes.Select(static place => place.First()).Distinct().Count());
        Assert.Equal(Enumerable.Range(61, 10),
            Enumerable.Range(1, 70).Where(static level => Sounds.gamePlayTheme(level, isFight: true) != Sounds.gamePlayTheme(level)));
        LocationManager.parseLocations(null);
        Assert.Equal(Sounds.GAME_PLAY_THEME, Sounds.gamePlayTheme(1));
    }
}
