namespace injection;

/// <summary>Decides, made new and injected for each event, whether a command may run.</summary>
public interface IGuard
{
    bool approve();
}
