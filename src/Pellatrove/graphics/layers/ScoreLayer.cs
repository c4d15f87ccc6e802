using System.Globalization;
using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.domain;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.events;
using pellatrove.game.hero;
using pellatrove.sound;
using quorlin.display;
using quorlin.text;
using vantex.errors;
using vantex.events;
using vantex.geom;

namespace pellatrove.graphics.layers;

/// <summary>Writes scores and praise over the board.</summary>
public class ScoreLayer : BaseLayer, IScoreLayer
{
    public const int SCORE_SIZE = 24;

    // In seconds.
    public const float FLOATING_TIME = 0.9f;
    public const float COMPLEMENT_TIME = 1.5f;
    public const float WELL_PLAYED_TIME = 1.5f;

    const int PRAISE_SIZE = 26;
    const float LINE = 20;

    /// <summary>How far above their cell scores start, and when a bonus appears there, which they must not hide.</summary>
    const float START = 25, START_OVER_BONUS = 70;

    /// <summary>What a text grows to while it fades.</summary>
    const float GROWN = 1.5f;

    /// <summary>The size of the ribbon behind praise, and behind all else that is said.</summary>
    const float SMALL = 0.75f, LARGE = 1;

    /// <summary>From one ribbon to another that comes meanwhile.</summary>
    const float ROW = 72;

    [Injected] protected CellsLayer _grid;
    [Injected] protected FieldTable _fieldTable;
    [Injected] protected CameraController _cameraController;
    [Injected] protected IEventDispatcher _ed;

    protected Rectangle _fieldRect = new(0, 0, 0, 0);

    public ScoreLayer() : base(LayersSortOrder.LAYER_FIELD_SCORES) => touchable = false;

    /// <summary>What lies behind praise. The board doesn't sort what lies in one layer.</summary>
    public BaseLayer ribbons { get; } = new(LayersSortOrder.LAYER_FIELD_RIBBONS) { touchable = false };

    /// <summary>What is seen of the board, in its pixels.</summary>
    public virtual Rectangle fieldRect { set => _fieldRect = value; }

    // Scores

    /// <summary>One line for each score, of which the first stands on top. All rise.</summary>
    public virtual void showScores(Explosion explosion)
    {
        var center = onLayer(_grid.getPoint(explosion.posX, explosion.posY));
        var scores = explosion.scores;
        // In the upper row they would leave the window.
        var top = explosion.createdBonus == null ? center.y - START : Math.Max(center.y - START_OVER_BONUS, 0);
        for (var i = 0; i < scores.Count; i++)
            addTextField(write(scores[i].value),
                new Point(center.x, top + LINE * i),
                new Point(center.x, center.y - 115 - LINE * (scores.Count - 1 - i)), SCORE_SIZE, FLOATING_TIME);
    }

    public virtual void showScore(GameStone stone, int score) => showScore(_grid.getPoint(stone.posX, stone.posY), score);

    /// <param name="point">In pixels of the board.</param>
    public virtual void showScore(Point point, int score)
    {
        var place = onLayer(point);
        addTextField(write(score), new Point(place.x, place.y - 60), new Point(place.x, place.y - 80), SCORE_SIZE, FLOATING_TIME);
    }

    static string write(int score) => score.ToString(CultureInfo.InvariantCulture);

    /// <summary>The cells move under the window, the scores don't.</summary>
    Point onLayer(Point point) => new(point.x + _grid.x, point.y + _grid.y);

    // Praise. Who only tries out a level gets none.

    public virtual void showComplement(int score)
    {
        if (getComplement(score) is not { } praise || ApplicationConfig.getInstance().isEditor) return;

        Repository.getInstance().soundManager.playSound(Sounds.NOTIFICATIONS[praise.id - 1]);
        _ed.dispatchEvent(new HeroEvent(HeroEvent.PLAY, HeroState.SUCCESSFUL_MOVE));
        showComplementInternal(praise, COMPLEMENT_TIME, SMALL);
    }

    /// <summary>The highest praise that a move's score has earned, if any.</summary>
    public virtual ComplementData? getComplement(int score) => getComplements().FindLast(praise => praise.from <= score);

    /// <summary>The praises of this game, the lowest first.</summary>
    public virtual List<ComplementData> getComplements() => throw new Error("Override me");

    public virtual bool showWellPlayedComplement()
    {
        if (ApplicationConfig.getInstance().isEditor) return false;

        Repository.getInstance().soundManager.playJingle(Sounds.WIN_JINGLE);
        showComplementInternal(ComplementData.WELL_PLAYED, WELL_PLAYED_TIME, LARGE);
        return true;
    }

    /// <summary>Says whose turn it is.</summary>
    public virtual void showTurn(ComplementData data, float time) => showComplementInternal(data, time, LARGE);

    /// <summary>Below what is still said at the same time.</summary>
    public virtual void showComplementInternal(ComplementData data, float time, float ribbonSize)
    {
        var place = getPoint();
        while (ribbons.children.Any(ribbon => ribbon.y == place.y)) place.y += ROW;

        var text = addTextField(data.text, place, place, PRAISE_SIZE, time);
        var ribbon = new PraiseRibbon(text.textBounds.width, ribbonSize) { x = place.x, y = place.y };
        ribbons.addChild(ribbon);
        TweenLite.to(ribbon, time, floating(place.y).onComplete(() => ribbon.removeFromParent(true)));
    }

    /// <summary>The middle of what is seen of the board.</summary>
    public virtual Point getPoint()
    {
        if (!_cameraController.hasAnyCamera())
            return new Point(_fieldRect.x + _fieldRect.width / 2, _fieldRect.y + _fieldRect.height / 2);

        var seen = _fieldTable.activeArea;
        return new Point(
            (seen.boundsX - seen.posX) * 0.5f * CellsLayer.CELL_SIZE, (seen.boundsY - seen.posY) * 0.5f * CellsLayer.CELL_SIZE);
    }

    // Texts

    /// <summary>Lets a text float, below those that are there already, until it has faded.</summary>
    public virtual TextField addTextField(string text, Point pointFrom, Point pointTo, int size, float time)
    {
        var field = ScoreTextPool.get(text, size);
        (field.x, field.y) = (pointFrom.x, pointFrom.y);
        addChildAt(field, 0);
        TweenLite.to(field, time, floating(pointTo.y).onCompleteWParams(cleanUp, field));
        return field;
    }

    static TweenLiteVars floating(float y) => new TweenLiteVars().prop("y", y).scale(GROWN).prop("alpha", 0).ease(Power1.easeIn);

    public virtual void cleanUp(TextField field)
    {
        removeChild(field);
        ScoreTextPool.put(field.text, (int)field.fontSize, field);
    }

    /// <summary>Drops all texts. Their motion must not bring them back to the pool.</summary>
    public virtual void clear()
    {
        for (var i = 0; i < numChildren; i++) TweenLite.killTweensOf(getChildAt(i));
        removeChildren(dispose: true);
    }

    public override void dispose()
    {
        if (mDisposed) return;

        clear();
        base.dispose();
    }
}
