using Silk.NET.OpenGL;

namespace Platform;

/// <summary>A linked shader program with its pictures bound to their places.</summary>
readonly struct GlProgram
{
    readonly uint _id;
    readonly int _view;

    public GlProgram(GL gl, (string corner, string pixel) source)
    {
        _id = gl.CreateProgram();
        var corner = Compile(gl, ShaderType.VertexShader, source.corner);
        var pixel = Compile(gl, ShaderType.FragmentShader, source.pixel);
        gl.AttachShader(_id, corner);
        gl.AttachShader(_id, pixel);
        gl.LinkProgram(_id);
        if (gl.GetProgram(_id, ProgramPropertyARB.LinkStatus) == 0)
            throw new NotSupportedException($"The graphics driver can't link a shader program: {gl.GetProgramInfoLog(_id)}");
        gl.DeleteShader(corner);
        gl.DeleteShader(pixel);

        _view = gl.GetUniformLocation(_id, "view");
        gl.UseProgram(_id);
        for (var i = 0; i < Batch.MaxPictures; i++)
            gl.Uniform1(gl.GetUniformLocation(_id, $"picture{i}"), i);
        gl.Uniform1(gl.GetUniformLocation(_id, "records"), GlDevice.RecordUnit);
    }

    public void Use(GL gl, Vec4 view)
    {
        gl.UseProgram(_id);
        gl.Uniform4(_view, view.X, view.Y, view.Z, view.W);
    }

    public void Free(GL gl) => gl.DeleteProgram(_id);

    static uint Compile(GL gl, ShaderType type, string source)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new NotSupportedException($"The graphics driver can't compile a shader: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }
}
