namespace pellatrove.ui.accrualsEffect;

/// <summary>Animations of what flies to a panel.</summary>
[NotBuiltYet]
public static class AccrualsEffect
{
    /// <summary>Makes the first one as quick as the others.</summary>
    public static void init() { }
}
