/*
 * Takes part in the round of networks without being chosen, since it reports no film.
 */
using pellatrove.misc;

namespace pellatrove.ad.providers;

/// <summary>A network without films, which is asked last.</summary>
public class EmptyMediaProvider(string type) : IVideoAdProvider
{
    protected readonly string _type = type;

    public virtual void initialize(ValueMap @params) { }
    public virtual void checkAdAvaliability() { }
    public virtual bool isAdAvaliable() => false;
    public virtual int getOrder() => int.MaxValue;
    /// <summary>
    /// Answers at once with false, so a caller who skips isAdAvaliable still gets a reply.
    /// </summary>
    public virtual void showVideoAdv(string? userId, string billingItemName, Action<string, bool>? callback) => callback?.Invoke(_type, false);
    public virtual void destroy() { }
}
