/*
 * Reads the file on a worker thread while a coroutine polls for it, then turns the bytes into
 * content on the coroutine itself and reports the outcome through the base class's succeed or
 * fail.
 */
using System.Collections;
using System.Threading.Tasks;
using pellatrove.net.apiconnector;

namespace pellatrove.loader.nativeLoaders;

/// <summary>Reads one file that was downloaded earlier.</summary>
public class LocalLoadingItem(RequestData request) : LoadingItem(request)
{
    protected override string mark => "LOCAL";

    protected override IEnumerator run()
    {
        yield return LOOK;
        log(address);
        var file = Task.Run(() => LocalResourceManager.getFile(address));
        while (!file.IsCompleted)
            yield return LOOK;

        var fault = take(file);
        foreach (var pause in decodePack())
            yield return pause;
        if (fault != null) fail(fault);
        else succeed();
    }

    /// <returns>Why there is no content, if so.</returns>
    string? take(Task<byte[]> file)
    {
        try
        {
            // GetResult rethrows what the read threw, not wrapped in an AggregateException, so the
            // message returned below names the real cause.
            _content = read(file.GetAwaiter().GetResult(), NetworkLoadingItem.guessType(requestData));
            return null;
        }
        catch (Exception e)
        {
            return e.Message;
        }
    }
}
