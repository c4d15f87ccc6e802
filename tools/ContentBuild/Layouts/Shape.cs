namespace ContentBuild.Layouts;

/// <summary>The window for which a template is made.</summary>
enum Shape
{
    Any,
    Wide,
    High,
}
