using Master.Definition;
using Ui.Text;

namespace Ui.UiElements;

/// <summary>What a game asks of its players.</summary>
public sealed class GameTitleInfoUiElements : ElementSet
{
    public VelkText Time { get; private set; } = null!;
    public VelkText Players { get; private set; } = null!;
    public VelkText Age { get; private set; } = null!;
    public VelkText RuleDifficulty { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Time = mapper.Get<VelkText>("Time");
        Players = mapper.Get<VelkText>("Players");
        Age = mapper.Get<VelkText>("Age");
        RuleDifficulty = mapper.Get<VelkText>("Rule");
    }

    public void Set(ICategoryTranslator<UiText> translator, GameMaster game)
    {
        Time.Text = game.InfoTimeString;
        Players.Text = game.PlayerString;
        Age.Text = game.InfoAge;
        RuleDifficulty.Text = $"{translator.Get(UiText.RuleDifficulty)} {game.RuleDifficultyString}";
    }
}
