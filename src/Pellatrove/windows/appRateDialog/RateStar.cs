/*
 * A star that passes a touch on to one callback and shows its state by its opacity. It doesn't
 * change its own state when touched; the owner does that through isChecked.
 */
using pellatrove.ui.constructor.elements;

namespace pellatrove.windows.appRateDialog;

/// <summary>One of the stars that the player gives the game.</summary>
public class RateStar : UIElement
{
    protected bool _isChecked = true;
    protected Action<RateStar>? _triggeredCallback;

    public virtual bool isChecked
    {
        get => _isChecked;
        set
        {
            // Setting it doesn't invoke the callback, so the owner can set all stars from within
            // it.
            _isChecked = value;
            alpha = value ? 1 : 0;
        }
    }

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        initTouch(false);
    }

    public virtual void setTriggeredCallback(Action<RateStar> callback) => _triggeredCallback = callback;

    public override void triggered() => _triggeredCallback?.Invoke(this);
}
