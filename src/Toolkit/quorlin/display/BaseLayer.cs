using injection;
using Platform;

namespace quorlin.display;

/// <summary>A sprite that is drawn in a layer of its own, above all layers that come before it in the tree.</summary>
public class BaseLayer : Sprite
{
    public BaseLayer(string layerName) => name = layerName;

    /// <summary>The stage alone decides which layer it is: writing does nothing.</summary>
    public override int engineLayer
    {
        set { }
    }

    /// <summary>Gives the layer and everything in it the host's layer with this number.</summary>
    public void forceUpdateEngineLayer(int layerId)
    {
        if (layerId != mLayer)
            base.engineLayer = layerId;
    }

    /// <summary>A layer ends with whoever injected it, whether it is shown or not.</summary>
    [BeforeTeardown]
    public override void dispose() => base.dispose();

    public override void parentChanged()
    {
        stage?.invalidateLayers();
        base.parentChanged();
    }

    /// <summary>Numbers all displays of the layer anew.</summary>
    public override void redraw()
    {
        base.redraw();
        drawIndex = 0;
    }

    public override void invalidateZOrder()
    {
        if (mFlashSortingEnabled)
            invalidate();
    }

    public override void draw(DrawList list)
    {
        if (!mSceneNode.Shown)
            return;
        list.BeginLayer(name);
        base.draw(list);
        list.EndLayer();
    }
}
