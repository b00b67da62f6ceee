using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Ludaro.Engine;

/// <summary>The native window: shows the host's scene, brings its devices in and lets its sound out.</summary>
public sealed unsafe class SdlWindow : IClipboard, IDisposable
{
    /// <summary>No system takes gamepads for a sign that somebody is there: the screen would go dark in the middle of a game.</summary>
    private const double SecondsAwakeByGamepad = 600;

    private static readonly Vector2 SmallestSize = new(480, 270);

    private readonly GameHost host;
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly SdlInput input;
    private readonly SdlSound sound;
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly GCHandle self;
    private double lastFrame;
    private float screenRate = 60;
    private double gamepadUsed = double.MinValue;
    private ITextTarget? writing;

    /// <summary>Desktops have keys of their own for the full screen, and some end it when another window comes to the front.</summary>
    private bool fillsScreen;

    /// <summary>What the window takes as soon as it no longer fills the screen.</summary>
    private (int Width, int Height)? sizeAfterwards;

    private bool isListening;
    private ExceptionDispatchInfo? heldFailure;

    public SdlWindow(GameHost host, WindowOptions options)
    {
        this.host = host;
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1"u8);

        // Otherwise the input method keeps to itself what it is working on.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        Check(SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD), "start the window system");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        if (OperatingSystem.IsMacOS())
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        window = SDL_CreateWindow(
            options.Title, options.Width, options.Height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        Check(window != null, "open a window");
        context = SDL_GL_CreateContext(window);
        Check(context != null, "use OpenGL 3.3");
        SDL_SetWindowMinimumSize(window, (int)SmallestSize.X, (int)SmallestSize.Y);
        SDL_StopTextInput(window);

        (FrameLimit, VerticalSync, FullScreen) = (options.FrameLimit, options.VerticalSync, options.FullScreen);
        host.Renderer = new GlRenderer(name => SDL_GL_GetProcAddress(name), host.Scene);
        (host.Clipboard, host.Quit) = (this, Close);
        input = new SdlInput(host.Input, window);
        sound = new SdlSound(host.Sound);
        host.Input.Pump = TakeEvents;
        host.Loop.Add(FramePhase.Draw, Draw);
        ReadSize();
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&GoOnWhileHeld, GCHandle.ToIntPtr(self));
    }

    public bool IsClosed { get; private set; }

    public int FrameLimit { get; set; }

    public bool VerticalSync
    {
        get;
        set
        {
            field = value;
            SDL_GL_SetSwapInterval(value ? 1 : 0);
        }
    }

    public bool FullScreen
    {
        get => fillsScreen;
        set
        {
            if (fillsScreen == value)
                return;
            fillsScreen = value;
            var filled = SDL_GetDisplayForWindow(window);
            SDL_SetWindowFullscreen(window, value);
            if (!value)
                ComeBack(filled);
        }
    }

    /// <summary>
    /// The resolution that the display itself takes in full screen, with the nearest rate of pictures a second; it stays none where the
    /// display doesn't have it. Under Wayland no program changes the display.
    /// </summary>
    public (int Width, int Height, int Rate)? DisplayMode
    {
        get;
        set
        {
            // Told so again, SDL comes back from the full screen to a smaller window than the maximized one.
            if (field == null && value == null)
                return;
            SDL_DisplayMode mode;
            var found = value is { } size && !IsWayland
                && SDL_GetClosestFullscreenDisplayMode(SDL_GetDisplayForWindow(window), size.Width, size.Height, size.Rate, true, &mode)
                && (mode.w, mode.h) == (size.Width, size.Height);
            SDL_SetWindowFullscreenMode(window, found ? &mode : null);
            field = found ? value : null;
        }
    }

    public bool IsMinimized => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    /// <summary>False to leave out the drawing, for a program that only looks at pictures now and then.</summary>
    public bool Draws { get; set; } = true;

    string IClipboard.Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>
    /// Gives the window this size in pixels, or what the screen has room for. Where it fills the screen now, it will have that size afterwards.
    /// </summary>
    public void Resize(int width, int height)
    {
        // Under Wayland it would no longer fill the screen, and under X11 and Windows it would come back as it was before.
        sizeAfterwards = FullScreen && !OperatingSystem.IsMacOS() ? (width, height) : null;

        // Without a window manager, X11 has no full screen, and the size counts at once.
        if (sizeAfterwards != null && (IsWayland || (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0))
            return;
        SDL_RestoreWindow(window);
        var pixels = SDL_GetWindowPixelDensity(window);
        var size = Vector2.Min(new Vector2(width, height) / pixels, Room());
        SDL_SetWindowSize(window, (int)size.X, (int)size.Y);

        // Where only the lower right corner moves, the window would grow beyond the screen.
        if (!FullScreen)
            SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
    }

    public void Maximize() => SDL_MaximizeWindow(window);

    public void Restore() => SDL_RestoreWindow(window);

    public void Close() => IsClosed = true;

    /// <summary>Does what the window's own close button does.</summary>
    public void AskToClose()
    {
        var asked = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&asked);
    }

    /// <summary>Runs until the window is closed.</summary>
    public void Run()
    {
        while (!IsClosed)
            Step();
    }

    /// <summary>One frame in real time.</summary>
    public void Step()
    {
        Listen();
        var frameStart = StepLoop();
        FollowSleep();
        Rest(frameStart);
    }

    /// <summary>One frame that counts as so long, however long it takes.</summary>
    public void Step(double seconds)
    {
        Listen();
        host.Loop.Step(seconds);
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&GoOnWhileHeld, GCHandle.ToIntPtr(self));
        self.Free();
        sound.Dispose();
        host.Renderer?.Dispose();
        host.Renderer = null;
        input.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    /// <summary>The language of the player's system. It can be asked before there is a window.</summary>
    public static SystemLanguage PreferredLanguage()
    {
        int count;
        var locales = SDL_GetPreferredLocales(&count);
        if (locales == null || count == 0)
            return SystemLanguage.Unknown;
        var language = SystemLanguages.FromLocale(
            Marshal.PtrToStringUTF8((nint)locales[0]->language), Marshal.PtrToStringUTF8((nint)locales[0]->country));
        SDL_free(locales);
        return language;
    }

    /// <summary>Tells who has no window yet, or no longer, why there is none.</summary>
    public static void ShowError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    private static bool IsWayland => SDL_GetCurrentVideoDriver() == "wayland";

    private static void Check(bool done, string what)
    {
        if (!done)
            throw new PlatformNotSupportedException($"This computer can't {what}: {SDL_GetError()}");
    }

    /// <summary>The system asks for a picture while it keeps the program in <see cref="Listen"/>.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool GoOnWhileHeld(nint user, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1)
            ((SdlWindow)GCHandle.FromIntPtr(user).Target!).GoOnWhileHeld();
        return true;
    }

    /// <summary>
    /// A window whose own screen is gone by now stays on the one that it filled. SDL still knows a screen that is only switched off.
    /// </summary>
    private void ComeBack(SDL_DisplayID filled)
    {
        SDL_SyncWindow(window);
        SDL_Rect own, screen;
        SDL_GetWindowPosition(window, &own.x, &own.y);
        SDL_GetWindowSize(window, &own.w, &own.h);
        var middle = (int)SDL_WINDOWPOS_CENTERED_DISPLAY(filled);
        if (SDL_GetDisplayBounds(filled, &screen) && !SDL_HasRectIntersection(&own, &screen))
            SDL_SetWindowPosition(window, middle, middle);
    }

    /// <summary>
    /// The screen without the system's bars, for a window in its middle, whose frame is widest above. With its frame the window stays smaller
    /// than the screen: only so Windows takes the frame off for the full screen.
    /// </summary>
    private Vector2 Room()
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &free))
            return new Vector2(float.MaxValue);
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        return new Vector2(free.w - left - right, free.h - 2 * top);
    }

    /// <summary>
    /// Lets the system tell what has happened. Windows and macOS end this only when the player lets go of the window's edge or title bar.
    /// The others at an online table mustn't wait for that, so the frames go on in here.
    /// </summary>
    private void Listen()
    {
        isListening = true;
        SDL_PumpEvents();
        isListening = false;
        heldFailure?.Throw();
    }

    /// <summary>Never within another frame, which may change the window too. What fails can't leave through the system's code.</summary>
    private void GoOnWhileHeld()
    {
        if (!isListening)
            return;
        isListening = false;
        try
        {
            StepLoop();
            isListening = !IsClosed;
        }
        catch (Exception failure)
        {
            heldFailure = ExceptionDispatchInfo.Capture(failure);
        }
    }

    /// <summary>Gives the moment at which the frame began.</summary>
    private double StepLoop()
    {
        var now = clock.Elapsed.TotalSeconds;
        var passed = now - lastFrame;
        lastFrame = now;
        host.Loop.Step(passed);
        return now;
    }

    private void TakeEvents()
    {
        SDL_Event happened;

        // Keys that the desktop has pressed for a gamepad come after it.
        while (Take(&happened, SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION, SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED)
            || Take(&happened, SDL_EventType.SDL_EVENT_FIRST, SDL_EventType.SDL_EVENT_LAST))
        {
            switch (happened.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    IsClosed = IsClosed || host.Closing();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED
                    or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                    ReadSize();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
                    fillsScreen = true;
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                    fillsScreen = false;

                    // Windows puts a full screen away while another program is in front.
                    if (sizeAfterwards is { } size && !IsMinimized)
                        Resize(size.Width, size.Height);
                    break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !happened.adevice.recording:
                    sound.Welcome(happened.adevice.which);
                    break;
                default:
                    input.Take(happened);
                    break;
            }
        }
        foreach (var device in host.Input.Devices)
        {
            if (device is Gamepad { HadInput: true })
                gamepadUsed = host.Loop.Time.RealElapsed;
        }
        FollowWriting();

        static bool Take(SDL_Event* next, SDL_EventType first, SDL_EventType last) =>
            SDL_PeepEvents(next, 1, SDL_EventAction.SDL_GETEVENT, (uint)first, (uint)last) > 0;
    }

    private void ReadSize()
    {
        var display = SDL_GetDisplayForWindow(window);
        var own = SDL_GetDesktopDisplayMode(display);
        if (own != null)
        {
            host.Screen.Display = new Vector2(own->w, own->h) * own->pixel_density;
            host.Screen.Dpi = 96 * SDL_GetWindowDisplayScale(window);
        }
        var present = SDL_GetCurrentDisplayMode(display);
        if (present != null && present->refresh_rate > 0)
            screenRate = present->refresh_rate;
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width <= 0 || height <= 0)
            return;
        var size = host.Screen.Size = new Vector2(width, height);
        SDL_Rect safe;
        int wide, high;
        if (!SDL_GetWindowSafeArea(window, &safe) || !SDL_GetWindowSize(window, &wide, &high))
            return;

        // As parts of the window: a whole one is exactly as large as the picture, whatever a pixel is.
        var points = new Vector2(wide, high);
        host.Screen.SafeArea = (new Vector2(safe.x, high - safe.y - safe.h) / points * size, new Vector2(safe.w, safe.h) / points * size);
    }

    /// <summary>Switches the system's input method on where a text is written, and tells it where that is.</summary>
    private void FollowWriting()
    {
        var target = host.Input.TextTarget;
        if (target != writing)
        {
            writing = target;
            if (target == null)
                SDL_StopTextInput(window);
            else
                SDL_StartTextInput(window);
        }
        if (target == null)
            return;
        var (corner, size, caret) = target.ScreenArea;
        var pixels = SDL_GetWindowPixelDensity(window);
        var top = (host.Screen.Size.Y - corner.Y - size.Y) / pixels;
        var area = new SDL_Rect { x = (int)(corner.X / pixels), y = (int)top, w = (int)(size.X / pixels), h = (int)(size.Y / pixels) };
        SDL_SetTextInputArea(window, &area, (int)(caret / pixels));
    }

    private void FollowSleep()
    {
        var staysAwake = host.Screen.StaysAwake || host.Loop.Time.RealElapsed < gamepadUsed + SecondsAwakeByGamepad;
        if (SDL_ScreenSaverEnabled() != staysAwake)
            return;
        if (staysAwake)
            SDL_DisableScreenSaver();
        else
            SDL_EnableScreenSaver();
    }

    private void Draw()
    {
        if (IsMinimized || !Draws)
            return;
        host.Renderer?.DrawFrame();
        SDL_GL_SwapWindow(window);
    }

    /// <summary>Leaves the processor to others until the next frame is due.</summary>
    private void Rest(double frameStart)
    {
        var limit = IsMinimized ? 10 : FrameLimit > 0 ? FrameLimit : screenRate;
        var left = frameStart + 1.0 / limit - clock.Elapsed.TotalSeconds;
        if (left > 0 && (!VerticalSync || IsMinimized || left > 0.002))
            SDL_DelayPrecise((ulong)(left * 1e9));
    }
}
