using pellatrove.game;
using quorlin.display;

namespace pellatrove.graphics.cell;

/// <summary>One piece of what covers the ground of a cell. Each hit takes one level of it, whatever the board says.</summary>
public class CellViewBase : DisplayObjectContainer
{
    protected int _posX;
    protected int _posY;
    protected DisplayObject? _skin;

    /// <summary>As it is shown.</summary>
    protected int _currentLevel;

    protected string? _skinName;

    public CellViewBase(int posX, int posY)
    {
        (_posX, _posY) = (posX, posY);
        touchGroup = true;
    }

    public virtual int currentLevel => _currentLevel;

    /// <summary>The level that the board has.</summary>
    public virtual int getlevel(GameCell cell) => 0;

    public virtual string? getImageName(GameCell cell) => null;

    public virtual CellViewBase? clone() => null;

    public virtual bool isRepresentingCell(GameCell cell) => cell.posX == _posX && cell.posY == _posY;

    public virtual string? getSkinName() => _skinName;

    public virtual void setSkinName(string? value) => _skinName = value;

    public void updateLevel(GameCell cell) => _currentLevel = getlevel(cell);

    /// <summary>Shows the cell as the board has it.</summary>
    public virtual void update(GameCell cell)
    {
        updateLevel(cell);
        updateSkin(cell);
    }

    /// <summary>Shows one level less when the board has less. True when none is left.</summary>
    public virtual bool explode(GameCell cell)
    {
        if (getlevel(cell) < _currentLevel) _currentLevel--;
        if (_currentLevel == 0) return true;

        updateSkin(cell);
        return false;
    }

    public virtual void updateSkin(GameCell cell)
    {
        removeChild(_skin, dispose: true);
        _skin = null;
        _skinName = getImageName(cell);
        createSkin();
    }

    public virtual void createSkin()
    {
        if (_skinName != null) addChild(_skin = StoneAssets.getInstance()!.getImageFromAtlas(_skinName));
    }

    /// <summary>Gives a new view the same look.</summary>
    protected T dress<T>(T copy) where T : CellViewBase
    {
        copy.setSkinName(_skinName);
        copy.createSkin();
        return copy;
    }
}
