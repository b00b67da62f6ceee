namespace Ui.Text;

/// <summary>The names of those who have not given themselves one.</summary>
public enum SystemText
{
    NameDefault,
    NameGuest,
    NameNpc,
}
