namespace injection;

/// <summary>An answer to one event: made new, injected and run for each.</summary>
public interface ICommand
{
    void execute();
}
