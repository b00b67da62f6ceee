namespace PlatformEvent;

public static class Review
{
    /// <summary>Lets the platform ask the player for a rating, if it wants to.</summary>
    public static void Execute() => Ask().Detach();

    private static async Task Ask()
    {
        if (PlatformServices.Review is { } service && await service.Request())
            await service.Launch();
    }
}
