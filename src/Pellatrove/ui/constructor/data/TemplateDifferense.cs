namespace pellatrove.ui.constructor.data;

/// <summary>What changes, by path, when a screen goes from one template to another.</summary>
public class TemplateDifferense
{
    public readonly HashSet<string> layersToRemove = [];
    public readonly HashSet<string> layersToCreate = [];
    public readonly HashSet<string> layersToUpdate = [];

    public virtual void reset()
    {
        layersToRemove.Clear();
        layersToCreate.Clear();
        layersToUpdate.Clear();
    }
}
