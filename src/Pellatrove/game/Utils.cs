using System.Diagnostics;
using System.Globalization;
using pellatrove.domain.billingItem;
using pellatrove.graphics;
using pellatrove.misc;
using pellatrove.social;
using quorlin.display;
using quorlin.textures;
using rigwell.core;
using rigwell.fast;
using vantex.errors;
using vantex.geom;

namespace pellatrove.game;

/// <summary>Small calculations that views, dialogs and rules share.</summary>
public static class Utils
{
    static readonly long START = Stopwatch.GetTimestamp();

    /// <summary>Seconds since the first use, from a clock that only goes forward.</summary>
    public static float GetTimerSeconds() => (float)Stopwatch.GetElapsedTime(START).TotalSeconds;

    /// <summary>The same in whole milliseconds.</summary>
    public static int GetiTimer() => (int)Stopwatch.GetElapsedTime(START).TotalMilliseconds;

    /// <summary>A number from lower up to, but without, upper, from the unseeded source: nothing the board can feel may use it.</summary>
    public static float randRange(float lower, float upper) => lower + (upper - lower) * Random.Shared.NextSingle();

    // Angles

    public static float gradToRad(float grad) => MathF.PI * (grad / 180);

    public static float radToGrad(float rad) => rad / MathF.PI * 180;

    /// <summary>The direction from a to b in radians.</summary>
    public static float getAngle(Point a, Point b) => MathF.Atan2(b.y - a.y, b.x - a.x);

    // Rounding

    /// <summary>A multiple of 5: the next one when more than 2 lie beyond the last.</summary>
    public static float round5(float loadSec)
    {
        var rest = loadSec % 5;
        return rest > 2 ? loadSec - rest + 5 : loadSec - rest;
    }

    /// <summary>The nearest multiple of step, halves away from zero.</summary>
    public static int roundTo(float value, int step) => step * (int)MathF.Round(value / step, MidpointRounding.AwayFromZero);

    /// <summary>Cuts off what is finer than 1 / rountTo: 1.239 with 100 gives 1.23.</summary>
    public static float numberRoundTo(float input, int rountTo) => MathF.Truncate(rountTo * input) / rountTo;

    // Texts

    public static string intToStr(int value, int minLength) => IntToString.intToString(value, minLength);

    /// <summary>A price with its cents, where the social network doesn't count in whole coins of its own.</summary>
    public static string roundPrice(float price)
    {
        if (float.IsNaN(price)) price = 0;
        return SocialApi.getInstance().network is "VK" or "OK" ? TextForm.of(price) : price.ToString("F2", CultureInfo.InvariantCulture);
    }

    /// <summary>The year in a date such as 05/17/1990, 0 when there is none.</summary>
    public static int getYearSocial(string? input, string delimetr)
    {
        var year = input?.Split(delimetr).FirstOrDefault(part => part.Length == 4);
        return int.TryParse(year, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// <summary>What an object tells in its public properties, by their names.</summary>
    public static ValueMap? objectToMap(object? @object)
    {
        if (@object == null) return null;

        var map = new ValueMap();
        foreach (var property in @object.GetType().GetProperties()) map[property.Name] = property.GetValue(@object);
        return map;
    }

    // Pictures

    /// <summary>Hangs a view on a bone of an armature, in the place of its picture. A mesh can't bear any.</summary>
    public static void replaceFastSlotDisplayObject(IArmature? armature, string boneName, DisplayObject? newDisplayObject)
    {
        if (armature is not FastArmature { isMesh: false } open || open.getBone(boneName)?.getSlots() is not [var slot, ..]) return;

        newDisplayObject?.alpha = (slot.display as DisplayObject)?.alpha ?? 1;
        slot.display = newDisplayObject;
    }

    /// <summary>Where a bone holds its picture, seen from the armature.</summary>
    public static Point getFastSlotPosition(FastArmature? armature, string boneName)
    {
        var bone = armature?.getBone(boneName);
        var place = bone?.slot?.global ?? bone?.global;
        return new Point(place?.x ?? 0, place?.y ?? 0);
    }

    /// <summary>How much a bone enlarges what it holds.</summary>
    public static float getFastSlotScale(FastArmature? armature, string boneName) => armature?.getBone(boneName)?.global.scaleX ?? 1;

    /// <summary>A picture of the board without its outermost pixels, which only keep neighbours from showing through.</summary>
    public static Image addPixelImage(string regionName, string hAlign, string vAlign)
    {
        var region = GraphicsFactory.getRegionByName(regionName)?.clone() ?? throw new Error($"There is no picture {regionName}");
        region.inflate(-1, -1);
        var image = new Image(new SubTexture(GraphicsFactory.getTextureAtlas()!.texture, region));
        image.alignPivot(hAlign, vAlign);
        return image;
    }

    // Shop

    /// <summary>What a piece of current saves against a piece of standard, in whole percent.</summary>
    public static int getDiscount(BillingItem? current, BillingItem? standard)
    {
        if (current == null || standard == null) return 0;

        var usual = standard.localizedPrice / standard.count;
        var saved = usual - current.localizedPrice / current.count;
        return saved > 0 ? (int)MathF.Floor(saved / usual * 100 + 0.5f) : 0;
    }
}
