namespace pellatrove.tutorial.drowers;

/// <summary>Dims the whole screen.</summary>
public class DrawDialogBlocker : DrowerBase
{
    public DrawDialogBlocker() => _quad = quadFatory(_repository.stageWidth, _repository.stageHeight);

    public override void render()
    {
        _viewBlocker.reset();
        addImage(0, 0, _repository.stageWidth, _repository.stageHeight);
    }
}
