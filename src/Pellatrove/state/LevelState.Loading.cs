using System.Globalization;
using dorrel.console;
using pellatrove.assets;
using pellatrove.domain;
using pellatrove.domain.answers;
using pellatrove.game;
using pellatrove.game.controllers;
using pellatrove.game.requirements;
using pellatrove.loader;
using pellatrove.localProgress.user;
using pellatrove.location;
using pellatrove.misc;
using pellatrove.net;
using pellatrove.net.methods;
using vantex.events;

namespace pellatrove.state;

/// <remarks>This part gets the level and its files.</remarks>
public partial class LevelState
{
    /// <summary>What the server answers after the player has gone elsewhere doesn't count.</summary>
    bool isCurrent => _stateManager.currentState == this;

    /// <summary>The level comes from the device, and not with the server's answer.</summary>
    bool _hasOwnText;

    /// <summary>Whoever loses the level loses a life. That is settled when it begins: unlimited lives may end on the way.</summary>
    public bool costsLife { get; private set; }

    static string backgroundOf(DataSources level) =>
        CoreLoader.PATH_BACK_LEVEL + level.backgroundId.ToString(CultureInfo.InvariantCulture);

    // The level

    public override bool needLoadServerData() => true;

    public override void loadServerData() => setLevel(_repository.selectedLevel ?? "");

    /// <param name="levelName">As <see cref="domain.Repository.selectedLevel"/> has it.</param>
    public virtual void setLevel(string levelName)
    {
        Cc.logch(_debugChannelName, "set level:", levelName);
        _level = LevelName.numberOf(levelName);
        _dataSources = new DataSources();
        if (_levelsManager.hasLevel(_level) || !loadArchive()) onLevelsLibComplete(null);
    }

    /// <returns>Whether there is one to wait for.</returns>
    bool loadArchive()
    {
        if (LocationManager.getLocationFromLevel(_level, allowNull: true) is not { } location
            || !_coreLoader.loadLocationLevels(location.location)) return false;

        _coreLoader.loader.addEventListener(CoreResourceLoader.COMPLETE, onLevelsLibComplete);
        _coreLoader.loader.start();
        return true;
    }

    public virtual void onLevelsLibComplete(Event? e)
    {
        _coreLoader.loader.removeEventListener(CoreResourceLoader.COMPLETE, onLevelsLibComplete);
        if (!isCurrent) return;

        Cc.logch(_debugChannelName, "<< load level:", _level);
        _hasOwnText = ApplicationConfig.getInstance().isMobile && _levelsManager.hasLevel(_level);
        // Before a life is at stake.
        if (_hasOwnText && !readLevel(() => _levelsManager.getLevelData(_level, chechHash: true)))
        {
            Delayed.call1(0, onLevelBeginNetworkErrorCancel, (MethodQueueNode?)null);
            return;
        }
        costsLife = MethodLevelBegin.costsLife(LocalUserDataProcessor.getInstance());
        var begin = new MethodLevelBegin(
            _level, ApplicationConfig.getInstance().testAB, data?.addLevel ?? false, sendLevel: !_hasOwnText);
        begin.setOnNetworkErrorHandlers(onLevelBeginNetworkErrorRetry, onLevelBeginNetworkErrorCancel);
        ApiConnector.getInstance().call(begin, levelBeginResponse);
    }

    public virtual void onLevelBeginNetworkErrorRetry(MethodQueueNode methodQueueNode)
    {
        if (isCurrent) ApiConnector.getInstance().call(methodQueueNode.method, methodQueueNode.callback);
    }

    /// <summary>The level can't begin: back to the map.</summary>
    /// <param name="methodQueueNode">The call that failed, if it was one.</param>
    public virtual void onLevelBeginNetworkErrorCancel(MethodQueueNode? methodQueueNode)
    {
        if (!isCurrent) return;

        ApplicationLayers.getInstance().clickBlocker.unlockAll();
        methodQueueNode?.method.clearOnNetworkErrorHandlers();
        dispatchEvent(new StateEvent(StateEvent.REQUEST_RELOAD_STATE, MAP_STATE, new GameStateData { location = location }));
    }

    public virtual void levelBeginResponse(ValueMap data)
    {
        if (!isCurrent) return;

        Cc.logch(_debugChannelName, ">> load level: response");
        if (data.ContainsKey("error"))
            Cc.errorch(_debugChannelName, "call 'level.begin' fault:", ApiConnector.describeError(data));
        else if (_hasOwnText || readLevel(() => data.response()?.text("data") ?? ""))
        {
            onLevelLoaded();
            return;
        }
        // A level that hasn't been played costs nothing.
        LocalUserDataProcessor.getInstance().user.checkReservedLives(false);
        onLevelBeginNetworkErrorCancel(null);
    }

    /// <returns>Whether it can be played.</returns>
    bool readLevel(Func<string> text)
    {
        var name = $"level {_level}";
        try
        {
            _dataSources = LevelFileException.naming(name, () =>
            {
                var source = text();
                // What a board was built from may have changed with it.
                LevelCheck.require(name, read(source), context);
                return read(source);
            });
            return true;
        }
        catch (LevelFileException fault)
        {
            Cc.errorch(_debugChannelName, fault.Message);
            return false;
        }
    }

    static DataSources read(string text)
    {
        var level = new DataSources();
        level.parseData(text);
        return level;
    }

    public virtual void onLevelLoaded()
    {
        Cc.logch(_debugChannelName, "level loaded");
        dispatchEvent(new Event(COMPLETE_LOAD_SERVER_DATA));
    }

    // Its files

    public override bool needLoad() => true;

    public override CoreResourceLoader load()
    {
        if (!_coreLoader.levelSoundReady) _coreLoader.loadFieldSound();
        if (AssetManager.getTexture(backgroundOf(_dataSources)) == null) _coreLoader.loadFieldBackground(_dataSources.backgroundId);
        if (getListToLoad(_dataSources) is { Count: > 0 } animations) _coreLoader.loadBossAnimations(animations);
        _coreLoader.loadFriendsPhoto();
        return _coreLoader.loader;
    }

    /// <summary>The animations of the opponents in a fight.</summary>
    public virtual List<string> getListToLoad(DataSources ds) =>
        LevelCompleteController.findRequirementByType(ds.requirements, RequirementTypes.BOSS_FIGHT)?.bossSettings?.animations ?? [];

    List<string> picturesOf(DataSources level) => [backgroundOf(level), CoreLoader.USUAL_BACKGROUND, .. getListToLoad(level)];

    public override void lockStateAssets()
    {
        AssetManager.lockAsset(CoreLoader.SOUNDS_FIELD_CORE);
        picturesOf(_dataSources).ForEach(AssetManager.lockAsset);
        if (_dataSourcesToUnlock != null) unlockStateAssets();
    }

    /// <summary>On a device with little memory, the sounds go with the last level.</summary>
    public override void unlockStateAssets()
    {
        if (_dataSourcesToUnlock is not { } level) return;

        Cc.log("LevelState :: unlockStateAssets");
        picturesOf(level).ForEach(static name => AssetManager.unlockAsset(name));
        if (ApplicationConfig.getInstance().isMobile && AssetManager.unlockAsset(CoreLoader.SOUNDS_FIELD_CORE))
            _coreLoader.unloadFieldSound();
        _dataSourcesToUnlock = null;
    }
}
