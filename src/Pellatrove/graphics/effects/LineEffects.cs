using pellatrove.game.data;

namespace pellatrove.graphics.effects;

/// <summary>Clears a row.</summary>
public class EffectHorizontal : EffectBaseStones
{
    public override void postprocessing()
    {
        createHorizontal(_explosion.posY);
        playSound(LINE_SOUND);
    }
}

/// <summary>Clears a column.</summary>
public class EffectVertical : EffectBaseStones
{
    public override void postprocessing()
    {
        createVertical(_explosion.posX);
        playSound(LINE_SOUND);
    }
}

/// <summary>Clears three rows, and hides the stones around it until three columns follow.</summary>
public class EffectHorizontalX3 : EffectBaseStones
{
    public override void postprocessing()
    {
        var (x, y) = (_explosion.posX, _explosion.posY);
        _ed.dispatchEvent(new GameEvent(GameEvent.HIDE_STONES_RECTANGLE, new StonesVisibleCommandData(x, y, 2)));
        for (var row = y - 1; row <= y + 1; row++) createHorizontal(row);
        playSound(LINE_SOUND);
    }
}

/// <summary>Clears three columns, and shows the stones around it again.</summary>
public class EffectVerticalX3 : EffectBaseStones
{
    public override void postprocessing()
    {
        for (var column = _explosion.posX - 1; column <= _explosion.posX + 1; column++) createVertical(column);
        playSound(LINE_SOUND);
        showWrappers();
    }

    public virtual void showWrappers() => _ed.dispatchEvent(new GameEvent(
        GameEvent.SHOW_STONES_RECTANGLE, new StonesVisibleCommandData(_explosion.posX, _explosion.posY, 2)));
}

/// <summary>Clears a row and a column.</summary>
public class EffectCross : EffectBaseStones
{
    public override void postprocessing()
    {
        createHorizontal(_explosion.posY);
        createVertical(_explosion.posX);
        playSound(LINE_SOUND);
    }
}

/// <summary>Clears both diagonals.</summary>
public class EffectDiagonal : EffectBaseStones
{
    public override void postprocessing()
    {
        createDiagonal();
        playSound(LINE_SOUND);
    }
}

/// <summary>Clears both diagonals, a row and a column.</summary>
public class EffectCrossDiagonal : EffectCross
{
    public override void postprocessing()
    {
        createDiagonal();
        base.postprocessing();
    }
}

/// <summary>Clears three rows and three columns.</summary>
public class EffectBigCross : EffectBaseStones
{
    public override void postprocessing()
    {
        for (var beside = -1; beside <= 1; beside++) createHorizontal(_explosion.posY + beside);
        for (var beside = -1; beside <= 1; beside++) createVertical(_explosion.posX + beside);
        playSound(LINE_SOUND);
    }
}
