using injection;
using quorlin.display;

namespace pellatrove.ui.map;

/// <summary>A friend on the map, to whom the player can send a life.</summary>
public class AvatarHolderF : AvatarHolder
{
    [Element("SendLifesBtnBg")] protected DisplayObject _sendLifeButton;

    public AvatarHolderF() => useHandCursor = true;

    public override string getTemplateName() => "avatarHolderF.json";

    public override void onUIInitialized()
    {
        base.onUIInitialized();
        _sendLifeButton.visible = true;
    }

    public override void toggleButtonLife(bool visible)
    {
        _sendLifeButton.visible = visible;
        base.toggleButtonLife(visible);
    }

    public override bool canSendLife() => _sendLifeButton.visible;
}
