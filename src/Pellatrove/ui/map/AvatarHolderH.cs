namespace pellatrove.ui.map;

/// <summary>The player on the map.</summary>
public class AvatarHolderH : AvatarHolder
{
    public override string getTemplateName() => "avatarHolderH.json";
}
