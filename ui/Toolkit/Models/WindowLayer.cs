namespace Ui;

/// <summary>Which windows lie above which.</summary>
public static class WindowLayer
{
    /// <summary>The menus of the title, with all that they open.</summary>
    public const int Options = 3;
    public const int Game = 4;
    public const int Chat = 6;

    /// <summary>The menu of a running game, with all that it opens.</summary>
    public const int Menu = 8;

    /// <summary>What was won.</summary>
    public const int Notice = 9;

    public const int Dialog = 10;

    /// <summary>Where the cursor waits for the first window that it points into.</summary>
    public const int Cursor = 11;

    public const int Controllers = 12;
}
