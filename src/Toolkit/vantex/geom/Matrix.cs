namespace vantex.geom;

/// <summary>
/// A transform of the plane: (x, y) becomes (a·x + c·y + tx, b·x + d·y + ty). Angles are in radians. What is called on a
/// matrix is applied after what it already does.
/// </summary>
public class Matrix
{
    public float a = 1;
    public float b;
    public float c;
    public float d = 1;
    public float tx;
    public float ty;

    public virtual Matrix clone()
    {
        var copy = new Matrix();
        copy.copyFrom(this);
        return copy;
    }

    public virtual void copyFrom(Matrix sourceMatrix) =>
        setTo(sourceMatrix.a, sourceMatrix.b, sourceMatrix.c, sourceMatrix.d, sourceMatrix.tx, sourceMatrix.ty);

    /// <summary>Column and row copies see the rows (a, b, tx), (c, d, ty), (0, 0, 1), of which the last is never written.</summary>
    public virtual void copyColumnFrom(int column, Vector3D vector3D)
    {
        check("Column", column);
        if (column == 0) (a, c) = (vector3D.x, vector3D.y);
        else if (column == 1) (b, d) = (vector3D.x, vector3D.y);
        else (tx, ty) = (vector3D.x, vector3D.y);
    }

    /// <inheritdoc cref="copyColumnFrom"/>
    public virtual void copyColumnTo(int column, Vector3D vector3D)
    {
        check("Column", column);
        if (column == 0) vector3D.setTo(a, c, 0);
        else if (column == 1) vector3D.setTo(b, d, 0);
        else vector3D.setTo(tx, ty, 1);
    }

    /// <summary>Writes a column, just as <see cref="copyColumnFrom"/> does.</summary>
    public virtual void copyRowFrom(int row, Vector3D vector3D)
    {
        check("Row", row);
        copyColumnFrom(row, vector3D);
    }

    /// <inheritdoc cref="copyColumnFrom"/>
    public virtual void copyRowTo(int row, Vector3D vector3D)
    {
        check("Row", row);
        if (row == 0) vector3D.setTo(a, b, tx);
        else if (row == 1) vector3D.setTo(c, d, ty);
        else vector3D.setTo(0, 0, 1);
    }

    static void check(string what, int index)
    {
        if (index > 2) throw new ArgumentException(FormattableString.Invariant($"{what} {index} out of bounds (2)"));
    }

    /// <summary>This transform, then m.</summary>
    public virtual void concat(Matrix m) => setTo(
        a * m.a + b * m.c,
        a * m.b + b * m.d,
        c * m.a + d * m.c,
        c * m.b + d * m.d,
        m.tx + (tx * m.a + ty * m.c),
        m.ty + (tx * m.b + ty * m.d));

    /// <summary>A rotation, then a scaling, then a translation, in place of what this matrix did.</summary>
    public virtual void createBox(float scaleX, float scaleY, float rotation = 0, float tx = 0, float ty = 0)
    {
        setTo(scaleX, 0, 0, scaleY, tx, ty);
        if (rotation == 0) return;

        var (sin, cos) = Math.SinCos(rotation);
        b = (float)(sin * scaleY);
        c = -(float)(sin * scaleX);
        a = (float)cos * scaleX;
        d = (float)cos * scaleY;
    }

    /// <summary>As <see cref="createBox"/>, for a gradient (1638.4 units wide and high) that fills the given box.</summary>
    public virtual void createGradientBox(float in_width, float in_height, float rotation = 0, float in_tx = 0, float in_ty = 0) =>
        createBox((float)(in_width / 1638.4), (float)(in_height / 1638.4), rotation, in_width * 0.5f + in_tx, in_height * 0.5f + in_ty);

    /// <summary>Where the point lands without the translation.</summary>
    public virtual Point deltaTransformPoint(Point point) => new(point.x * a + point.y * c, point.x * b + point.y * d);

    public virtual void identity() => setTo(1, 0, 0, 1, 0, 0);

    /// <summary>Becomes its own inverse and answers itself. A matrix that has none keeps only its translation, negated.</summary>
    public virtual Matrix invert()
    {
        var determinant = a * d - b * c;
        if (determinant == 0)
        {
            setTo(0, 0, 0, 0, -tx, -ty);
            return this;
        }

        var r = 1 / determinant;
        (a, b, c, d) = (d * r, -(r * b), -(r * c), a * r);
        (tx, ty) = (-(a * tx) - c * ty, -(tx * b) - d * ty);
        return this;
    }

    /// <summary>A new matrix: this transform, then m.</summary>
    public virtual Matrix mult(Matrix m)
    {
        var result = clone();
        result.concat(m);
        return result;
    }

    public virtual void rotate(float inTheta)
    {
        var (sin, cos) = Math.SinCos(inTheta);
        (a, b) = ((float)(cos * a - sin * b), (float)(sin * a + cos * b));
        (c, d) = ((float)(cos * c - sin * d), (float)(sin * c + cos * d));
        (tx, ty) = ((float)(cos * tx - sin * ty), (float)(sin * tx + cos * ty));
    }

    public virtual void scale(float inSX, float inSY) => setTo(a * inSX, b * inSY, c * inSX, d * inSY, tx * inSX, ty * inSY);

    /// <summary>Replaces everything but the translation. Turns the other way than <see cref="rotate"/>.</summary>
    public virtual void setRotation(float inTheta, float inScale = 1)
    {
        var (sin, cos) = Math.SinCos(inTheta);
        a = (float)(inScale * cos);
        c = (float)(inScale * sin);
        b = -c;
        d = a;
    }

    public virtual void setTo(float a, float b, float c, float d, float tx, float ty)
    {
        this.a = a;
        this.b = b;
        this.c = c;
        this.d = d;
        this.tx = tx;
        this.ty = ty;
    }

    public virtual Point transformPoint(Point inPos) =>
        new(tx + (inPos.x * a + inPos.y * c), ty + (inPos.x * b + inPos.y * d));

    public virtual void translate(float inDX, float inDY)
    {
        tx += inDX;
        ty += inDY;
    }

    public virtual string toString() => FormattableString.Invariant($"[ {a} {b} {c} {d} {tx} {ty} ]");

    public override string ToString() => toString();
}
