namespace pellatrove.net.methods;

/// <summary>Asks which steps in the social network are done.</summary>
public class MethodQuestSocialInfo : Method
{
    public MethodQuestSocialInfo() : base("quest.getSocialInfo") => setOnNetworkErrorHandlers(null, dummyNetworkErrorCallback);
}
