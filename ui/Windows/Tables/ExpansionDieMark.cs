namespace Ui.Window;

/// <summary>The special die of Morvane is marked as new until somebody has chosen it on this device.</summary>
internal static class ExpansionDieMark
{
    public static Observable<bool> IsShown => Static.Repository.GetObservable(Tag<PlayRecordFlags>.Type)
        .Select(stored => !(stored.Value ?? PlayRecordFlags.Default).HasFlag(PlayRecordFlags1.MorvaneExpansionDieSelected));

    public static async Task Remove()
    {
        var flags = Static.Repository.LoadOrDefault(Tag<PlayRecordFlags>.Type, () => PlayRecordFlags.Default).DeepCopy();
        if (flags.HasFlag(PlayRecordFlags1.MorvaneExpansionDieSelected))
            return;
        flags.AddFlag(PlayRecordFlags1.MorvaneExpansionDieSelected);
        await Static.Repository.Commit(Command.Save(flags));
    }
}
