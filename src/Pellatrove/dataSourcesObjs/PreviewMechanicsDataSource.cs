namespace pellatrove.dataSourcesObjs;

/// <summary>The help pictures that a level shows while it is played.</summary>
public class PreviewMechanicsDataSource
{
    /// <summary>The number that stands for no help picture.</summary>
    const int NOTHING = 0;

    readonly List<PreviewMechanicItemDataSource> _items = [];

    public virtual PreviewMechanicItemDataSource addItem(int camera, int mechanic, int move)
    {
        var item = new PreviewMechanicItemDataSource(camera, mechanic, move);
        _items.Add(item);
        return item;
    }

    /// <summary>The number of the help picture that is due now, 0 for none.</summary>
    public virtual int getPreviewMechanicId(int currentCameraIndex, int currentMoveNumber) =>
        _items.Find(item => !item.wasShown && isDue(item, currentCameraIndex, currentMoveNumber))?.mechanic ?? NOTHING;

    public virtual PreviewMechanicItemDataSource? getPreviewMechanicItemByCamera(int cameraIndex) =>
        _items.Find(item => item.camera == cameraIndex);

    public virtual void setMechanicAsWatched(int currentCameraIndex, int currentMoveNumber)
    {
        foreach (var item in _items)
            item.wasShown |= isDue(item, currentCameraIndex, currentMoveNumber);
    }

    public virtual List<PreviewMechanicItemDataSource> getAllItems() => _items;

    static bool isDue(PreviewMechanicItemDataSource item, int camera, int move) => item.camera == camera && item.move == move;
}
