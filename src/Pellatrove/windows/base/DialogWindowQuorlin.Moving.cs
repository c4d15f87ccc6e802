/*
 * Runs two kinds of movement. Those of the whole dialog share _currentTimeLine, and each start
 * ends the one before, so opening, idling and closing don't overlap. Those of a single layer each
 * get their own timeline, kept in a list until it completes, and may run beside the others. Both
 * kinds are killed in dispose.
 */
using corvant;
using pellatrove.game;
using pellatrove.ui.constructor.data;
using quorlin.display;

namespace pellatrove.windows.@base;

/// <remarks>This part plays the movements that a layout may describe, beside those with which all dialogs open and close.</remarks>
public partial class DialogWindowQuorlin
{
    public const string IDLE_TWEEN = "idle";
    public const string OPEN_TWEEN = "open";
    public const string CLOSE_TWEEN = "close";

    protected readonly List<TimelineMax> _singleLayerTimeLines = [];
    protected TimelineMax? _currentTimeLine;

    public override void buildOrUpdateUI(TemplateData template)
    {
        // Ended before the layout is built or updated, so that the old movement doesn't go on
        // changing its objects.
        killOldTimeline();
        base.buildOrUpdateUI(template);
    }

    public void killOldTimeline()
    {
        _currentTimeLine?.kill();
        _currentTimeLine = null;
    }

    /// <returns>Seconds; so do the others.</returns>
    public virtual float playOpenTween() => play(OPEN_TWEEN);

    public virtual float playCloseTween()
    {
        // Otherwise a waiting idle call would start in the middle of closing and kill that
        // movement.
        Delayed.killCallsTo(playIdleTween);
        return play(CLOSE_TWEEN);
    }

    /// <summary>Goes on until the dialog closes.</summary>
    public virtual void playIdleTween()
    {
        var duration = play(IDLE_TWEEN);
        // With an idle movement of 2 seconds it calls itself again after 2 seconds. Without one
        // the duration is 0 and the repetition ends here.
        if (duration != 0) Delayed.call0(duration, playIdleTween);
    }

    /// <summary>Opens one layer, which from then on takes part in the movements of the whole dialog.</summary>
    public virtual float playOpenForLayer(string layerName)
    {
        if (getLayerTemplate(layerName) is not { } layer) return 0;

        _closedLayers?.Remove(layerName);
        // Visible before the movement starts, or it would not be seen. When closing, the layer is
        // hidden only after it, in completeSingleLayerTween.
        _namedObjects[layerName].visible = true;
        return play(layer, OPEN_TWEEN, isVisibleAfter: true);
    }

    public virtual float playCloseForLayer(string layerName)
    {
        // A layer that the template lacks changes nothing and takes 0 seconds.
        if (getLayerTemplate(layerName) is not { } layer) return 0;

        (_closedLayers ??= []).Add(layerName);
        return play(layer, CLOSE_TWEEN, isVisibleAfter: false);
    }

    public virtual void completeSingleLayerTween((DisplayObject layer, bool isVisible, TimelineMax timeline) @params)
    {
        @params.layer.visible = @params.isVisible;
        _singleLayerTimeLines.Remove(@params.timeline);
    }

    public override void dispose()
    {
        killOldTimeline();
        foreach (var timeline in _singleLayerTimeLines) timeline.kill();
        _singleLayerTimeLines.Clear();
        Delayed.killCallsTo(playIdleTween);
        base.dispose();
    }

    float play(string animation)
    {
        killOldTimeline();
        _currentTimeLine = new TimelineMax();
        var duration = (float)tweenLayers(_currentTemplate!.layers, animation, _currentTimeLine);
        _currentTimeLine.play();
        return duration;
    }

    float play(TemplateLayer layer, string animation, bool isVisibleAfter)
    {
        var timeline = new TimelineMax();
        var duration = (float)tweenLayer(layer, animation, timeline);
        // The timeline is passed along with its layer so that the callback can take just this one
        // from the list.
        timeline.onCompleteWParams(completeSingleLayerTween, (_namedObjects[layer.path!], isVisibleAfter, timeline));
        timeline.play();
        _singleLayerTimeLines.Add(timeline);
        return duration;
    }
}
