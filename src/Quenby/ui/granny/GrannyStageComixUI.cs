namespace quenby.ui.granny;

/// <summary>During the comic there is only the way out.</summary>
public class GrannyStageComixUI : GrannyStageUIBase
{
    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _spBottom.visible = false;
    }
}
