using pellatrove.misc;

namespace pellatrove.net.methods;

/// <summary>Tells whether the player wants to hear sounds and music.</summary>
public class MethodUserSetSoundSettings : Method
{
    public MethodUserSetSoundSettings(bool sound, bool music) : base("user.setSoundSettings")
    {
        _delayed = true;
        setParams(new MethodParams { sound = sound, music = music });
    }

    public override void addParamsIntoDictionary(ValueMap map)
    {
        map["sound"] = _params!.sound;
        map["music"] = _params.music;
    }
}
