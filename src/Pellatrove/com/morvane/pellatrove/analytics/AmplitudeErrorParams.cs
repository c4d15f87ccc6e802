namespace com.morvane.pellatrove.analytics;

/// <summary>Takes the text of an error apart, so that equal ones are counted together.</summary>
[NotBuiltYet]
public class AmplitudeErrorParams(string message)
{
    public virtual string message { get; } = message;
    public virtual string details => message;
    public virtual string type => "";
    public virtual int level => 0;
}
