using System.Globalization;
using System.IO;
using Platform;
using Walk;

const string SkipLessons = "--skip";

// Plays the game as somebody who has never seen it, and notes what that player meets.
if (args is not [var folder, var levelText, var language, .. var options]
    || !int.TryParse(levelText, CultureInfo.InvariantCulture, out var level) || level < 1)
{
    Console.Error.WriteLine("""
        Walk FOLDER LEVEL LANGUAGE [OPTIONS]   plays until LEVEL is won, from the first start or from where the last walk in FOLDER has ended
        FOLDER gets a picture of everything new, and walk.txt, which tells what happened.
        LANGUAGE is chosen in the settings: English, Deutsch and so on. Begin with another one: LANG=ja_JP.UTF-8
        --skip leaves every lesson at once; without it the player does what the pointing hand shows.
        OPTIONS are those of the game. Without a display: SDL_VIDEODRIVER=offscreen, and --step 0.033 for speed.
        """);
    return 2;
}

Directory.CreateDirectory(folder);
Host.Program = Path.GetFullPath(Path.Combine(folder, "Walk"));
pellatrove.FieldBuilder.newSeed = new Random(level).Next;

using var diary = new Diary(folder);
// Runs that end by themselves are automatic: no message of the system waits for an answer.
var code = Host.Run("Pollywink", [.. options.Where(static option => option != SkipLessons), "--quit", $"{int.MaxValue - 1}"], () =>
{
    pollywink.Program.begin();
    FrameTimes.On = true;
    var player = new Player(diary, new Possessions(folder), level, language, options.Contains(SkipLessons));
    Host.EachFrame(Turns.Scripts, player.Live);
});
return code != 0 ? code : diary.Faults > 0 ? 1 : 0;
