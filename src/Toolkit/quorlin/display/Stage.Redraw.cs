using System.Text;
using dorrel.console;
using quorlin.text;

namespace quorlin.display;

/// <remarks>This part redraws what asked for it.</remarks>
public partial class Stage
{
    /// <summary>A place becomes empty when its object is redrawn early or disposed, so that no other moves.</summary>
    readonly List<DisplayObject?> onRedraw = new(128);

    int mRedrawI;
    bool mRedrawSuccess = true;
    bool _redrawing;

    /// <summary>Redraws everything that asked for it, also while this runs.</summary>
    public void onLateUpdate()
    {
        // A redraw may ask for all others; they follow it anyway.
        if (_redrawing)
            return;
        if (!mRedrawSuccess)
            skipFailed();
        _redrawing = true;
        mRedrawSuccess = false;
        try
        {
            for (; mRedrawI < onRedraw.Count; mRedrawI++)
                onRedraw[mRedrawI]?.redraw();
            onRedraw.Clear();
            mRedrawI = 0;
            mRedrawSuccess = true;
        }
        finally
        {
            _redrawing = false;
        }
    }

    internal void queueRedraw(DisplayObject @object)
    {
        @object.mRequiresRedraw = true;
        @object.redrawPlace = onRedraw.Count;
        onRedraw.Add(@object);
    }

    internal void cancelRedraw(DisplayObject @object)
    {
        if (@object.redrawPlace < onRedraw.Count && onRedraw[@object.redrawPlace] == @object)
            onRedraw[@object.redrawPlace] = null;
    }

    /// <summary>The pass goes on behind the object that broke it.</summary>
    void skipFailed()
    {
        Cc.warnch("Juggler", "There was an error at redraw. The object is left out");
        if (mRedrawI < onRedraw.Count && onRedraw[mRedrawI] is { } failed)
        {
            Cc.warnch("Juggler", describe(failed));
            failed.mRequiresRedraw = false;
        }
        mRedrawI++;
    }

    static string describe(DisplayObject @object)
    {
        var text = new StringBuilder($"name : {@object.name}\ntype : {@object.GetType().Name}\nparent : ");
        for (var link = @object.parent; link != null; link = link.parent)
            text.Append('.').Append(link.name);
        if (@object is TextField field)
            text.Append("\ntextField text: ").Append(field.text);
        return text.ToString();
    }
}
