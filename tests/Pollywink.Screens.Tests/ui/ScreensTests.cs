using System.Reflection;
using injection;
using LayoutShow;
using pellatrove.domain;
using pellatrove.ui;
using pellatrove.ui.constructor;
using pellatrove.ui.constructor.data;
using pellatrove.ui.constructor.elements;
using Platform;
using pollywink.loader;
using pollywink.ui.field;
using pollywink.windows;
using Pollywink.Tests;
using Xunit;

namespace pollywink.ui;

/// <summary>Every screen, dialog and item finds its elements in its templates, for both shapes of the window.</summary>
public class ScreensTests
{
    const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly NullabilityInfoContext _nullability = new();

    [Fact]
    public void All_find_what_they_need()
    {
        var faults = new List<string>();
        foreach (var (width, height) in ((int, int)[])[(850, 640), (480, 850)])
        {
            using var host = new ShownLayout(HostMode.Headless, width, height);
            Repository.getInstance().dialogManager = new PollywinkDialogManager();
            _ = new PollywinkCoreLoader();
            foreach (var type in findScreens())
                faults.AddRange(check(type).Select(fault => $"{type.Name}, {width}x{height}: {fault}"));
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void What_is_missing_has_a_name()
    {
        using var host = new ShownLayout(HostMode.Headless, 850, 640);
        Assert.Equal(["_missing lacks PopupCanvas.Missing"], check(typeof(Unfinished)));
    }

    /// <summary>Those that can be made without anything in hand.</summary>
    static IEnumerable<Type> findScreens() =>
        from assembly in new[] { typeof(UIConstructor).Assembly, typeof(PollywinkGameFieldUI).Assembly }
        from type in assembly.GetTypes()
        where type.IsSubclassOf(typeof(UIConstructor)) && !type.IsAbstract
        where type.GetConstructors() is [var constructor]
            && constructor.GetParameters().All(static p => p.ParameterType.IsValueType)
        select type;

    static IEnumerable<string> check(Type type)
    {
        UIConstructor? screen = null;
        try
        {
            var constructor = type.GetConstructors()[0];
            screen = (UIConstructor)constructor.Invoke(
                [.. constructor.GetParameters().Select(static p => Activator.CreateInstance(p.ParameterType))]);
            // Some are built when they are first shown.
            return screen.currentTemplate == null ? [] : [.. screen.withAllInside().OfType<UIElement>().SelectMany(missingFields)];
        }
        catch (TargetInvocationException e)
        {
            return [e.InnerException!.ToString()];
        }
        finally
        {
            screen?.removeFromParent(true);
        }
    }

    /// <summary>Fields that can be none may stay empty.</summary>
    static IEnumerable<string> missingFields(UIElement element)
    {
        for (var type = element.GetType(); type != typeof(UIElement); type = type.BaseType!)
        {
            foreach (var field in type.GetFields(OWN))
            {
                if (field.GetCustomAttribute<ElementAttribute>() is { } wanted && field.GetValue(element) == null
                    && _nullability.Create(field).WriteState == NullabilityState.NotNull)
                    yield return $"{field.Name} lacks {wanted.Path}";
            }
        }
    }

    class Unfinished : UIOrientation
    {
        [Element("PopupCanvas.ButtonClose")] UIButton _close;
        [Element("PopupCanvas.Optional")] UIButton? _optional;
        [Element("PopupCanvas.Missing")] UIButton _missing;

        public Unfinished() => onResize(null);

        public override TemplateData getTemplateSocialLandscape() =>
            UITemplateManager.getInstance().getTemplateData("quorlinLibs/allDialogQuorlin.zip", "PopupGamePause.json");
    }
}
