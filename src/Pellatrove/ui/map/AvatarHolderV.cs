namespace pellatrove.ui.map;

/// <summary>The player on a bonus location.</summary>
public class AvatarHolderV : AvatarHolder
{
    public override string getTemplateName() => "avatarHolderV.json";
}
