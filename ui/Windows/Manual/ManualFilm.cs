/*
 * Plays a game's introduction inside the manual, with buttons, a seek bar and a clock. Each button
 * goes through Load, which fetches the film on first use and hides the splash, and only then acts
 * on the player. Show starts a countdown that plays the film by itself, and Leave and Dispose stop
 * it through Tween.Renew. The active splash is the shared sign that nobody has used the film yet.
 */
using System.Globalization;

namespace Ui.Window;

/// <summary>
/// The film that introduces a game. It is loaded when somebody wants to see it, and begins by itself when nobody does anything for a few
/// seconds.
/// </summary>
internal sealed class ManualFilm : DisposableDisposer
{
    private const int SeekSeconds = 10;
    private const float SplashAlpha = 0.7f;

    /// <summary>A press so soon after the film has begun by itself was meant to begin it.</summary>
    private const double SecondsToNotice = 1.5;

    private readonly VideoUiElements ui;
    private readonly ManualAsset manual;
    private readonly MoviePlayer player;
    private readonly Image screen;
    /// <summary>
    /// Read once; every language other than Japanese gets the English film, and the notice appears
    /// for those that are neither.
    /// </summary>
    private readonly bool isJapanese = LanguageMemo.Language == Language.Japanese;
    private bool isLoading;
    /// <summary>
    /// The lowest value means it has not begun by itself, so that a press can pause at once.
    /// </summary>
    private double begunByItself = double.MinValue;

    public ManualFilm(VideoUiElements ui, IModel model, ManualAsset manual, MoviePlayer player)
    {
        (this.ui, this.manual, this.player) = (ui, manual, player);
        // Has to come before the sprite is made, which needs the render target.
        player.Initialize(960, 540);
        screen = new SceneObject("Video Body", ui.VideoContainer.Object, ui: true)
            .Add(new Image { Sprite = new Sprite(player.RenderTarget!), KeepAspect = true });
        screen.Object.Rect.Fill();
        ui.Thumbnail.Picture = isJapanese ? manual.IntroMovieThumbnailJa : manual.IntroMovieThumbnailEn;
        ui.Notice.SetActive(LanguageMemo.Language is not (Language.Japanese or Language.English));
        ui.MovieLoading.Color = Color.Black.WithAlpha(0.5f);
        (ui.ForwardButton.Text, ui.BackwardButton.Text) = ($"{SeekSeconds}", $"{SeekSeconds}");
        Buttons = new()
        {
            [UiControlInput.Submit] = ui.PlayButton,
            [UiControlInput.Square] = ui.StopButton,
            [UiControlInput.L1] = ui.BackwardButton.Button,
            [UiControlInput.R1] = ui.ForwardButton.Button,
        };
        ui.PlayPauseKeymap.Set(UiControlInput.Submit);
        ui.StopKeymap.Set(UiControlInput.Square);
        ui.BackwardKeymap.Set(UiControlInput.L1);
        ui.ForwardKeymap.Set(UiControlInput.R1);
        Bind(ui.PlayButton, PlayOrPause);
        Bind(ui.OverVideoButton, PlayOrPause);
        Bind(ui.StopButton, player.Stop);
        Bind(ui.ForwardButton.Button, () => player.Seek(SeekSeconds));
        Bind(ui.BackwardButton.Button, () => player.Seek(-SeekSeconds));
        player.Frame.Subscribe(ShowTime).AddTo(this);
        player.IsPlaying.Subscribe(plays =>
            (ui.PlayButtonPlayIcon.Active, ui.PlayButtonPauseIcon.Active) = (!plays, plays)).AddTo(this);
        player.IsLoading.Subscribe(ui.MovieLoading.SetActive).AddTo(this);

        // A press that comes while the film is being loaded is dropped and not kept for later.
        void Bind(VelkButton button, Action action) => button.OnClickEvent(model, Se.Submit, async () =>
        {
            if (await Load())
                action();
        });
    }

    public Dictionary<UiControlInput, VelkButton> Buttons { get; }

    private TimeSpan Length => TimeSpan.FromSeconds(isJapanese ? manual.IntroMovieLengthJa : manual.IntroMovieLengthEn);

    public void Show()
    {
        // An interrupted fade may have left the screen partly transparent.
        screen.Color = Color.White;
        if (ui.Splash.Object.Active)
            BeginByItself(Tween.Renew(this)).Detach();
    }

    public void Leave()
    {
        // The new token is not used; renewing is enough to cancel a countdown still under way.
        Tween.Renew(this);
        player.Pause();
    }

    public override void Dispose()
    {
        Tween.Renew(this);
        base.Dispose();
    }

    /// <summary>
    /// The steps before the film take 1, 2, 1 and 0.5 seconds, so it begins after about 4.5 seconds
    /// plus the time for loading.
    /// </summary>
    private async Task BeginByItself(CancellationToken token)
    {
        ui.Thumbnail.Color = Color.White;
        await ui.Splash.ToColorA(0, 1, Ease.InBack, token, from: SplashAlpha);
        await Frame.Delay(2, token);
        await ui.Thumbnail.ToColor(Color.Black, 1, Ease.InBack, token);
        await Frame.Delay(0.5, token);
        // Must be read before Load, which hides the splash itself and would make it look as if
        // somebody had pressed.
        var isTouched = !ui.Splash.Object.Active;
        if (isTouched || !ui.PlayButton.IsActive || !await Load())
            return;
        // Load takes no token, so whoever left the page meanwhile is noticed only here, before the
        // film starts to play.
        token.ThrowIfCancellationRequested();
        player.Play();
        begunByItself = Core.Time;
        await Tween.Run(0, 1, 0.75f, Ease.InBack, alpha => screen.Color = Color.White.WithAlpha(alpha), token);
    }

    private void PlayOrPause()
    {
        if (!player.IsPlaying.CurrentValue)
            player.Play();
        else if (Core.Time > begunByItself + SecondsToNotice)
            player.Pause();
    }

    /// <summary>False while it is being loaded for somebody else.</summary>
    private async Task<bool> Load()
    {
        if (isLoading)
            return false;
        if (!player.Loaded)
        {
            isLoading = true;
            try
            {
                var address = "ManualMovie/" + (isJapanese ? manual.IntroMovieAddressJa : manual.IntroMovieAddressEn);
                var film = (await Core.LoadAddressable<Film>(address)).AddTo(this).Value;
                // A film may come without sound; the clip then gets null in its place.
                var sound = Core.Host.Assets.Exists<SoundClip>(address)
                    ? (await Core.LoadAddressable<SoundClip>(address)).AddTo(this).Value
                    : null;
                // The manual may have been closed during the waits, and the player must not be
                // given a film after that.
                if (IsDisposed)
                    return false;
                player.Load(new VideoClip(film, sound), isJapanese ? manual.IntroMovieVolumeJa : manual.IntroMovieVolumeEn);
            }
            finally
            {
                // Also reached when loading fails, so that a later press can try again.
                isLoading = false;
            }
        }
        // Also done when the film was loaded before; this is what tells the countdown that
        // somebody was here.
        ui.Splash.SetActive(false);
        return true;
    }

    private void ShowTime(long frame)
    {
        ui.SeekBar.Value = player.Loaded ? (float)frame / player.Length : 0;
        // The time is held at the length given by the manual, so the clock does not run past its
        // own total. At 75 seconds of 130 it reads 1:15/2:10.
        var now = player.Loaded ? TimeSpan.FromSeconds(Math.Min(frame / player.FrameRate, Length.TotalSeconds)) : TimeSpan.Zero;
        ui.Time.Text = string.Create(
            CultureInfo.InvariantCulture, $"{(int)now.TotalMinutes}:{now.Seconds:00}/{(int)Length.TotalMinutes}:{Length.Seconds:00}");
    }
}
