using System.Globalization;
using dorrel.console;
using pellatrove.domain;
using Platform;
using quorlin;
using vantex.events;
using vantex.geom;

namespace pellatrove.ui;

/// <summary>Keeps the size of the window, and tells everybody when it changes.</summary>
public class GameResizer : EventDispatcher
{
    public const string GAME_RESIZE_EVENT = "game_resize";
    public const string GAME_RESIZE_FINISH_EVENT = "game_resize_finish";
    public const int QUORLIN_MIN_SIZE = 32;

    const string CHANNEL = "Resize";

    /// <summary>The size for which the game is drawn.</summary>
    const double DESIGN_WIDTH = 850, DESIGN_HEIGHT = 640;

    const int MIN_COMMAND_SIZE = 64;
    const double MIN_COMMAND_SCALE = 0.1;

    /// <summary>Switched off while the console shows how the game looks on another device.</summary>
    public bool allowAutoResize = true;

    protected readonly Dictionary<string, GameScreenConfig> _devices = new()
    {
        ["iphone4"] = new(640, 960, true),
        ["iphone4w"] = new(960, 640, true),
        ["iphone5"] = new(640, 1136, true),
        ["iphone5w"] = new(1136, 640, true),
        ["iphone6"] = new(750, 1334, true),
        ["iphone6w"] = new(1334, 750, true),
        ["ipadretina"] = new(1536, 2048, true),
        ["ipadretinaw"] = new(2048, 1536, true),
        ["ipad"] = new(768, 1024, true),
        ["ipadw"] = new(1024, 768, true),
        ["samsungS6"] = new(1440, 2560, true),
        ["samsungS6w"] = new(2560, 1440, true),
        ["androidhd"] = new(720, 1280, true),
        ["androidhdw"] = new(1280, 720, true),
        ["androidfhd"] = new(1080, 1920, true),
        ["androidfhdw"] = new(1920, 1080, true),
        ["social"] = new(850, 640, false),
        ["auto"] = new(0, 0, false),
    };

    Repository _repository => Repository.getInstance();

    public virtual Dictionary<string, GameScreenConfig> getDevices() => _devices;

    public virtual void init() => resize(Surface.Width, Surface.Height);

    /// <summary>The window has another size, in its pixels.</summary>
    public virtual void resize(double stageWidth, double stageHeight)
    {
        if (allowAutoResize)
        {
            resizeInternal((int)stageWidth, (int)stageHeight);
            return;
        }
        updateQuorlinViewport();
        dispatchFinishEvents();
    }

    public virtual void dispatchFinishEvents()
    {
        dispatchEvent(new Event(GAME_RESIZE_EVENT));
        dispatchEvent(new Event(GAME_RESIZE_FINISH_EVENT));
    }

    public virtual void updateQuorlinViewport()
    {
        if (Quorlin.current is not { } display) return;

        (display.stage.stageWidth, display.stage.stageHeight) = (_repository.stageWidth, _repository.stageHeight);
        display.viewPort = new Rectangle(0, 0, _repository.stageWidth, _repository.stageHeight);
    }

    public virtual void resizeInternal(int stageWidth, int stageHeight)
    {
        (stageWidth, stageHeight) = (Math.Max(stageWidth, QUORLIN_MIN_SIZE), Math.Max(stageHeight, QUORLIN_MIN_SIZE));
        (_repository.stageWidth, _repository.stageHeight) = (stageWidth, stageHeight);
        _repository.isPortrait = stageWidth < stageHeight;
        updateQuorlinViewport();
        (_repository.scalePanels, _repository.scaleDialog) = (stageWidth / DESIGN_WIDTH, stageHeight / DESIGN_HEIGHT);
        dispatchFinishEvents();
    }

    /// <summary>Shows how the game looks in another window.</summary>
    /// <param name="resolution">A device, "auto" for the real window, or a size such as "800x600".</param>
    public virtual void resizeCommand(string resolution, double scale, bool isMobile)
    {
        allowAutoResize = false;
        if (findScreen(resolution, isMobile) is not { } screen)
        {
            Cc.warnch(CHANNEL, "Wrong parameter: " + resolution);
            return;
        }
        if (screen.width < MIN_COMMAND_SIZE || screen.height < MIN_COMMAND_SIZE)
        {
            Cc.warnch(CHANNEL, "Resulution is to low: minimus is 64x64");
            return;
        }
        if (!(scale >= MIN_COMMAND_SCALE))
        {
            Cc.warnch(CHANNEL, "Scale is to low, minimum is 0.1");
            return;
        }
        Cc.logch(CHANNEL, $"Resize to {screen.width}x{screen.height}");
        _repository.isMobile = screen.isMobile;
        if (Quorlin.current?.root is { } root) root.scaleX = root.scaleY = (float)scale;
        resizeInternal(screen.width, screen.height);
    }

    GameScreenConfig? findScreen(string resolution, bool isMobile)
    {
        if (_devices.TryGetValue(resolution, out var device))
        {
            if (device.width > 0 && device.height > 0) return device;

            allowAutoResize = true;
            return new GameScreenConfig(Surface.Width, Surface.Height, ApplicationConfig.getInstance().isMobile);
        }
        return resolution.Split('x') is [var width, var height]
            ? new GameScreenConfig(toInt(width), toInt(height), isMobile)
            : null;
    }

    static int toInt(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
