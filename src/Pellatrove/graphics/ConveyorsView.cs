using corvant;
using corvant.data;
using corvant.easing;
using injection;
using pellatrove.game.core.controllers.conveyor;
using pellatrove.graphics.layers;
using pellatrove.graphics.wrapperAnimators;
using pellatrove.sound;

namespace pellatrove.graphics;

/// <summary>Moves belts on the screen, with all that they carry.</summary>
public class ConveyorsView : IConveyorsView
{
    [Injected] protected IInjector _injector;
    [Injected] protected FieldWrapper _wrapper;
    [Injected] protected ConveyorLayer _conveyorLayer;
    [Injected] protected SwapblockLayer _swapblockLayer;
    [Injected] protected FieldItemsVisibilityController _visibilityController;
    [Injected] protected SoundManager _soundManager;

    public virtual void move(List<Conveyor> conveyors, Action onComplete)
    {
        List<ContainerConveyorAnimator> animators = [];
        var showing = new Showing(this, "the move of belts", () =>
        {
            animators.ForEach(static animator => animator.complete());
            _wrapper.udateFieldView();
            _swapblockLayer.updateCells();
            _visibilityController.globalValidate();
            onComplete();
        });
        _swapblockLayer.hideMovedCorners([.. conveyors.SelectMany(static conveyor => conveyor.union)]);
        foreach (var conveyor in conveyors)
        {
            var animator = new ContainerConveyorAnimator(conveyor);
            _injector.injectInto(animator);
            animators.Add(animator);
            var seconds = animator.getTime();
            _conveyorLayer.play(conveyor.union, conveyor.steps);
            showing.play(seconds, ended => TweenLite.to(animator, seconds,
                new TweenLiteVars().prop(nameof(animator.progress), 1).ease(Linear.easeNone).onComplete(ended)));
        }
        _soundManager.playSound(Sounds.BELT_MOVE);
        showing.begun();
    }
}
