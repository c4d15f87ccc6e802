using corvant;
using corvant.data;
using injection;
using pellatrove.game.controllers;
using pellatrove.game.data;
using pellatrove.game.events;
using pellatrove.matrix;
using quorlin.display;
using vantex.geom;
using Event = vantex.events.Event;
using IEventDispatcher = vantex.events.IEventDispatcher;

namespace pellatrove.graphics.layers;

/// <summary>The posters under the ice. One that has come free leaves for its goal.</summary>
public class PostersLayer : BaseCellLayer, IVisibleClipLayer
{
    const string PICTURE = "poster_3x6";

    /// <summary>Seconds for which a poster still hangs under the stones that are blown away, and in which it fades.</summary>
    const float STAY = 0.3f, FADE = 0.1f;

    [Injected] protected PosterController _controller;
    [Injected] protected ScoreLayer _score;
    [Injected] protected CellsLayer _grid;
    [Injected] protected FieldItemsVisibilityController _visibility;
    [Injected] protected IEventDispatcher _ed;

    protected Table<Poster> _posterTable = new(0, 0);
    protected readonly Dictionary<Poster, Sprite> _posterImages = [];

    public PostersLayer() : base(LayersSortOrder.LAYER_FIELD_POSTERS)
    {
        touchable = false;
        riding = new RidingPosters(this);
    }

    /// <summary>The posters as belts see them.</summary>
    public BaseCellLayer riding { get; }

    [AfterInjection]
    public virtual void createdPostersView()
    {
        _posterTable = new Table<Poster>(_table.width, _table.height);
        foreach (var poster in _controller.allPosters)
        {
            _posterImages[poster] = drawPoster(poster);
            putPosterImageIntoMatrix(poster);
        }
        _ed.addEventListener(PosterEvent.REMOVE_POSTER, onRemovePoster);
    }

    public override void dispose()
    {
        riding.dispose();
        base.dispose();
    }

    // Pictures

    /// <summary>The one picture there is, stretched over the poster; over a wide one, it lies on its side.</summary>
    public virtual Sprite drawPoster(Poster poster)
    {
        var image = StoneAssets.getInstance()!.getImageFromAtlas(PICTURE);
        (image.scaleX, image.scaleY) = scaleOf(poster);
        if (isWide(poster)) image.rotation = -MathF.PI / 2;

        var view = new Sprite();
        view.addChild(image);
        var middle = middleOf(poster);
        (view.x, view.y) = (middle.x, middle.y);
        addChild(view);
        return view;
    }

    public static bool isWide(Poster poster) => poster.size.width > poster.size.height;

    public static Point middleOf(Poster poster)
    {
        var (x, y) = CellsLayer.center(
            poster.cellTopLeft.posX + (poster.size.width - 1) / 2f, poster.cellTopLeft.posY + (poster.size.height - 1) / 2f);
        return new Point(x, y);
    }

    /// <summary>What part of its full size, three cells by six, the picture has on a poster: across, and along its longer side.</summary>
    public static (float across, float along) scaleOf(Poster poster)
    {
        var (across, along) = (Math.Min(poster.size.width, poster.size.height), Math.Max(poster.size.width, poster.size.height));
        return ((across - 2 * getOffsetForPoster(across * along) / (float)CellsLayer.CELL_SIZE) / 3, along / 6f);
    }

    /// <summary>How far posters of some sizes keep from the sides of their cells, so that the picture keeps its shape.</summary>
    /// <param name="posterArea">In cells.</param>
    public static int getOffsetForPoster(int posterArea) => posterArea switch
    {
        6 => 14,
        15 => 16,
        _ => 0,
    };

    public virtual void putPosterImageIntoMatrix(Poster poster)
    {
        for (var x = poster.cellTopLeft.posX; x <= poster.cellBottomRight.posX; x++)
            for (var y = poster.cellTopLeft.posY; y <= poster.cellBottomRight.posY; y++) _posterTable.putItem(x, y, poster);
    }

    /// <summary>Cells may have moved.</summary>
    public virtual void synkPosterTable()
    {
        if (_posterImages.Count == 0) return;

        _posterTable.dispose();
        foreach (var (poster, view) in _posterImages)
        {
            putPosterImageIntoMatrix(poster);
            var middle = middleOf(poster);
            (view.x, view.y) = (middle.x, middle.y);
        }
    }

    public override DisplayObject? getView(int posX, int posY) =>
        _posterTable.getItem(posX, posY) is { } poster ? _posterImages.GetValueOrDefault(poster) : null;

    public override DisplayObject? getClone(DisplayObject view)
    {
        var poster = _posterImages.First(shown => shown.Value == view).Key;
        var copy = drawPoster(poster);
        removeChild(copy);
        return copy;
    }

    public override bool getRevert() => false;

    // A poster has come free

    public virtual void onRemovePoster(Event @event)
    {
        var poster = ((PosterEvent)@event).poster;
        _score.showScore(_grid.getPosterCenterPoint(poster), _controller.getScore(poster));
        if (_posterImages.Remove(poster, out var view))
            TweenLite.to(view, FADE, new TweenLiteVars().prop(nameof(view.alpha), 0).delay(STAY)
                .onComplete(() => view.removeFromParent(dispose: true)));
        _ed.dispatchEvent(new GameEvent(GameEvent.POSTER_FLY, poster));
    }

    // The window

    /// <summary>A poster is seen as long as one of its cells is.</summary>
    public virtual void updateVisibility(int posX, int posY, bool visibility)
    {
        if (getView(posX, posY) is { } view)
            view.visible = visibility
                || _posterTable.getItem(posX, posY)!.cells.Keys.Any(cell => _visibility.visiblePosition(cell.posX, cell.posY));
    }

    public virtual bool hasAnyClipVisibleItem() => _posterImages.Count > 0;

    /// <summary>A belt takes a poster along by its upper left cell only. The board knows already where it will hang.</summary>
    sealed class RidingPosters(PostersLayer posters) : BaseCellLayer(LayersSortOrder.LAYER_FIELD_POSTERS)
    {
        public override DisplayObject? getView(int posX, int posY)
        {
            if (posters.getView(posX, posY) is not { } view) return null;

            var poster = posters._posterTable.getItem(posX, posY)!;
            var (x, y) = CellsLayer.center(posX + (poster.size.width - 1) / 2f, posY + (poster.size.height - 1) / 2f);
            var stays = poster.cellTopLeft.posX == posX && poster.cellTopLeft.posY == posY;
            return (view.x, view.y) == (x, y) && !stays ? view : null;
        }

        public override DisplayObject? getClone(DisplayObject view) => posters.getClone(view);

        public override bool getRevert() => false;
    }
}
