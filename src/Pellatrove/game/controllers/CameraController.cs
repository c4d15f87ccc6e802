using com.morvane.pellatrove.analytics;
using injection;
using pellatrove.dataSourcesObjs;
using pellatrove.game.camera;
using pellatrove.game.controllers.cameraModes;

namespace pellatrove.game.controllers;

/// <summary>Moves the window over a board that is larger than it.</summary>
public partial class CameraController : CycleEndMechanicBase
{
    public const string MODE_DEFAULT = CamerasDataSource.DEFAULT_MODE;
    public const string MODE_RUNE = "rune";
    public const string MODE_TRIGGER = "trigger";
    public const string MODE_MOTION = "motion";
    public const string MODE_CLIMB = "climb";

    [Injected] protected FieldBuilderDO _builderDO;
    [Injected] protected IInjector _injector;
    [Injected] protected CycleEndController _cycleEndController;
    [Injected] protected FlowerController _flowerController;
    [Injected] protected LevelCounter _counter;

    protected readonly Dictionary<string, CameraMode> _modes = new()
    {
        [MODE_RUNE] = new ModeRune(),
        [MODE_DEFAULT] = new ModeDefault(),
        [MODE_TRIGGER] = new ModeTriger(),
        [MODE_MOTION] = new ModeMotion(),
        [MODE_CLIMB] = new ModeClimb(),
    };

    protected string _cameraMode = MODE_DEFAULT;
    protected List<CameraItem> _camerasList = [];
    protected CameraItem _currentCamera;
    protected int _moveCountAtCameraChanged;

    // The beginning of a level

    public virtual void initialize()
    {
        _camerasList = _builderDO.cameras.list;
        CategoryLevels.camerasCount = camerasCount;
        _moveCountAtCameraChanged = 0;
        setupModes();
        selectCameraMode();
        selectStartCamera();
    }

    public virtual void setupModes()
    {
        foreach (var mode in _modes.Values)
        {
            _injector.injectInto(mode);
            mode.setCamerasList(_camerasList);
        }
    }

    public virtual void selectCameraMode()
    {
        var mode = _builderDO.cameras.mode;
        _cameraMode = hasAnyCamera() && _modes.ContainsKey(mode) ? mode : MODE_DEFAULT;
    }

    /// <summary>A level without places shows the upper left of its board, which is mostly all of it.</summary>
    public virtual void selectStartCamera()
    {
        var window = _field.activeArea;
        setCurrentCamera(hasAnyCamera()
            ? getMode().getStartCamera() ?? _camerasList[0]
            : new CameraItem(window.width / 2, window.height / 2));
    }

    // The places

    public virtual CameraMode getMode() => _modes[_cameraMode];

    public virtual void setCurrentCamera(CameraItem camera)
    {
        _currentCamera = camera;
        _field.setCamera(camera);
        CategoryLevels.currentCamera = getMode().getIndex(camera);
        foreach (var mode in _modes.Values) mode.setCurrentCamera(camera);
        _moveCountAtCameraChanged = _counter.getValue(LevelCounter.MOVE_COUNT);
    }

    /// <summary>None on a board that is no larger than the window.</summary>
    public virtual int camerasCount => _camerasList.Count;

    public virtual bool hasAnyCamera() => camerasCount > 0;

    public virtual CameraItem? getCamera(int index) => itemAt(_camerasList, index);

    public virtual CameraItem getCurrentCamera() => _currentCamera;

    public virtual int getCurrentCameraIndex() => Math.Max(_camerasList.IndexOf(_currentCamera), 0);

    public virtual CameraItem? getPreviousCamera() => getCamera(_camerasList.IndexOf(_currentCamera) - 1);

    /// <summary>None at the last one.</summary>
    public virtual List<CameraItem>? getNextCameras()
    {
        var next = _camerasList.IndexOf(_currentCamera) + 1;
        return next > 0 && next < camerasCount ? _camerasList[next..] : null;
    }

    public virtual int getMovesCountSinceCurrentCameraWasSet() =>
        _counter.getValue(LevelCounter.MOVE_COUNT) - _moveCountAtCameraChanged;

    // The window

    /// <summary>Whether a cell lies in the window when that stands at a place.</summary>
    public virtual bool checkInsideCamera(int posX, int posY, int cameraPosX, int cameraPosY) =>
        createCameraArea(cameraPosX, cameraPosY).contains(posX, posY);

    /// <summary>The window around a place, of which a window of even size shows one cell more to the left, and above.</summary>
    public virtual Area createCameraArea(int posX, int posY)
    {
        var window = _field.activeArea;
        var left = posX - window.width / 2;
        var top = posY - window.height / 2;
        return new Area(left, top, left + window.width, top + window.height);
    }

    /// <summary>Whether the window stands where the stone is seen best.</summary>
    public virtual bool inCurrentCamera(GameStone stone) =>
        _modes[MODE_DEFAULT].findNearestCamera(stone) is not { } nearest || nearest == _currentCamera;

    public virtual bool isCamerasEqual(CameraItem one, CameraItem two) => (one.posX, one.posY) == (two.posX, two.posY);

    static CameraItem? itemAt(List<CameraItem> list, int index) => index >= 0 && index < list.Count ? list[index] : null;
}
