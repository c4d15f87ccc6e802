using System.IO;
using pellatrove;
using pellatrove.domain;

namespace Walk;

/// <summary>What a player leaves behind when the game closes, and must find again at its next start.</summary>
sealed class Possessions(string folder)
{
    readonly string _file = Path.Combine(folder, "left.txt");

    static string All
    {
        get
        {
            var user = Repository.getInstance().user;
            var sounds = Repository.getInstance().soundManager;
            return string.Join('\n',
            [
                $"{user.currency.coins} coins, {user.lives.lives} lives",
                $"{user.boosters.wand} wands, {user.boosters.move} gloves, {user.boosters.paw} paws",
                $"language {ApplicationConfig.getInstance().serverLang}, music {sounds.musicEnable}, sounds {sounds.soundEnable}",
                // A level that was only opened leaves nothing.
                .. user.levels.Values.Where(static level => level.attempts + level.completedCnt > 0)
                    .OrderBy(static level => level.level).Select(static level =>
                    $"level {level.level}: {level.star} stars, {level.scores} points, {level.attempts} attempts, won {level.completedCnt} times"),
                .. user.locations.Select(static place => $"place {place.location}: seen {place.locationShowed}"),
            ]);
        }
    }

    /// <summary>When the player closed the game; now for a new player.</summary>
    public DateTimeOffset LastTime => File.Exists(_file) ? File.GetLastWriteTimeUtc(_file) : DateTimeOffset.UtcNow;

    public void Leave()
    {
        File.WriteAllText(_file, All);
        File.SetLastWriteTimeUtc(_file, Platform.Host.Time.GetUtcNow().UtcDateTime);
    }

    /// <returns>What is different from what the player has left; nothing for a new player.</returns>
    public string[] FindMissing() => File.Exists(_file) ? [.. File.ReadLines(_file).Except(All.Split('\n'))] : [];
}
