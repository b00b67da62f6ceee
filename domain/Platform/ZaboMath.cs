namespace ZaboCore;

public static class ZaboMath
{
    /// <summary>Brings a value that is one step outside its range back in at the other end.</summary>
    public static int Loop(int current, int length) => Loop(current, 0, length);

    public static int Loop(int current, int min, int max) =>
        current < min ? current + (max - min) : current >= max ? current - (max - min) : current;
}
