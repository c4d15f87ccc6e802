namespace pellatrove.graphics.wrapperAnimators;

/// <summary>A motion of views on the board, which a tween plays from 0 to 1.</summary>
public interface IWrapperAnimator
{
    /// <summary>Written, places the views as they are at that moment.</summary>
    float progress { get; set; }
}
