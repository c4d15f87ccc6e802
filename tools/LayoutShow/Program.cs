/*
 * Draws one template with sample texts into a PNG file, and returns 2 with the usage if the
 * template or the file name is missing.
 */
using System.IO;
using LayoutShow;
using Platform;

const string sibling = "sibling/";
const string usage = """
    LayoutShow TEMPLATE PNG [LANGUAGE [WIDTHxHEIGHT]]   draws a template with samples in it
    LayoutShow sibling/TEMPLATE ...                     one of the sibling game
    """;
if (args is not [var template, var png, .. var more])
{
    Console.Error.WriteLine(usage);
    return 2;
}
// Null keeps the files that the host has by itself.
ShippedFiles? files = null;
if (template.StartsWith(sibling))
{
    template = template[sibling.Length..];
    files = new ShippedFiles(Path.Combine(AppContext.BaseDirectory, "Assets"), Path.Combine(AppContext.BaseDirectory, "Sibling"));
}
var isHigh = template.EndsWith("_portrait");
var size = more.Length > 1 ? more[1].Split('x').Select(int.Parse).ToArray() : isHigh ? [480, 850] : [850, 640];
// Must come before Samples, which reads its language from the Host.Shipped that this constructor
// sets.
using var layout = new ShownLayout(HostMode.OffScreen, size[0], size[1], files);
layout.Show(template, new Samples(more.FirstOrDefault("en")));
// Lets fifty frames pass first, so the picture shows the state after them.
for (var frame = 0; frame < 50; frame++)
    Host.Step();
File.WriteAllBytes(png, Renderer.FrameAsPng());
return 0;
