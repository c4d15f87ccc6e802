namespace pellatrove.sound;

/// <summary>Plays the sounds and the music of the game.</summary>
[NotBuiltYet]
public class SoundManager
{
    public virtual void playSound(string id)
    {
    }

    public virtual void playMusic(string id)
    {
    }
}
