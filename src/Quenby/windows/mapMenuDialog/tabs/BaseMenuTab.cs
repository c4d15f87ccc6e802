using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.windows.mapMenuDialog.tabs;

namespace quenby.windows.mapMenuDialog.tabs;

/// <summary>A page of the map's menu. It is made anew whenever the player comes to it.</summary>
/// <remarks>A subclass calls <see cref="UIOrientation.onResize"/> with nothing at the end of its constructor.</remarks>
public abstract class BaseMenuTab : UIOrientation
{
    protected QuenbyMapMenuDialog _dialog;

    protected BaseMenuTab() => setAtlases(AtlasManager.dialogAtlases);

    public virtual void setDialog(QuenbyMapMenuDialog dialog) => _dialog = dialog;

    /// <summary>Once, when the page lies in the dialog and has what it asks for.</summary>
    public virtual void initialize(MapMenuTabParams? @params) { }

    /// <summary>The player sees the page.</summary>
    public virtual void onOpen() { }

    /// <param name="name">The file, with its extension.</param>
    protected static TemplateData layout(string name) => UITemplateManager.dialogTemplate(name);
}
