using System;
using pellatrove.game;
using quorlin.display;

namespace pellatrove.graphics.cell;

/// <summary>What is seen of one place of the board besides its ground: its paint, its mirror and small marks.</summary>
public class Cell(int posX, int posY) : Sprite
{
    public const string MIRROR_CELL = "mirrorCell";

    /// <summary>Which frame the cell asks for.</summary>
    public int borderType;

    /// <summary>The place belongs to a platform, which draws its own ground.</summary>
    public bool platform;

    /// <summary>The name of the paint shown, if any.</summary>
    public string? cellColor;

    protected int _posX = posX;
    protected int _posY = posY;

    public int getPosX() => _posX;
    public int getPosY() => _posY;
    public virtual void setPosX(int value) => _posX = value;
    public virtual void setPosY(int value) => _posY = value;

    public virtual Sprite? getMirror() => null;

    public virtual void setCellColor(string? name) => cellColor = name;

    public virtual void setMirrorVisible(bool value)
    {
    }

    public virtual void setRuneEscapeVisible(bool value, Direction? direction)
    {
    }

    public virtual void setClinchVisible(int id, bool value)
    {
    }

    /// <summary>Gives the seconds that it lasts; 0 when there is no paint.</summary>
    public virtual float playColor() => throw new NotImplementedException();

    /// <summary>Gives the seconds that it lasts; 0 when there is no mirror.</summary>
    public virtual float playMirror() => throw new NotImplementedException();

    /// <summary>Shows a mirror that moves in step with another one.</summary>
    public virtual void copyMirror(Sprite? source) => throw new NotImplementedException();
}
