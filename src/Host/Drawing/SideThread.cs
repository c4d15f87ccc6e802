using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;

namespace Platform;

/// <summary>Gives pictures to the graphics driver beside the frames: finding room for a large one can take longer than several of them.</summary>
sealed class SideThread : IDisposable
{
    readonly BlockingCollection<Task> _work = [];
    readonly SideContext _context;
    readonly Thread _thread;
    bool _isReady;

    public SideThread(SideContext context)
    {
        _context = context;
        _thread = new Thread(Work) { IsBackground = true, Name = "pictures" };
        _thread.Start();
    }

    /// <summary>Waits until the work is done. False when this thread has ended, or can't work.</summary>
    public bool Do(Action work)
    {
        var task = new Task<bool>(() =>
        {
            if (_isReady)
                work();
            return _isReady;
        });
        try
        {
            _work.Add(task);
        }
        catch (InvalidOperationException)
        {
            return false;
        }
        return task.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        _work.CompleteAdding();
        _thread.Join();
        _context.Dispose();
    }

    void Work()
    {
        _isReady = _context.Enter();
        foreach (var task in _work.GetConsumingEnumerable())
            task.RunSynchronously();
        _context.Leave();
    }
}
