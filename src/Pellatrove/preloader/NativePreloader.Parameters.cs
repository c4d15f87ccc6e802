using dorrel.console;
using pellatrove.loader.nativeLoaders;
using pellatrove.localProgress;
using pellatrove.misc;
using pellatrove.net.methods;
using Platform;
using vantex.errors;

namespace pellatrove.preloader;

// The launch parameters: an answer of the server that was saved, or came with the program.
public partial class NativePreloader
{
    const string FLASH_VARS = MethodMobileLogin.SAVED;
    const string RESPONSE = "response";
    const string SOCIAL_PLATFORM = "socialPlatform";
    const string DEFAULT_PLATFORM = "GP";
    const string UNKNOWN_VERSION = "unkwnown";

    /// <summary>Takes what is needed before the application begins.</summary>
    void loadVarsFromEmbedFlashVars()
    {
        if (LocalDataProcessor.forceGetResponse(FLASH_VARS, embed: true) is not { } answer)
            throw new Error("Use dynamic downloader to download commands from server");

        var parameters = answer[RESPONSE] as ValueMap;
        var mode = text(ApplicationConfig.MODE);
        InternetExtension.PING_URL = text(ApplicationConfig.API_HOST) is { Length: > 0 } server ? server + "/ping" : "";
        if (mode is "rc" or "qa") LogConsole.AllowGesture();
        LocalDataHelper.mode = mode;
        NetworkLoadingItem.SERVER_VERSION = text(ApplicationConfig.SERVER_VERSION) is { Length: > 0 } version ? version : UNKNOWN_VERSION;
        PlatformInfo.setSocialPlatform(text(SOCIAL_PLATFORM) is { Length: > 0 } platform ? platform : DEFAULT_PLATFORM);

        string text(string name) => parameters?[name] as string ?? "";
    }

    /// <summary>The parameters for the application.</summary>
    public ValueMap getParamsDictionary()
    {
        LocalDataProcessor.enabled = true;
        var answer = LocalDataProcessor.getSavedResponse(FLASH_VARS);
        if (answer?[RESPONSE] is not ValueMap)
            answer = getUncheckedParameters(answer);

        var parameters = answer?[RESPONSE] as ValueMap ?? throw new Error($"There is no {FLASH_VARS} with a {RESPONSE}");
        parameters[SOCIAL_PLATFORM] ??= PlatformInfo.getSocialPlatform();
        return parameters;
    }

    /// <summary>Better parameters that were changed than no game. Whoever gets the log sees what was wrong with them.</summary>
    static ValueMap? getUncheckedParameters(ValueMap? verified)
    {
        Cc.log("local config.flashVars:");
        Cc.log(LocalDataProcessor.forceGetRawResponce(FLASH_VARS, embed: false));
        Cc.log("embed config.flashVars:");
        Cc.log(LocalDataProcessor.forceGetRawResponce(FLASH_VARS, embed: true));
        Cc.warn(verified == null ? "config.flashVars is empty!" : "config.flashVars['response'] is empty!");

        Cc.log("try get local config.flashVars without hash check");
        var answer = LocalDataProcessor.forceGetResponse(FLASH_VARS, embed: false);
        if (answer == null) Cc.warn("local config.flashVars is empty!");
        if (answer?[RESPONSE] is not ValueMap)
        {
            Cc.log("try get embed config.flashVars without hash check");
            answer = LocalDataProcessor.forceGetResponse(FLASH_VARS, embed: true);
            if (answer?[RESPONSE] is not ValueMap)
                Cc.warn(answer == null ? "embed config.flashVars is empty!" : "embed config.flashVars['response'] is empty!");
        }
        JSCallbackManagerNative.sendLog("flashVars", immediately: true);
        return answer;
    }
}
