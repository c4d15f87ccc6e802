namespace Platform;

/// <summary>Stands for the social network that a desktop doesn't have: nobody can log in there.</summary>
public sealed class NoNetwork : ISocialNetwork
{
    const string Reason = "There is no social network here";

    public bool IsThere => false;

    public bool Started { get; private set; }

    public NetworkToken? Token => null;

    public void Start(Action ready) => StandIn.Later(() =>
    {
        Started = true;
        ready();
    });

    public void RefreshToken(Action done) => StandIn.Later(done);

    public void Login(IReadOnlyList<string> permissions, bool toPublish, Action<LoginResult> done) =>
        StandIn.Later(() => done(new LoginResult(Error: Reason)));

    public void Logout() { }

    public void Query(string path, IReadOnlyDictionary<string, string>? form, Action<string?, string?> done) =>
        StandIn.Later(() => done(null, Reason));

    public void AskFriends(string message, IReadOnlyList<string> to, string title, string data, Action<string?> done) => AnswerNothing(done);

    public void Share(SharedPost post, Action<string?> done) => AnswerNothing(done);

    public void Purchase(float price, string currency, IReadOnlyDictionary<string, object?> details) { }

    public void Activated() { }

    public void LaunchLink(Action<string?> done) => AnswerNothing(done);

    public void InstallLink(Action<string?> done) => AnswerNothing(done);

    static void AnswerNothing(Action<string?> done) => StandIn.Later(() => done(null));
}
