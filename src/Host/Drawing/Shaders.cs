namespace Platform;

/// <summary>The shader programs' sources. All colours are premultiplied.</summary>
static class Shaders
{
    public const int PlaceIndex = 0, UvIndex = 1, ColourIndex = 2, TraitsIndex = 3, RecordIndex = 4;

    const string Start = "#version 330 core\n";

    const string Corner = """
        uniform vec4 view; // scale, then shift
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 colour;

        """;

    const string PictureCorner = Start + Corner + """
        out vec2 at;
        out vec4 tint;
        void main()
        {
            gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0);
            at = uv;
            tint = colour;
        }
        """;

    const string Colour = Start + """
        in vec4 tint;
        out vec4 colour;
        void main() { colour = tint; }
        """;

    const string Picture = Start + """
        in vec2 at;
        in vec4 tint;
        out vec4 colour;
        uniform sampler2D picture0;
        void main() { colour = texture(picture0, at) * tint; }
        """;

    const string TraitedCorner = Start + Corner + """
        layout(location = 3) in vec4 traits;
        out vec2 at;
        out vec4 tint;
        flat out vec4 kind;
        void main()
        {
            gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0);
            at = uv;
            tint = colour;
            kind = traits;
        }
        """;

    // Traits: picture slot, plain, straight, opaque.
    const string TraitedEnd = """
        void main()
        {
            vec4 t = max(sampled(), kind.y);
            t.rgb *= max(t.a, 1.0 - kind.z);
            colour = t * tint;
            colour.a = max(colour.a, kind.w);
        }
        """;

    const string TraitedInputs = Start + """
        in vec2 at;
        in vec4 tint;
        flat in vec4 kind;
        out vec4 colour;
        uniform sampler2D picture0;
        uniform sampler2D picture1;
        uniform sampler2D picture2;
        uniform sampler2D picture3;

        """;

    const string TraitedPicture = TraitedInputs + "vec4 sampled() { return texture(picture0, at); }\n" + TraitedEnd;

    const string FourPictures = TraitedInputs + """
        vec4 sampled()
        {
            return kind.x < 1.5
                ? kind.x < 0.5 ? texture(picture0, at) : texture(picture1, at)
                : kind.x < 2.5 ? texture(picture2, at) : texture(picture3, at);
        }

        """ + TraitedEnd;

    const string SplitPicture = TraitedInputs + """
        void main()
        {
            vec4 t = vec4(texture(picture0, at).rgb, 1.0) * texture(picture1, at).a;
            colour = t * tint;
            colour.a = max(colour.a, kind.w);
        }
        """;

    const string MaskCorner = Start + Corner + "void main() { gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0); }\n";
    const string Mask = Start + "out vec4 colour;\nvoid main() { colour = vec4(0.0); }\n";

    const string TextCorner = Start + Corner + """
        layout(location = 4) in int record;
        uniform samplerBuffer records;
        out vec2 at;
        flat out vec4 tint;
        flat out vec4 first;
        flat out vec4 second;
        flat out vec4 third;
        void main()
        {
            gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0);
            at = uv;
            tint = colour;
            first = texelFetch(records, record);
            second = texelFetch(records, record + 1);
            third = texelFetch(records, record + 2);
        }
        """;

    const string TextInputs = Start + """
        in vec2 at;
        flat in vec4 tint;
        flat in vec4 first;
        flat in vec4 second;
        flat in vec4 third;
        out vec4 colour;
        uniform sampler2D picture0;

        """;

    // Edges are one pixel wide, whatever the distances in the picture are; an effect keeps what it is softer than its text.
    const string FieldText = TextInputs + """
        void main()
        {
            float distance = texture(picture0, at).a;
            float pixel = max(length(vec2(dFdx(distance), dFdy(distance))), 0.0001);
            float text = 1.0 / first.y;
            float soft = max(1.0 / first.w - text, 0.0) + pixel;
            float inside = clamp((distance - first.x - 0.5 * text) / pixel + 0.5, 0.0, 1.0);
            float effect = clamp((texture(picture0, at + third.xy).a - first.z - 0.5 * (text - pixel)) / soft, 0.0, 1.0);
            colour = tint * inside + second * (effect * (1.0 - inside * third.z));
        }
        """;

    const string DeviceText = TextInputs + "void main() { colour = tint * texture(picture0, at).r; }\n";

    const string OutlinedDeviceText = TextInputs + """
        float cover(vec2 p)
        {
            vec2 inside = step(first.xy, p) * step(p, first.zw);
            return texture(picture0, p).r * inside.x * inside.y;
        }
        void main()
        {
            vec2 side = third.xy;
            vec2 slant = side * 0.7071;
            float fill = cover(at);
            float line = max(
                max(max(cover(at + vec2(side.x, 0.0)), cover(at - vec2(side.x, 0.0))),
                    max(cover(at + vec2(0.0, side.y)), cover(at - vec2(0.0, side.y)))),
                max(max(cover(at + slant), cover(at - slant)),
                    max(cover(at + vec2(slant.x, -slant.y)), cover(at + vec2(-slant.x, slant.y)))));
            colour = tint * fill + second * (max(line, fill) * (1.0 - fill * third.z));
        }
        """;

    const string BlurCorner = Start + """
        out vec2 at;
        void main()
        {
            at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
            gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>Four looks between the points, where the card mixes neighbours by itself, soften like nine at the points.</summary>
    const string BlurCross = Start + """
        in vec2 at;
        out vec4 colour;
        uniform sampler2D picture0;
        uniform vec4 view; // reach to the right, reach upwards
        void main()
        {
            vec2 rise = view.xy * 0.7, fall = rise * vec2(1.0, -1.0);
            colour = (texture(picture0, at + rise) + texture(picture0, at - rise)
                + texture(picture0, at + fall) + texture(picture0, at - fall)) / 4.0;
        }
        """;

    public static (string corner, string pixel) Blur => (BlurCorner, BlurCross);

    public static (string corner, string pixel) For(DrawProgram program) => program switch
    {
        DrawProgram.Colour => (PictureCorner, Colour),
        DrawProgram.Picture => (PictureCorner, Picture),
        DrawProgram.TraitedPicture => (TraitedCorner, TraitedPicture),
        DrawProgram.Pictures => (TraitedCorner, FourPictures),
        DrawProgram.SplitPicture => (TraitedCorner, SplitPicture),
        DrawProgram.Mask => (MaskCorner, Mask),
        DrawProgram.FieldText => (TextCorner, FieldText),
        DrawProgram.DeviceText => (TextCorner, DeviceText),
        _ => (TextCorner, OutlinedDeviceText),
    };
}
