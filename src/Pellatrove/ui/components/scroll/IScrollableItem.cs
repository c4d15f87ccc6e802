using vantex.geom;

namespace pellatrove.ui.components.scroll;

/// <summary>A display object that can stand in a <see cref="UIGridScrollController"/>.</summary>
public interface IScrollableItem
{
    /// <summary>Its place in the content, which the grid writes, and its size. None before <see cref="setTileSize"/>.</summary>
    Rectangle tileBounds { get; }

    /// <summary>Room on its left and on its right; the next, above and below.</summary>
    float getGridPaddingX();
    float getGridPaddingY();

    /// <summary>A part of it can be seen.</summary>
    void show();

    /// <summary>Nothing of it can be seen.</summary>
    void hide();

    /// <summary>Has to be called before the grid is laid out.</summary>
    void setTileSize(float width, float height);
}
