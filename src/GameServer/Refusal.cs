namespace GameServer;

/// <summary>The server doesn't do what a call asks for.</summary>
public sealed class Refusal(int code, string message) : Exception(message)
{
    public const int InvalidToken = 401, NoToken = 402, WrongSignature = 405, NoLives = 430, NoSuchLevel = 440, LevelNotOpened = 441;
    public const int LocationNotOpened = 451, NoSuchItem = 470, NoSuchMail = 490, NoSuchPlayer = 420, NoPlaceForLogs = 512;

    public int Code => code;
}
