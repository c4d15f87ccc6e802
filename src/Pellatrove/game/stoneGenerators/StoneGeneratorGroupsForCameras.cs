namespace pellatrove.game.stoneGenerators;

/// <summary>The drop rules that hold while the camera stands at one place.</summary>
public class StoneGeneratorGroupsForCameras(int cameraPosX, int cameraPosY, StoneGeneratorGroup group)
{
    public int cameraPosX = cameraPosX;
    public int cameraPosY = cameraPosY;
    public StoneGeneratorGroup group = group;
}
