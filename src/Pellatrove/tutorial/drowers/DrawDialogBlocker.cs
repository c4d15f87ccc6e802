namespace pellatrove.tutorial.drowers;

/// <summary>Dims the whole screen.</summary>
public class DrawDialogBlocker : DrowerBase
{
    public override void render()
    {
        _viewBlocker.reset();
        dimAround();
    }
}
