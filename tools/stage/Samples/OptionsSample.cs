/*
 * Starts enough of the real game to open its title windows, and fills the saves with invented
 * history. Begin does the shared set-up in a fixed order: core and static initialisation,
 * storages, sounds, window content, and last the canvas with its WindowManager. It returns the
 * model that windows are opened with, and NearbySample relies on it too. ShowAsync then opens the
 * cursor and the top window of the options.
 */
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using Ludaro.Ui.Pieces;
using Master;
using R3;
using Ui;
using Ui.Window;
using UiModel;
using VelkCore;
using VelkCore.Repository;
using VelkSound;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>The real windows of the options, with saves of their own that begin with some people and records.</summary>
internal static class OptionsSample
{
    public static void Show(GameHost host) => ShowAsync(host).Detach();

    private static async Task ShowAsync(GameHost host)
    {
        // Has to come first, since the WindowManager used below is created in it.
        var model = await Begin(host);
        await WindowManager.Instance.OpenAsync(model, new CursorWindow(), WindowLayer.Cursor);
        await WindowManager.Instance.OpenAsync(model, new OptionsTopWindow(model), WindowLayer.Options);
    }

    /// <summary>A player in front of an empty table, and what the windows of the title ask.</summary>
    public static async Task<ITitleModel> Begin(GameHost host)
    {
        Core.Start(host);
        Static.InitializeOnLoadMethod();
        await OpenSaves();
        Sounds.Create();
        Static.Repository.Save(new SoundHolder());
        await SoundHolder.Load(AddressableAssets.SeList);
        // Saved under the interface, not the class, and in volatile storage.
        Static.Repository.Save<IStandardWindows, VolatileStorage>(new StandardWindows());
        await WindowContent.Prepare(host);
        Static.Repository.Save(new ButtonReaction(button => new DefaultButtonReaction(button)));
        var canvas = new SceneObject("Canvas", host.Scene.Root, ui: true).With(new Canvas());
        var wood = await host.Assets.Load<Texture>("Texture/Wood");
        canvas.Cover("Ground").With(new Image { Sprite = new Sprite(wood.Value), Color = Color.Hex("D8C8B8") });
        // Only the cover that holds the windows is handed over as the safe area's rect; the ground
        // and the loading cover are not.
        canvas.Add(new CanvasSafeArea { SafeAreaRect = canvas.Cover("Windows").With(new WindowManager()).Rect });
        // Starts hidden, and the callback given to the model hides it again.
        var cover = canvas.Cover("Loading");
        cover.Active = false;
        return new TitleModel(new ModelRoot(), cover, () => cover.Active = false);
    }

    /// <summary>Saves in which something has happened already.</summary>
    internal static async Task OpenSaves()
    {
        // All four storages are set before the first commit, which needs somewhere to write.
        Static.Repository.SetStorage(await PreferenceStorage.Load(new LocalFile("Preference")));
        Static.Repository.SetStorage(await DeviceSpecificStorage.Load(new LocalFile("Device")));
        Static.Repository.SetStorage(await SaveDataStorage.Load(new LocalFile("Save")));
        Static.Repository.SetStorage(await PlayRecordStorage.Load(new LocalFile("Records")));
        // Of the first twelve icons three go into the first group and nine into the second. The
        // master data must hold at least three, or the range ..3 throws.
        var won = MainMaster.UserIconGameRewardAll().Select(icon => icon.Id).Take(12).ToArray();
        await Static.Repository.Commit(
            Command.Save(SamplePeople.Get(0)), Command.Save(new UnlockedItems(won[..3], won[3..], null)));
        // Person 0 is the player, so the people met begin at 1. Person 4 is both among them and
        // blocked.
        await Static.Repository.Commit(
            Command.Save(new PlayedTogether
            {
                Recently = [.. Enumerable.Range(1, 12).Select(SamplePeople.Get)],
                Blocked = [SamplePeople.Get(4)],
            }),
            Command.Save(new MorvanePlayRecord
            {
                Mode = new()
                {
                    [PlayMode.Offline] = new()
                    {
                        Alive = 31,
                        Dead = 8,
                        Players = new() { [4] = new() { RankCount = new() { [1] = 9, [2] = 4 } } },
                    },
                },
            }));
    }
}
