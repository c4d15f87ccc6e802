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
        var names = Enumerable.Range(0, clip.Animations.Max(static a => a.Layers.Count)).Select(bone => NameOf(clip, bone)).ToList();
        var bones = names.Select((name, bone) => new Bone(name, [.. clip.Animations
            .Where(a => bone < a.Layers.Count && a.Layers[bone].Pic != "").Select(a => Display.Of(a.Layers[bone])).Distinct()])).ToList();
        return new()
        {
            ["name"] = clip.Name,
            ["bone"] = bones.Select(static bone => Named(bone)).ToArray(),
            ["skin"] = new[]
            {
                new Dictionary<string, object>
                {
                    ["name"] = "default", ["slot"] = bones.Select((bone, i) => Slot(i, bone, picture)).ToArray(),
                },
            },
            ["animation"] = clip.Animations.Select(a => Movement(a, bones)).ToArray(),
        };
    }

    static Dictionary<string, object> Slot(int index, Bone bone, Func<string, Region> picture)
    {
        var slot = Named(bone);
        slot["parent"] = slot["name"];
        slot["z"] = index;
        slot["display"] = bone.Displays.Select(display =>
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

    static Dictionary<string, object> Movement(Animation animation, List<Bone> bones)
    {
        var movement = Movement(animation, bones.Select((bone, i) => Timeline(animation, i, bone)));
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
        ["timeline"] = timelines.ToArray(),
    };

    static Dictionary<string, object> Timeline(Animation animation, int index, Bone bone)
    {
        var timeline = Named(bone);
        timeline["frame"] = index < animation.Layers.Count
            ? Frames(animation, animation.Layers[index], bone.Displays).ToArray()
            : [Hidden(animation)];
        return timeline;
    }

    /// <summary>The last pose is held for a frame. An endless movement moves on into its beginning, or jumps there.</summary>
    static IEnumerable<object> Frames(Animation animation, Layer layer, List<Display> displays)
    {
        // What code hangs on a bone without pictures becomes its first one.
        var display = Math.Max(0, displays.IndexOf(Display.Of(layer)));
        var keys = animation.Loops ? layer.Round() : layer.Keys;
        var end = animation.Loops ? animation.Frames : animation.Frames + 1;
        for (var i = 0; i < keys.Count; i++)
        {
            var (frame, pose) = keys[i];
            var isLast = i == keys.Count - 1;
            var shown = new Dictionary<string, object>
            {
                ["duration"] = (isLast ? end : keys[i + 1].Frame) - frame,
                ["displayIndex"] = display,
                ["transform"] = Transform(pose),
                ["colorTransform"] = Colour(layer, pose),
            };
            if (isLast && animation.Loops && !layer.EndsAsItBegins)
                shown["tweenEasing"] = double.NaN;
            yield return shown;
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

    static string NameOf(Clip clip, int bone)
    {
        var names = clip.Animations.Where(a => bone < a.Layers.Count).Select(a => a.Layers[bone].Bone).Distinct().ToList();
        return names.Count == 1
            ? names[0] ?? $"p{bone}"
            : throw new ContentException(clip.Name, $"part {bone} must be the same bone in all movements: {string.Join(", ", names)}");
    }

    static Dictionary<string, object> Named(Bone bone) => new() { ["name"] = bone.Name };

    sealed record Bone(string Name, List<Display> Displays);

    readonly record struct Display(string Pic, float PivotX, float PivotY)
    {
        public static Display Of(Layer layer) => new(layer.Pic, layer.PivotX, layer.PivotY);
    }
}
