namespace VelkCore.Random;

/// <summary>A source of numbers from 0 up to, but not including, 1.</summary>
public interface IRandom
{
    double Next();
}
