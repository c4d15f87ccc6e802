using System.Buffers.Binary;
using Platform;
using vantex.errors;

namespace quorlin.textures;

/// <summary>Decodes compressed pictures for graphics cards that can't.</summary>
public static class AtfToBitmapData
{
    /// <summary>The picture of a container, top row first, which its wrapper knows.</summary>
    public static NativeTextureWrapper convertToBitmap(byte[] data)
    {
        var reader = new AtfReader(data, 0);
        reader.readHeader();
        var blocks = reader.getDxtBytes();
        if (blocks.IsEmpty)
            throw new ArgumentError("Atf doesn't contains DXT data", "");
        if (reader.format != AtfReader.RAW_COMPRESSED_ALPHA)
            throw new ArgumentError($"ATF format {reader.format} can't be decoded", "");
        var picture = Picture.FromPixels(reader.width, reader.height, decodeBC3(blocks, reader.width, reader.height));
        var wrapper = NativeTextureWrapper.getTextureWrapper(picture);
        wrapper.flipY = true;
        return wrapper;
    }

    /// <summary>The pixels, top row first, with straight alpha. What lies beyond whole blocks stays transparent.</summary>
    public static Rgba8[] decodeBC3(ReadOnlySpan<byte> blocks, int width, int height)
    {
        var pixels = new Rgba8[width * height];
        for (var y = 0; y + 4 <= height; y += 4)
        {
            for (var x = 0; x + 4 <= width; x += 4)
            {
                decodeBlock(blocks, pixels.AsSpan(y * width + x), width);
                blocks = blocks[AtfReader.BLOCK_SIZE..];
            }
        }
        return pixels;
    }

    static void decodeBlock(ReadOnlySpan<byte> block, Span<Rgba8> pixels, int rowLength)
    {
        Span<byte> alphas = stackalloc byte[8];
        Span<Rgba8> colors = stackalloc Rgba8[4];
        fillAlphas(alphas, block[0], block[1]);
        fillColors(colors, block[8] | block[9] << 8, block[10] | block[11] << 8);

        // Three bits a pixel after the two alphas, two bits a pixel after the two colours.
        var alphaIndices = BinaryPrimitives.ReadUInt64LittleEndian(block) >> 16;
        var colorIndices = BinaryPrimitives.ReadUInt32LittleEndian(block[12..]);
        for (var i = 0; i < 16; i++)
        {
            ref var pixel = ref pixels[i / 4 * rowLength + i % 4];
            pixel = colors[(int)(colorIndices >> 2 * i & 3)];
            pixel.A = alphas[(int)(alphaIndices >> 3 * i & 7)];
        }
    }

    static void fillAlphas(Span<byte> alphas, int first, int second)
    {
        (alphas[0], alphas[1]) = ((byte)first, (byte)second);
        var steps = first > second ? 7 : 5;
        for (var i = 1; i < steps; i++)
            alphas[i + 1] = (byte)(((steps - i) * first + i * second) / steps);
        if (steps == 5)
            (alphas[6], alphas[7]) = (0, 255);
    }

    static void fillColors(Span<Rgba8> colors, int first, int second)
    {
        colors[0] = expand(first);
        colors[1] = expand(second);
        colors[2] = mix(colors[0], colors[1]);
        colors[3] = mix(colors[1], colors[0]);
    }

    static Rgba8 expand(int color) => new((byte)(color >> 11 << 3), (byte)((color >> 5 & 63) << 2), (byte)((color & 31) << 3));

    /// <summary>Two parts of the first and one of the second.</summary>
    static Rgba8 mix(Rgba8 a, Rgba8 b) =>
        new((byte)((2 * a.R + b.R) / 3), (byte)((2 * a.G + b.G) / 3), (byte)((2 * a.B + b.B) / 3));
}
