namespace pellatrove.net.methods;

/// <summary>Asks what can be won in the lotteries.</summary>
public class MethodConfigLottery : Method
{
    public MethodConfigLottery() : base("config.lottery")
    {
        _maxTries = MULTI_TRIES;
        _delayed = true;
    }
}
