using rigwell.fast;
using rigwell.objects;
using rigwell.textures;
using rigwell.utils;
using vantex.errors;
using vantex.events;

namespace rigwell.factories;

/// <summary>Keeps skeletons and their atlases by name, and builds armatures from them.</summary>
/// <remarks>Subclasses say what an armature shows itself with. Sends "complete" when a skeleton has been read.</remarks>
public abstract class BaseFactory : EventDispatcher
{
    protected readonly Dictionary<string, RigwellData> rigwellDataDic = [];
    protected readonly Dictionary<string, ITextureAtlas> textureAtlasDic = [];

    /// <param name="disposeData">Whether the skeletons and atlases end as well.</param>
    public virtual void dispose(bool disposeData = true)
    {
        if (disposeData)
        {
            foreach (var data in rigwellDataDic.Values)
                data.dispose();
            foreach (var atlas in textureAtlasDic.Values)
                atlas.dispose();
        }
        rigwellDataDic.Clear();
        textureAtlasDic.Clear();
    }

    public virtual RigwellData? getSkeletonData(string name) => rigwellDataDic.GetValueOrDefault(name);

    /// <param name="name">None for the data's own.</param>
    public virtual void addSkeletonData(RigwellData data, string? name = null) =>
        register(rigwellDataDic, data, name ?? data?.name);

    public virtual void removeSkeletonData(string name) => rigwellDataDic.Remove(name);

    public virtual ITextureAtlas? getTextureAtlas(string name) => textureAtlasDic.GetValueOrDefault(name);

    /// <param name="name">None for the atlas's own.</param>
    public virtual void addTextureAtlas(ITextureAtlas atlas, string? name = null) =>
        register(textureAtlasDic, atlas, name ?? atlas?.name);

    public virtual void removeTextureAtlas(string name) => textureAtlasDic.Remove(name);

    /// <summary>An armature with everything that all its animations use; none if there is no such armature.</summary>
    /// <param name="isMesh">Draws all its pictures as one mesh. It can't show other armatures then.</param>
    /// <param name="fromRigwellDataName">None for the first skeleton that has the armature.</param>
    /// <param name="fromTextureAtlasName">None for the skeleton's own.</param>
    /// <param name="skinName">None for the first skin.</param>
    public virtual FastArmature? buildFastArmature(string armatureName, bool isMesh = false, string? fromRigwellDataName = null,
        string? fromTextureAtlasName = null, string? skinName = null) =>
        build(armatureName, isMesh, null, true, fromRigwellDataName, fromTextureAtlasName, skinName);

    /// <summary>An armature with only what some of its animations use.</summary>
    /// <param name="allowChange">Whether it may build more when another animation is played.</param>
    /// <inheritdoc cref="buildFastArmature"/>
    public virtual FastArmature? buildPartialFastArmature(string armatureName, bool isMesh, IReadOnlyList<string> animationsArray,
        bool allowChange, string? fromRigwellDataName = null, string? fromTextureAtlasName = null, string? skinName = null) =>
        build(armatureName, isMesh, animationsArray, allowChange, fromRigwellDataName, fromTextureAtlasName, skinName);

    /// <param name="animationsArray">None for a whole armature.</param>
    /// <inheritdoc cref="buildPartialFastArmature"/>
    public virtual FastArmature buildFastArmatureUsingArmatureDataFromTextureAtlas(bool isMesh, RigwellData rigwellData,
        ArmatureData armatureData, ITextureAtlas textureAtlas, string? skinName = null,
        IReadOnlyList<string>? animationsArray = null, bool allowChange = true)
    {
        var armature = generateFastArmature(isMesh);
        armature.name = armatureData.name;
        armature.rigwellData = rigwellData;
        armature.armatureData = armatureData;
        armature.animation.animationDataList = armatureData.animationDataList;
        armature.animation.animationDataObj = armatureData.animationDataObj;
        armature.factory = this;
        armature.atlas = textureAtlas;
        armature.allowChange = allowChange;
        armature.setPartial(animationsArray != null);
        armature.buildFastBones(animationsArray);
        buildFastSlots(armature, skinName, animationsArray);
        armature.advanceTime(0);
        return armature;
    }

    public virtual RigwellData? findFirstRigwellData() => rigwellDataDic.Values.FirstOrDefault();

    /// <summary>Reads a skeleton and its atlas, and keeps both under the skeleton's name.</summary>
    /// <remarks>When either can't be read, nothing is kept.</remarks>
    public virtual void readGfxObkect(GfxObject gfx)
    {
        var skeleton = gfx.skeletonData as RigwellData ?? DataParser.parseData(gfx.skeletonData) ?? throw new ArgumentError("No skeleton to read");
        var data = new DecompressedData
        {
            name = skeleton.name,
            rigwellData = skeleton,
            textureAtlasData = gfx.textureData,
            textureAtlas = gfx.textureAtlas,
        };
        data.addEventListener(Event.COMPLETE, parseCompleteHandler);
        data.DispatchCompleteEvent();
    }

    public abstract ITextureAtlas generateTextureAtlas(object? content, object? textureAtlasRawData);

    /// <summary>An armature without bones, and with nothing to see yet.</summary>
    public abstract FastArmature generateFastArmature(bool isMesh);

    public abstract FastSlot generateFastSlot();

    /// <summary>A slot for an armature that is one mesh.</summary>
    public abstract FastSlot generateMeshFastSlot();

    /// <summary>What shows a picture of the atlas; none if the atlas lacks it.</summary>
    /// <param name="pivotX">NaN, like the other, for the picture's middle.</param>
    public abstract object? generateDisplay(ITextureAtlas textureAtlas, string fullName, float pivotX, float pivotY);

    /// <summary>The same for an armature that is one mesh.</summary>
    /// <inheritdoc cref="generateDisplay"/>
    public abstract object? generateMeshDisplay(ITextureAtlas textureAtlas, string fullName, float pivotX, float pivotY);

    /// <summary>Finds the armature, and the skeleton that it belongs to.</summary>
    /// <param name="rigwellDataName">None for the first skeleton that has the armature.</param>
    /// <returns>Whether there is such a skeleton.</returns>
    protected virtual bool fillBuildArmatureDataPackageArmatureInfo(string armatureName, string? rigwellDataName,
        BuildArmatureDataPackage package)
    {
        rigwellDataName ??= rigwellDataDic.FirstOrDefault(entry => entry.Value.getArmatureDataByName(armatureName) != null).Key;
        if (rigwellDataName == null || getSkeletonData(rigwellDataName) is not { } skeleton)
            return false;
        (package.rigwellDataName, package.rigwellData) = (rigwellDataName, skeleton);
        package.armatureData = skeleton.getArmatureDataByName(armatureName);
        return true;
    }

    /// <param name="fromTextureAtlasName">None for the skeleton's own.</param>
    protected virtual void fillBuildArmatureDataPackageTextureInfo(string? fromTextureAtlasName, BuildArmatureDataPackage package) =>
        package.textureAtlas = getTextureAtlas(fromTextureAtlasName ?? package.rigwellDataName!);

    /// <summary>An armature without the skin stays without slots.</summary>
    protected virtual void buildFastSlots(FastArmature armature, string? skinName, IReadOnlyList<string>? animationsArray)
    {
        if (armature.armatureData.getSkinData(skinName) == null)
            return;
        armature.setSkin(skinName);
        armature.buildSlotsForAnimations(animationsArray, true);
    }

    /// <summary>Makes the atlas, and takes in both.</summary>
    protected virtual void parseCompleteHandler(Event @event)
    {
        var data = (DecompressedData)@event.target!;
        data.removeEventListener(Event.COMPLETE, parseCompleteHandler);
        var atlas = generateTextureAtlas(data.textureAtlas, data.textureAtlasData);
        addSkeletonData(data.rigwellData!);
        addTextureAtlas(atlas, data.name);
        data.dispose();
        DispatchCompleteEvent();
    }

    FastArmature? build(string armatureName, bool isMesh, IReadOnlyList<string>? animations, bool allowChange,
        string? skeletonName, string? atlasName, string? skinName)
    {
        var package = new BuildArmatureDataPackage();
        if (fillBuildArmatureDataPackageArmatureInfo(armatureName, skeletonName, package))
            fillBuildArmatureDataPackageTextureInfo(atlasName, package);
        return package is { rigwellData: { } skeleton, armatureData: { } armature, textureAtlas: { } atlas }
            ? buildFastArmatureUsingArmatureDataFromTextureAtlas(
                isMesh, skeleton, armature, atlas, skinName, animations, allowChange)
            : null;
    }

    static void register<T>(Dictionary<string, T> registry, T value, string? name)
    {
        if (value == null)
            throw new ArgumentError();
        if (name == null)
            throw new ArgumentError("Unnamed data!");
        if (!registry.TryAdd(name, value))
            throw new ArgumentError();
    }
}
