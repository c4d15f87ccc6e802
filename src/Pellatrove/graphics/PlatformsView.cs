using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.data;
using pellatrove.game.stonesComponents;
using pellatrove.graphics.layers;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.sound;
using BoardPlatform = pellatrove.game.core.controllers.platform.Platform;

namespace pellatrove.graphics;

/// <summary>Moves the pictures of platforms and of all that they carry.</summary>
public class PlatformsView : IPlatformsView
{
    [Injected] protected FieldTable _table;
    [Injected] protected FieldWrapper _wrapper;
    [Injected] protected CellsLayer _cells;
    [Injected] protected StoneLayer _stones;
    [Injected] protected FieldBorder _border;
    [Injected] protected SwapblockLayer _fences;
    [Injected] protected FieldItemsVisibilityController _visibility;

    public virtual void move(List<BoardPlatform> platforms, Action onComplete)
    {
        var isGlowing = _wrapper.glowShowed;
        begin();
        List<PlatformAnimator> animators = [];
        var showing = new Showing(this, "the move of platforms", () =>
        {
            animators.ForEach(animator => animator.onComplete());
            end(isGlowing);
            onComplete();
        });
        _fences.hideMovedCorners([.. platforms.SelectMany(platform => platform.union)]);
        var movedLayers = _wrapper.cellLayers.OfType<PlatformMovedCellLayer>().ToList();
        movedLayers.ForEach(layer => layer.duplicateCells());
        foreach (var platform in platforms)
        {
            updateUnionView(platform);
            animators.Add(createTweenCell(platform));
        }
        movedLayers.ForEach(layer => layer.updateTable());
        for (var i = 0; i < platforms.Count; i++)
        {
            var (animator, seconds) = (animators[i], animators[i].getTime(platforms[i].data.speedTime));
            showing.play(seconds, ended => TweenLite.to(animator, seconds,
                new TweenLiteVars().prop(nameof(animator.progress), 1).ease(Sine.easeInOut).onComplete(ended)));
        }
        Repository.getInstance().soundManager.playSound(Sounds.CURTAIN);
        showing.begun();
    }

    /// <summary>The masks and the frame must not cover what moves.</summary>
    void begin()
    {
        _border.drawAllInnerAtBack(true, updateNow: false);
        _wrapper.toogleVisibilityOfHelpersLayers(false);
        _wrapper.updateClipArea(forceVisible: true);
        _wrapper.hideGlow();
    }

    void end(bool isGlowing)
    {
        var isLevelLeft = _wrapper.stage == null;
        if (isLevelLeft) return;

        Repository.getInstance().soundManager.playSound(Sounds.MOTION_MOVE_SINGLE);
        _border.drawAllInnerAtBack(false, updateNow: false);
        _wrapper.udateFieldView();
        _fences.updateCells();
        _wrapper.toogleVisibilityOfHelpersLayers(true);
        _visibility.globalValidate();
        if (isGlowing) _wrapper.showGlow();
    }

    /// <summary>What the platform doesn't carry keeps its place, and now belongs to the cells that have come there.</summary>
    void updateUnionView(BoardPlatform platform)
    {
        var staying = _wrapper.cellLayers.FindAll(layer => !isCarried(layer, platform.data));
        for (var i = 0; i < platform.union.Count; i++)
        {
            var (cell, place) = (platform.union[i], platform.previousPositions[i]);
            if (_table.getCell(place.x, place.y) is not { } successor || successor == cell) continue;

            if (!platform.data.moveRuneOut) _cells.getCell(place.x, place.y)?.setRuneEscapeVisible(false, null);
            foreach (var layer in staying)
                if (layer is PlatformMovedCellLayer moved) moved.swap(cell, successor);
                else layer.updateCellGraphics(successor);
        }
    }

    PlatformAnimator createTweenCell(BoardPlatform platform)
    {
        var layers = _wrapper.cellLayers.FindAll(layer => isCarried(layer, platform.data));
        return new PlatformAnimator([.. platform.union.Select((cell, i) => new CellAnimator(
            cell, getMoveList(platform, i), platform.inTheta, _cells, _stones, layers))]);
    }

    static List<Position> getMoveList(BoardPlatform platform, int index) =>
        [platform.previousPositions[index], .. platform.moveCandidates.Select(places => places[index])];

    static bool isCarried(BaseCellLayer layer, PlatformData data) => layer.name switch
    {
        LayersSortOrder.LAYER_FIELD_SPECIAL_DROP_BIG or LayersSortOrder.LAYER_FIELD_CELLS_ARROWS => data.moveDrop,
        LayersSortOrder.LAYER_FIELD_TELEPORT_BOTTOM or LayersSortOrder.LAYER_FIELD_TELEPORT_TOP => data.moveTeleport,
        LayersSortOrder.LAYER_FIELD_RUNE_ESCAPE_TOP => data.moveRuneOut,
        LayersSortOrder.LAYER_FIELD_CLIMB_OUT => data.moveClimbEnd,
        _ => true,
    };
}
