/*
 * Counts frames and adds up their time in advanceTime; once more than half a second has gathered,
 * it works out the rate, moves the overlay to its corner and rewrites the text. alignPosition only
 * stores the corner, so the move waits for that refresh. The constructor joins the current juggler
 * and dispose leaves it, so taking the overlay off the stage without disposing it keeps it there.
 */
using quorlin.display;
using quorlin.text;
using quorlin.utils;

namespace quorlin.diagnostics;

/// <summary>Shows frames per second and memory in a corner of the stage.</summary>
public class StatsDisplay : BaseLayer, IAnimatable
{
    const float UPDATE_INTERVAL = 0.5f;
    const int W = 50, H = 33;
    const float MEBIBYTES = 9.54e-7f;

    readonly TextField mTextField = new(W - 2, H, "", BitmapFont.MINI, BitmapFont.NATIVE_SIZE, Color.WHITE)
    {
        x = 2, hAlign = HAlign.LEFT, vAlign = VAlign.TOP, autoScale = true,
    };

    string mHAlign = HAlign.LEFT;
    string mVAlign = VAlign.TOP;
    int mFrameCount;
    float mTotalTime;

    public StatsDisplay() : base("StatsDisplay")
    {
        addChild(new Quad(W, H, Color.BLACK));
        addChild(mTextField);
        Quorlin.current?.juggler.add(this);
    }

    /// <summary>Frames in a second.</summary>
    public float fps { get; set; }

    /// <summary>Mebibytes that the program takes.</summary>
    public float memory { get; set; }

    /// <summary>Isn't shown.</summary>
    public int drawCount { get; set; }

    public void alignPosition(string hAlign, string vAlign) => (mHAlign, mVAlign) = (hAlign, vAlign);

    public void advanceTime(float time)
    {
        mTotalTime += time;
        mFrameCount++;
        // Exactly half a second still waits: 16 frames of 0.03125 change nothing, the 17th gives
        // 17 / 0.53125 = 32.
        if (mTotalTime <= UPDATE_INTERVAL)
            return;
        fps = mFrameCount / mTotalTime;
        (mFrameCount, mTotalTime) = (0, 0);
        place();
        write();
    }

    public override void dispose()
    {
        Quorlin.current?.juggler.remove(this);
        base.dispose();
    }

    void place()
    {
        if (stage == null)
            return;
        // The scaled size counts: at scale 2 on a stage 800 wide, right gives 1 * (800 - 100) =
        // 700.
        x = share(mHAlign) * (stage.stageWidth - W * scaleX);
        y = share(mVAlign) * (stage.stageHeight - H * scaleY);
    }

    /// <summary>How much of the free space lies before the overlay.</summary>
    static float share(string alignment) => alignment switch
    {
        HAlign.CENTER => 0.5f,
        HAlign.RIGHT or VAlign.BOTTOM => 1,
        _ => 0,
    };

    void write()
    {
        memory = toMebibytes(Environment.WorkingSet);
        var used = toMebibytes(GC.GetTotalMemory(forceFullCollection: false));
        var managed = toMebibytes(GC.GetGCMemoryInfo().HeapSizeBytes);
        // HEAP is the working set of the whole process, ALC what is allocated on the managed heap,
        // MONO that heap's size at the last collection.
        mTextField.text = FormattableString.Invariant($"FPS: {MathF.Round(fps)}\nHEAP: {memory}\nALC: {used}\nMONO: {managed}");
    }

    static float toMebibytes(long bytes) => MathF.Round(bytes * MEBIBYTES);
}
