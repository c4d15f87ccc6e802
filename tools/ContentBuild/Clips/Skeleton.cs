using System;
using System.Collections.Generic;
using System.Linq;
using ContentBuild.Art;

namespace ContentBuild.Clips;

/// <summary>Puts clips into the form of a skeleton file: one armature a clip, its bones side by side, the lowest first.</summary>
static class Skeleton
{
    public static Dictionary<string, object> Of(string name, IEnumerable<Clip> clips, Func<string, Region> picture) => new()
    {
        ["name"] = name,
        ["frameRate"] = Animation.FramesPerSecond,
        ["isGlobal"] = 0,
        ["armature"] = clips.Select(clip => Armature(clip, picture)).ToArray(),
    };

    static Dictionary<string, object> Armature(Clip clip, Func<string, Region> picture)
    {
        // Animations share their bones, and each tells every bone what to do. A bone's pictures are what its layers show.
        var bones = Enumerable.Range(0, clip.Animations.Max(static a => a.Layers.Count))
            .Select(bone => clip.Animations.Where(a => bone < a.Layers.Count)
                .Select(a => Display.Of(a.Layers[bone])).Distinct().ToList())
            .ToList();
        return new()
        {
            ["name"] = clip.Name,
            ["bone"] = bones.Select(static (_, i) => Named(i)).ToArray(),
            ["skin"] = new[]
            {
                new Dictionary<string, object>
                {
                    ["name"] = "default", ["slot"] = bones.Select((displays, i) => Slot(i, displays, picture)).ToArray(),
                },
            },
            ["animation"] = clip.Animations.Select(a => Movement(a, bones)).ToArray(),
        };
    }

    static Dictionary<string, object> Slot(int index, List<Display> displays, Func<string, Region> picture)
    {
        var slot = Named(index);
        slot["parent"] = slot["name"];
        slot["z"] = index;
        slot["display"] = displays.Select(display =>
        {
            var region = picture(display.Pic);
            return new Dictionary<string, object>
            {
                ["name"] = region.Name,
                ["type"] = "image",
                ["transform"] = new Dictionary<string, object>
                {
                    ["pX"] = display.PivotX * region.Width, ["pY"] = display.PivotY * region.Height,
                },
            };
        }).ToArray();
        return slot;
    }

    static Dictionary<string, object> Movement(Animation animation, List<List<Display>> bones)
    {
        var movement = Movement(animation, bones.Select((displays, i) => Timeline(animation, i, displays)));
        if (animation.Next != null)
        {
            movement["frame"] = new[]
            {
                new Dictionary<string, object> { ["duration"] = animation.Frames },
                new Dictionary<string, object> { ["duration"] = 1, ["action"] = animation.Next },
            };
        }
        return movement;
    }

    static Dictionary<string, object> Movement(Animation animation, IEnumerable<object> timelines) => new()
    {
        ["name"] = animation.Name,
        ["duration"] = animation.Loops ? animation.Frames : animation.Frames + 1,
        ["fadeInTime"] = 0,
        ["loop"] = animation.Loops ? 0 : 1,
        ["tweenEasing"] = 0,
        ["timeline"] = timelines.ToArray(),
    };

    static Dictionary<string, object> Timeline(Animation animation, int bone, List<Display> displays)
    {
        var timeline = Named(bone);
        timeline["frame"] = bone < animation.Layers.Count
            ? Frames(animation, animation.Layers[bone], displays).ToArray()
            : [Hidden(animation)];
        return timeline;
    }

    /// <summary>The last pose is held for a frame. An endless movement has none: its last frame moves towards the first.</summary>
    static IEnumerable<object> Frames(Animation animation, Layer layer, List<Display> displays)
    {
        var display = displays.IndexOf(Display.Of(layer));
        for (var i = 0; i < layer.Keys.Count; i++)
        {
            var (frame, pose) = layer.Keys[i];
            var isLast = i == layer.Keys.Count - 1;
            if (isLast && animation.Loops)
                yield break;
            yield return new Dictionary<string, object>
            {
                ["duration"] = isLast ? 1 : layer.Keys[i + 1].Frame - frame,
                ["displayIndex"] = display,
                ["transform"] = Transform(pose),
                ["colorTransform"] = Colour(layer, pose),
            };
        }
    }

    static Dictionary<string, object> Hidden(Animation animation) => new()
    {
        ["duration"] = animation.Loops ? animation.Frames : animation.Frames + 1,
        ["displayIndex"] = 0,
        ["colorTransform"] = new Dictionary<string, object> { ["aM"] = 0 },
    };

    static Dictionary<string, object> Transform(Pose pose)
    {
        var transform = new Dictionary<string, object>();
        Put("x", pose.X, 0);
        Put("y", pose.Y, 0);
        Put("skX", pose.Turn, 0);
        Put("skY", pose.Turn, 0);
        Put("scX", pose.ScaleX, 1);
        Put("scY", pose.ScaleY, 1);
        return transform;

        void Put(string key, float value, float usual)
        {
            if (value != usual)
                transform[key] = MathF.Round(value, 3);
        }
    }

    static Dictionary<string, object> Colour(Layer layer, Pose pose)
    {
        var colour = new Dictionary<string, object>();
        Put("aM", Math.Clamp(pose.Alpha, 0, 1));
        Put("rM", layer.Tint.Red / 255f);
        Put("gM", layer.Tint.Green / 255f);
        Put("bM", layer.Tint.Blue / 255f);
        return colour;

        void Put(string key, float share)
        {
            if (share < 1)
                colour[key] = MathF.Round(share * 100, 1);
        }
    }

    static Dictionary<string, object> Named(int index) => new() { ["name"] = $"p{index}" };

    readonly record struct Display(string Pic, float PivotX, float PivotY)
    {
        public static Display Of(Layer layer) => new(layer.Pic, layer.PivotX, layer.PivotY);
    }
}
