using Platform;

namespace pollywink;

/// <summary>The program that starts the game.</summary>
static class Program
{
    static int Main(string[] args) => Host.Run("Pollywink", args, static () =>
    {
        Scenes.Define(1, static () => new Node("welcome").Add<Welcome>());
        Scenes.Load(1);
    });
}
