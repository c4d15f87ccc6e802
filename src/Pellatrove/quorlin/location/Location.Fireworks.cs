using pellatrove.assets;
using pellatrove.game;
using pellatrove.preloader;
using pellatrove.sound;
using pellatrove.windows.dialogManager;
using pellatrove.windows.dialogManager.dialogWindowParams;
using vantex.geom;

namespace pellatrove.quorlin.location;

/// <remarks>This part celebrates that the player has won the last level.</remarks>
public partial class Location
{
    public const string FIREWORK = "salute";
    public const int FIREWORKS_AMOUNT = 7;

    /// <summary>How far they stay away from the edges of the window, in pixels.</summary>
    public const int FIREWORKS_AREA_PADDING = 160;

    /// <summary>Those that have begun.</summary>
    protected int _countFireworks;

    protected Action? _fireworksCallback;

    int _fireworksToEnd;

    public virtual void playFinishLocationAnimation(Action? callback, bool bonusLocation)
    {
        _fireworksCallback = callback;
        if (bonusLocation) playBonusChestOpenAnimation();
        else playFireworks();
    }

    public virtual void playFireworks()
    {
        (_countFireworks, _fireworksToEnd) = (0, FIREWORKS_AMOUNT);
        for (var i = 0; i < FIREWORKS_AMOUNT; i++) Delayed.call0(i * Utils.randRange(0.1f, 0.4f), startOneFirework);
    }

    public virtual void startOneFirework()
    {
        _countFireworks++;
        if (AssetManager.common?.createRigwellAnimationClip(FIREWORK) is not { } firework)
        {
            endFireworks();
            return;
        }
        var first = _fireworksLayer.globalToLocal(new Point(FIREWORKS_AREA_PADDING, FIREWORKS_AREA_PADDING));
        var last = _fireworksLayer.globalToLocal(new Point(
            (float)BasePreloader.SWF_WIDTH - FIREWORKS_AREA_PADDING, (float)BasePreloader.SWF_HEIGHT - FIREWORKS_AREA_PADDING));
        firework.x = first.x + _countFireworks * (last.x - first.x) / FIREWORKS_AMOUNT;
        firework.y = Utils.randRange(first.y, last.y);
        firework.scaleX = firework.scaleY = Utils.randRange(0.3f, 1);
        _fireworksLayer.addChild(firework);
        firework.gotoAndPlay("default", 1, endFireworks);
        _repository.soundManager.playSound(Sounds.FIREWORK);
    }

    public virtual void endFireworks()
    {
        _fireworksToEnd--;
        if (_fireworksToEnd == 0) openLocationCompleteDialog(_locations[^1].location, _fireworksCallback);
    }

    public virtual void openLocationCompleteDialog(int index, Action? callback) =>
        _repository.dialogManager.createWindow(DialogList.LOCATION_COMPLETE, new LocationCompleteParams(index, callback));

    void killFireworks() => Delayed.killCallsTo(startOneFirework);
}
