namespace pellatrove.game.stoneGenerators;

/// <summary>The drop rules that hold while the camera stands at one place.</summary>
public record StoneGeneratorGroupsForCameras(int cameraPosX, int cameraPosY, StoneGeneratorGroup group);
