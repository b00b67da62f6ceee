/*
 * Drives a WindowManager through opening, events, closing, failures and resource loading, with a
 * "Sample" layout of one button and its text. Start runs OpenAsync on the loop and returns the
 * unfinished task, while Open waits for the finished window. What a window does in a test is set
 * by the delegates of the nested View, which also records the order of disposal. The tests watch
 * the model's DisableInputsCount throughout, as it has to return to zero however an opening or
 * closing ends.
 */
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Ui.Tests;

public sealed class WindowTests : IDisposable
{
    private readonly TestProgram program = new();
    private readonly TestModel model = new();
    private readonly WindowManager manager;

    public WindowTests()
    {
        manager = program.Canvas.Add<WindowManager>();
        // The translator and the layout share the name "Sample" and the path "Back Button/Text";
        // if one of them changes, the text no longer arrives in View.Back.
        Static.Repository.Save<VelkCore.ITranslator, VolatileStorage>(new Texts("Sample", ("Back Button/Text", "Back")));
        WindowLayouts.Add("Sample", window =>
        {
            var button = program.Box("Back Button", 0, 0, 100, 30, window);
            var text = program.Box("Text", 0, 0, 90, 20, button);
            text.Add<Label>();
            text.Add<VelkText>();
        });
    }

    public void Dispose() => program.Dispose();

    [Fact]
    public void AWindowComesInFilledAndGoesWithAllThatBelongsToIt()
    {
        var received = 0;
        var view = new View { Receive = () => received++ };
        var opening = Start(view);
        // Opening is under way as soon as the call returns: inputs are disabled once, and events
        // are turned away until the window is there.
        Assert.True(manager.WindowOpening && model.DisableInputsCount.Value == 1);
        Assert.False(manager.RaiseEvent(new Ping()));
        var second = Start(new View());
        // A second opening at this moment fails instead of queueing. The task wraps its failure in
        // an AggregateException, hence InnerException.
        Assert.Equal("_windowOpening", second.Exception!.InnerException!.Message);
        var window = program.Await(() => opening);
        Assert.Same(view, window.View);
        // LoadAsync copied this text, so the translations were already in the labels when the view
        // was loaded.
        Assert.Equal("Back", view.Back);
        Assert.Equal((1f, 0), (window.Root.Get<UiGroup>()!.Alpha, model.DisableInputsCount.Value));
        Assert.Equal(program.Canvas.Rect.Size, window.Root.Rect.Size);
        // Near the corner, away from the window's own controls, the barrier takes the hit.
        Assert.Same(window.Barrier, program.Host.Ui.HitAt(new(1, 1)));
        Assert.True(manager.RaiseEvent(new Ping()));
        Assert.Equal(1, received);
        Assert.False(manager.AllowTouchObject(model));

        // Taken before the closing starts, to see that whoever waits for the end is told of it.
        var closed = window.OnCloseAsync();
        program.Await(() => window.Close(model));
        program.Frames();
        Assert.True(closed.IsCompletedSuccessfully && window.Root.IsDestroyed && window.Barrier!.IsDestroyed);
        // The receiver goes before the view it calls into.
        Assert.Equal(["receiver", "view"], view.Disposed);
        Assert.Empty(manager.Windows.CurrentValue);
        Assert.True(manager.AllowTouchObject(model));
        // Without a window, disabled inputs alone are enough to forbid touching objects.
        using (model.DisableInputs())
            Assert.False(manager.AllowTouchObject(model));
    }

    [Fact]
    public void EventsGoFromTheUppermostWindowDown()
    {
        List<string> order = [];
        View Named(string name) => new() { Receive = () => order.Add(name) };
        var low = Open(Named("low"), 0);
        Open(Named("high"), 10);
        Open(Named("below"), -1);
        Open(Named("newest low"), 0);
        // An inactive window is passed over: of the two on layer 0 only the newer one hears the
        // event.
        low.Root.Active = false;
        // The result is true when the windows that were asked ignored the event.
        Assert.True(manager.RaiseEvent(new Ping()));
        Assert.Equal(["high", "newest low", "below"], order);
        // This one lies between "high" and the rest. It uses the event up, so "high" still hears
        // it first, but nothing below layer 5 does, and the result turns false.
        Open(new View { Answer = UiEventType.Used }, 5);
        order.Clear();
        Assert.False(manager.RaiseEvent(new Ping()));
        Assert.Equal(["high"], order);
        // The layers were made in the order 0, 10, -1, 5, yet they stand sorted by number.
        Assert.Equal(["Layer-1", "Layer0", "Layer5", "Layer10"], program.Canvas.Children.Select(layer => layer.Name));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("load")]
    [InlineData("cancel")]
    [InlineData("animation")]
    public void AFailedOpeningLeavesNothingBehind(string failure)
    {
        // The token is cancelled from within LoadAsync, when the window is already partly built.
        using var cancel = new CancellationTokenSource();
        var view = new View
        {
            Address = failure == "missing" ? "Nowhere" : "Sample",
            Load = failure switch
            {
                "load" => () => throw new InvalidOperationException("load"),
                "cancel" => cancel.Cancel,
                _ => () => { }
                ,
            },
            Animate = opening => failure == "animation" ? throw new InvalidOperationException("animation") : Task.CompletedTask,
        };
        var opening = Start(view, token: cancel.Token);
        // Frames are passed by hand, because program.Await would throw the failure that is
        // examined below.
        program.Frames(3);
        // Cancelling ends the task as cancelled; the other three cases end it with an exception.
        Assert.Equal(failure == "cancel", opening.IsCanceled);
        if (!opening.IsCanceled)
            Assert.Equal(failure == "missing" ? "Nowhere cannot load" : failure, opening.Exception!.InnerException!.Message);
        Assert.Empty(manager.GetLayerRoot(0).Object.Children);
        Assert.Empty(manager.Windows.CurrentValue);
        // The view is disposed even when its layout was never found and LoadAsync never ran.
        Assert.Contains("view", view.Disposed);
        Assert.Equal((false, 0), (manager.WindowOpening, model.DisableInputsCount.Value));
    }

    [Fact]
    public void AWindowWhoseAnimationFailsIsClosedAllTheSame()
    {
        // The opening animation succeeds and the closing one throws, so the failure comes at a
        // time when the window is complete.
        var window = Open(new View { Animate = opening => opening ? Task.CompletedTask : throw new InvalidOperationException() });
        var closed = window.OnCloseAsync();
        // The caller of Close gets the exception, and still the window, its barrier and the
        // disabled inputs are cleared away.
        Assert.Throws<InvalidOperationException>(() => program.Await(() => window.Close(model)));
        program.Frames();
        Assert.True(closed.IsCompletedSuccessfully && window.Root.IsDestroyed && window.Barrier!.IsDestroyed);
        Assert.Equal(0, model.DisableInputsCount.Value);
    }

    [Fact]
    public void TheNextWindowCanBeOpenedWhileOneStillComesIn()
    {
        var animation = new TaskCompletionSource();
        var first = Start(new View { Animate = _ => animation.Task });
        program.Frames(2);
        // During the animation the manager already accepts another opening, though inputs stay
        // disabled for the first.
        Assert.Equal((false, 1), (manager.WindowOpening, model.DisableInputsCount.Value));
        var second = Start(new View());
        animation.SetResult();
        // The end of the first animation must not clear the flag that now belongs to the second
        // window.
        Assert.True(manager.WindowOpening && !second.IsCompleted);
        program.Frames(2);
        Assert.True(first.IsCompletedSuccessfully && second.IsCompletedSuccessfully);
        Assert.Equal(0, model.DisableInputsCount.Value);
    }

    /// <summary>As when the language changes, or the program ends: it would lie above the next title, for whose people it isn't.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWindowThatWaitsForAnotherOneEndsWithTheirScene(bool isNextThere)
    {
        Start(new View());
        Task waiting = null!;
        // The first opening isn't finished, so this one has to wait its turn.
        program.Host.Loop.Do(() => waiting = model.OpenWhenPossible(new View(), 0));
        program.Host.Loop.Do(program.Canvas.Destroy);
        if (isNextThere)
            program.Host.Loop.Do(() => new SceneObject("Next", program.Scene.Root, ui: true).Add<WindowManager>());
        program.Frames(5);
        // The waiting call is cancelled in both cases; a manager in the next scene doesn't inherit
        // it.
        Assert.True(waiting.IsCanceled);
        Assert.Equal(0, model.DisableInputsCount.Value);
    }

    [Fact]
    public void LoadersAreAskedInTurn()
    {
        WindowLayouts.Add("Pictured", window =>
        {
            var picture = program.Box("Picture", 0, 0, 30, 30, window);
            picture.Add<Image>();
            picture.Add(new PictureSource { Address = "Texture/Icon/fox" });
        });
        var preloads = new PreloadWindowResourceLoader();
        program.Await(() => preloads.Preload("Pictured"));
        // An address can be preloaded once; the second time is an error.
        Assert.Throws<ArgumentException>(() => program.Await(() => preloads.Preload("Pictured")));
        using var all = new CombineWindowResourceLoader();
        // What has been preloaded is unknown here until its loader is added.
        Assert.False(all.Exists("Pictured"));
        var added = all.Add(preloads);
        // Added second, so a preloaded layout is found before the default loader is asked.
        all.Add(new DefaultWindowResourceLoader());
        Assert.Equal((true, false), (all.Exists("Sample"), all.Exists("Nowhere")));
        var missing = Assert.Throws<InvalidOperationException>(() => program.Await(() => all.Load("Nowhere")));
        Assert.Equal("Nowhere is not found", missing.Message);

        var loading = all.Load("Pictured");
        // A preloaded window is there at once, with no frame in between.
        Assert.True(loading.IsCompletedSuccessfully);
        var window = program.Await(() => loading);
        Assert.NotNull(window.Find<Image>("Picture").Sprite);
        added.Dispose();
        // The picture outlasts the loader's removal because the window still uses it, and is
        // released when the window is destroyed.
        Assert.Equal(1, program.Host.Assets.LoadedCount);
        window.Destroy();
        Assert.Equal(0, program.Host.Assets.LoadedCount);
    }

    private Task<Window<View>> Start(View view, int layer = 0, CancellationToken token = default)
    {
        Task<Window<View>> opening = null!;
        // The action has to run before Do returns, as the task is handed out right after it.
        program.Host.Loop.Do(() => opening = manager.OpenAsync(model, view, layer, token));
        return opening;
    }

    private Window<View> Open(View view, int layer = 0) => program.Await(() => manager.OpenAsync(model, view, layer));

    private sealed record Ping : IUiEvent;

    private sealed class Elements(UiMapper mapper) : IWindowUiElements
    {
        public static string Address => "Sample";

        public UiMapper Mapper { get; } = mapper;

        public VelkText Back { get; } = mapper.Get<VelkText>("Back Button/Text");
    }

    /// <summary>
    /// A view that a test shapes through its initializers: what happens on loading, on an event and
    /// in the animations, and how events are answered.
    /// </summary>
    private sealed class View : IWindowView<Elements, UiDirection>, IWindowCustomAnimation
    {
        public string Address { get; init; } = "Sample";

        public Action Load { get; init; } = () => { };

        public Action Receive { get; init; } = () => { };

        /// <summary>
        /// The argument is true for opening and false for closing.
        /// </summary>
        public Func<bool, Task> Animate { get; init; } = _ => Task.CompletedTask;

        public UiEventType Answer { get; init; } = UiEventType.Ignore;

        public string Back { get; private set; } = "";

        public List<string> Disposed { get; } = [];

        public Task<IEventReceiver?> LoadAsync(IWindow window, Elements ui, VelkCore.ICategoryTranslator<UiDirection> translator)
        {
            // Copied before Load runs, since Load may throw or cancel.
            Back = ui.Back.Text;
            Load();
            return Task.FromResult<IEventReceiver?>(new Receiver(this));
        }

        public Task OpenAnimation(SceneObject root) => Animate(true);

        public Task CloseAnimation(SceneObject root) => Animate(false);

        public void Dispose() => Disposed.Add("view");

        private sealed class Receiver(View view) : IEventReceiver
        {
            public UiEventType Receive(IUiEvent uiEvent)
            {
                view.Receive();
                return view.Answer;
            }

            public void Dispose() => view.Disposed.Add("receiver");
        }
    }
}
