/*
 * Fills the row of facts about a game from its master data.
 */
using Master.Definition;
using Ui.Text;

namespace Ui.UiElements;

/// <summary>What a game asks of its players.</summary>
public sealed class GameTitleInfoUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Time { get; } = mapper.Get<VelkText>("Time");
    public VelkText Players { get; } = mapper.Get<VelkText>("Players");
    public VelkText Age { get; } = mapper.Get<VelkText>("Age");
    public VelkText RuleDifficulty { get; } = mapper.Get<VelkText>("Rule");

    /// <summary>
    /// Time, players and age are shown just as the game gives them; the difficulty gets a
    /// translated word before it. The texts are set once, so another game or language needs a new
    /// call.
    /// </summary>
    public void Set(ICategoryTranslator<UiText> translator, GameMaster game)
    {
        Time.Text = game.InfoTimeString;
        Players.Text = game.PlayerString;
        Age.Text = game.InfoAge;
        RuleDifficulty.Text = $"{translator.Get(UiText.RuleDifficulty)} {game.RuleDifficultyString}";
    }
}
