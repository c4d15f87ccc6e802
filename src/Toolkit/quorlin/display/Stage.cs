using dorrel.console;
using Platform;
using quorlin.events;

namespace quorlin.display;

/// <summary>The root of all displays: sends them touches and frames, and redraws them before each frame is drawn.</summary>
public partial class Stage : BaseLayer, IDrawOrder
{
    /// <summary>The host must have at least so many layers.</summary>
    public const int SORTING_LAYERS_COUNT = 128;

    /// <summary>Holds the nodes of all displays that have no parent. It is never shown.</summary>
    public static Node? defaultParent;

    public static Stage? globalStage;

    /// <summary>Counts while displays are numbered in drawing order.</summary>
    public static int CURRENT_Z;

    public int stageWidth, stageHeight;
    public Action? onEnterFrameDelegate;
    public readonly MaterialManager maskMaterialManager = new(Quorlin.SHADER_MASK);
    public readonly MaterialManager quadMaterialManager = new(Quorlin.SHADER_NORMAL);

    readonly Event evnterFrameEvent = new(Event.ENTER_FRAME);
    readonly List<byte> mMasks = new(256);
    bool mLayersInvalid;
    int mLayerCounter;
    bool mEnterFrameSuccess = true;
    bool _enterFrameOff;

    public Stage() : base("Stage")
    {
        mSceneNode.Name = "stage";
        mSceneNode.DrawOrder = this;
        defaultParent = new Node("Unused objects") { Shown = false };
        globalStage = this;
        for (var id = byte.MaxValue; id > 0; id--)
            mMasks.Add(id);
        mSceneNode.Add<EnterFrameHelper>().stage = this;
    }

    /// <summary>Dots per inch of the screen.</summary>
    public float dpi => Surface.Dpi;

    /// <summary>A number for a new mask. The one that was given back last comes first.</summary>
    public byte requestMask()
    {
        if (mMasks.Count == 0)
        {
            Cc.warn("Too many masks at once");
            return byte.MaxValue;
        }
        var id = mMasks[^1];
        mMasks.RemoveAt(mMasks.Count - 1);
        return id;
    }

    public void releaseMask(byte id)
    {
        if (mMasks.Contains(id))
            Host.Log.Write(LogKind.Warning, "Double release of mask");
        else
            mMasks.Add(id);
    }

    /// <summary>The host's layers are handed out anew before the next frame.</summary>
    public void invalidateLayers() => mLayersInvalid = true;

    public void updateEngineLayers()
    {
        mLayerCounter = 0;
        updateEngineLayersChild(this);
        mLayersInvalid = false;
    }

    /// <summary>Tells all who wait for the next frame.</summary>
    public void onEnterFrame()
    {
        if (mLayersInvalid)
            updateEngineLayers();
        if (_enterFrameOff)
            return;
        if (!mEnterFrameSuccess)
        {
            Cc.warnch("Juggler", "There was an error at onEnterFrame. Disable onEnterFrame to prevent error cycling");
            _enterFrameOff = true;
            return;
        }
        mEnterFrameSuccess = false;
        onEnterFrameDelegate?.Invoke();
        dispatchEvent(evnterFrameEvent);
        mEnterFrameSuccess = true;
    }

    public override void dispose()
    {
        base.dispose();
        defaultParent?.Remove();
        (defaultParent, globalStage) = (null, null);
        maskMaterialManager.dispose();
        quadMaterialManager.dispose();
    }

    void IDrawOrder.Fill(DrawList list) => draw(list);

    void updateEngineLayersChild(DisplayObjectContainer container)
    {
        if (container is BaseLayer layer)
        {
            // With more layers than the host has, the last ones share its highest.
            layer.forceUpdateEngineLayer(Layers.Ids[Math.Min(mLayerCounter, Layers.Ids.Count - 1)]);
            mLayerCounter++;
        }
        for (var i = 0; i < container.numChildren; i++)
        {
            if (container.getChildAt(i) is DisplayObjectContainer child)
                updateEngineLayersChild(child);
        }
    }
}
