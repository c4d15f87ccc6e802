using System.Globalization;
using System.Text;
using quorlin.display;

namespace pellatrove.ui.constructor.elements;

/// <remarks>This part lists what an element holds, for the console.</remarks>
public partial class UIElement
{
    const string INDENT = "    ";

    /// <param name="target">None for this element.</param>
    public virtual string __debug_traceUIChildren(
        DisplayObjectContainer? target = null, bool ignoreUnnamed = true, string? marginLeft = null) =>
        debug_traceUIChildren(target ?? this, ignoreUnnamed, marginLeft);

    /// <summary>One line for each child, with its place and size, and those in it below.</summary>
    public static string debug_traceUIChildren(
        DisplayObjectContainer target, bool ignoreUnnamed = true, string? marginLeft = null)
    {
        var list = new StringBuilder();
        for (var i = 0; i < target.numChildren; i++)
        {
            var child = target.getChildAt(i);
            if (ignoreUnnamed && string.IsNullOrEmpty(child.name)) continue;

            describe(list.Append(marginLeft), child);
            if (child is DisplayObjectContainer container)
                list.Append(debug_traceUIChildren(container, ignoreUnnamed, marginLeft + INDENT)).Append('\n');
        }
        return list.ToString();
    }

    static void describe(StringBuilder list, DisplayObject child)
    {
        var invariant = CultureInfo.InvariantCulture;
        list.Append(invariant, $"\"{child.name}\"  -  {child}  ({child.x},{child.y}) [{child.width}x{child.height}] ");
        if (child is UITextField field) list.Append($" \"{field.text}\" ");
        if (child.scaleX != 1 || child.scaleY != 1) list.Append(invariant, $", scaleXY=({child.scaleX},{child.scaleY})");
        if (child.alpha != 1) list.Append(invariant, $", alpha={child.alpha}");
        if (!child.visible) list.Append(", visible=false");
        list.Append('\n');
    }
}
