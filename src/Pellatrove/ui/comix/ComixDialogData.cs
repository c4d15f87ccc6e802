namespace pellatrove.ui.comix;

/// <summary>A short film that a level can show before it starts.</summary>
public class ComixDialogData(string pDisplayName, string pKey, string? pSwfName)
{
    public static readonly ComixDialogData NONE = new("None", "none", null);
    public static readonly ComixDialogData BOSS_01 = new("Boss 01", "boss_01", "quorlinLibs/comix/boss_01.zip");
    public static readonly ComixDialogData BOSS_02 = new("Boss 02", "boss_02", "quorlinLibs/comix/boss_02.zip");

    public static readonly List<ComixDialogData> AVALIABLE_COMIXES = [NONE, BOSS_01, BOSS_02];

    public string displayName = pDisplayName;

    /// <summary>The name by which levels call it, and that of its clip.</summary>
    public string key = pKey;

    /// <summary>The pack in which the film lies.</summary>
    public string? swfName { get; } = pSwfName;

    /// <summary><see cref="NONE"/> for an unknown name.</summary>
    public static ComixDialogData findByKey(string? key) => AVALIABLE_COMIXES.Find(comix => comix.key == key) ?? NONE;
}
