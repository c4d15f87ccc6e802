// The eases that a tween can be given. easeNone is linear in every class.
namespace corvant.easing;

/// <summary>Moves at one speed.</summary>
public class Linear
{
    public const int easeNone = 0;
    public const int easeIn = 0;
    public const int easeOut = 0;
    public const int easeInOut = 0;
}

/// <summary>Follows a sine, the gentlest curve.</summary>
public class Sine
{
    public const int easeNone = 0;
    public const int easeIn = 1;
    public const int easeOut = 2;
    public const int easeInOut = 3;
}

/// <summary>Grows with the square of the time.</summary>
public class Quad
{
    public const int easeNone = 0;
    public const int easeIn = 4;
    public const int easeOut = 5;
    public const int easeInOut = 6;
}

/// <summary>Another name of <see cref="Quad"/>.</summary>
public class Power1 : Quad;

/// <summary>Grows with the third power of the time.</summary>
public class Cubic
{
    public const int easeNone = 0;
    public const int easeOut = 8;
    public const int easeInOut = 9;
}

/// <summary><see cref="Cubic"/> with a curve that accelerates from rest.</summary>
public class Power2 : Cubic
{
    public const int easeIn = 7;
}

/// <summary>Grows with the fourth power of the time.</summary>
public class Power3
{
    public const int easeNone = 0;
    public const int easeOut = 11;
    public const int easeInOut = 12;
}

/// <summary>Swings like a spring.</summary>
public class Elastic
{
    public const int easeNone = 0;
    public const int easeIn = 22;
    public const int easeOut = 23;
    public const int easeInOut = 24;
}

/// <summary>Shoots a little over its end.</summary>
public class Back
{
    public const int easeNone = 0;
    public const int easeIn = 25;
    public const int easeOut = 26;
    public const int easeInOut = 27;
}
