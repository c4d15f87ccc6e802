using pellatrove.game.camera;

namespace pellatrove.game.controllers;

/// <remarks>This part chooses what the player sees of the board before the first move.</remarks>
public partial class CameraController
{
    protected List<CameraItem>? _previewCamerasList;

    public virtual bool needLevelPreview => camerasCount > 1 && _builderDO.cameras.levelPreview;

    public virtual int getPreviewCamerasCount() => getPreviewCamerasList().Count;

    public virtual CameraItem? getPreviewCamera(int index) => itemAt(getPreviewCamerasList(), index);

    public virtual CameraItem? getLastPreviewCamera() => getPreviewCamera(getPreviewCamerasCount() - 1);

    public virtual List<CameraItem> getPreviewCamerasList() => _previewCamerasList ??=
        _builderDO.cameras.manualPreview is { Count: > 0 } chosen
            ? [.. chosen.Select(place => _camerasList.Find(camera => (camera.posX, camera.posY) == (place.x, place.y)))
                .OfType<CameraItem>()]
            : withoutRepetitions();

    /// <summary>A window that goes the same way several times shows it once.</summary>
    List<CameraItem> withoutRepetitions()
    {
        _previewCamerasList = [];
        for (var i = getPreviewCameraNextIndex(camerasCount - 1); i >= 0; i = getPreviewCameraNextIndex(i - 1))
            _previewCamerasList.Insert(0, _camerasList[i]);
        return _previewCamerasList;
    }

    /// <summary>Goes back over places that only repeat those in the preview, -1 when there are no others.</summary>
    public virtual int getPreviewCameraNextIndex(int curIndex)
    {
        var shown = _previewCamerasList!;
        while (curIndex >= 0 && shown.Count > 0)
        {
            for (var i = 0; i < shown.Count; i++)
            {
                if (curIndex - i < 0) return -1;
                if (!isCamerasEqual(shown[^(i + 1)], _camerasList[curIndex - i])) return curIndex;
            }
            curIndex -= shown.Count;
        }
        return curIndex;
    }
}
