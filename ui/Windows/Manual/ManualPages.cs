/*
 * Fills one manual page: picture, text, page number and pager buttons. The pager buttons just hand
 * 1 or -1 to the turn callback; the owner picks the page and comes back through Show. A page
 * without a still picture gets an endless frame loop, which runs detached until Stop or the next
 * change of pictures renews the tween token.
 */
using System.Globalization;
using System.Numerics;

namespace Ui.Window;

/// <summary>Shows a page of the manual: a picture, still or moving, with a text below it.</summary>
internal sealed class ManualPages : IDisposable
{
    /// <summary>
    /// Keeps the frame time finite: a page with 0 frames per second is played at 0.1, so a frame
    /// stays for 10 seconds.
    /// </summary>
    private const float SlowestPictures = 0.1f;
    private const float SmallLetters = 11.5f;

    private static readonly Vector2 DefaultSize = new(410, 76);
    private static readonly Vector2 ExpandedSize = new(410, 90);

    private readonly ImageTextUiElements ui;
    private IReadOnlyList<Sprite>? pictures;

    /// <param name="turn">Called with 1 for the next page and -1 for the one before.</param>
    public ManualPages(ImageTextUiElements ui, IModel model, Action<int> turn)
    {
        this.ui = ui;
        Buttons = new() { [UiControlInput.Left] = ui.PagerPrev, [UiControlInput.Right] = ui.PagerNext };
        ui.PagerPrev.RaycastPadding = ui.PagerNext.RaycastPadding = new Vector4(-20);
        ui.PagerPrev.OnClickEvent(model, Se.CommonManualPage, () => turn(-1));
        ui.PagerNext.OnClickEvent(model, Se.CommonManualPage, () => turn(1));
        ui.Description.RichBestFit = true;
        ui.Description.LayoutRect.SetPivotWithKeepingPosition(0, 0.5f);
    }

    public Dictionary<UiControlInput, VelkButton> Buttons { get; }

    public void Show(ManualPageAsset page, string text, int number, int count)
    {
        // Neighbouring pages with the same frames keep the running loop, so it doesn't jump back
        // to frame 0. Stop sets pictures to null, and the next Show then starts afresh.
        if (pictures == null || !pictures.SequenceEqual(page.Animation))
        {
            Stop();
            pictures = page.Animation;
            ui.Image.Picture = page.Image;
            if (page.Image == null && pictures.Count > 0)
                Animate(pictures, Math.Max(page.Fps, SlowestPictures), Tween.Renew(this)).Detach();
        }
        else if (page.Image != null)
        {
            // Two still pages may both have an empty frame list and so count as equal above, yet
            // their pictures differ.
            ui.Image.Picture = page.Image;
        }
        // The number counts from 0: with 3 pages, 0 shows as 1/3 without a way back, and 2 as 3/3
        // without a way on.
        ui.PagerValue.Text = string.Create(CultureInfo.InvariantCulture, $"{number + 1}/{count}");
        ui.PagerPrev.SetActive(number > 0);
        ui.PagerNext.SetActive(number + 1 < count);
        Write(text);
    }

    public void Stop()
    {
        Tween.Renew(this);
        pictures = null;
    }

    public void Dispose() => Stop();

    /// <summary>A long text gets a little more room.</summary>
    private void Write(string text)
    {
        (ui.Description.LayoutRect.Size, ui.Description.VerticalAlignment) = (DefaultSize, VerticalAlignment.Top);
        // The default size must be set before the text, because the letters are measured in it; an
        // expanded box left by the page before would spoil the test.
        ui.Description.Text = text;
        if (ui.DescriptionRaw.ShownLetters < SmallLetters)
            (ui.Description.LayoutRect.Size, ui.Description.VerticalAlignment) = (ExpandedSize, VerticalAlignment.Middle);
    }

    private async Task Animate(IReadOnlyList<Sprite> frames, double perSecond, CancellationToken token)
    {
        // Leaves only by an exception, such as the one for a cancelled token. The list must not be
        // empty, or the index fails; Show checks that.
        for (var i = 0; ; i = (i + 1) % frames.Count)
        {
            ui.Image.Picture = frames[i];
            await Frame.Delay(1 / perSecond, token);
        }
    }
}
