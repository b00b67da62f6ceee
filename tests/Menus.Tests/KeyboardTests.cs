using Master;

namespace Ludaro.Menus.Tests;

public sealed class KeyboardTests : OptionsHand
{
    private static string Written => Page.FindAll("InputField").Single(item => item.ActiveInTree).Get<VelkInputField>()!.Text;

    [Fact]
    public void AGamepadWritesWhatTheFieldAllows()
    {
        Keep(Command.Save(new UserProfile(new("mira"), new("Mira"), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[2].Id)));
        Static.Repository.Save(new TextSelectEvent((field, token) => KeyboardWindow.Write(Model, field, token)));
        Open(new OptionsEditNameWindow(Model));
        Push(UiControlInput.Submit);
        Assert.Equal("Keyboard", Page.Name);
        Push(UiControlInput.Submit, UiControlInput.Right, UiControlInput.Submit, UiControlInput.Triangle, UiControlInput.Submit);
        Push(UiControlInput.Square, UiControlInput.Start);
        Assert.Equal("Qw ", Written);

        Push(UiControlInput.Submit, UiControlInput.Square, UiControlInput.Cancel);
        Assert.Equal("Qw ", Written);
        for (var i = 0; i < UserName.MaxLength + 2; i++)
            Push(i == 0 ? [UiControlInput.Submit, UiControlInput.Submit] : [UiControlInput.Submit]);
        Push(UiControlInput.Start);
        Assert.Equal(UserName.MaxLength, Written.Length);
        Assert.Equal(0, Model.DisableInputsCount.Value);
    }

    private void Push(params UiControlInput[] inputs)
    {
        foreach (var input in inputs)
        {
            Program.Press(input);
            Program.Pass(0.4);
        }
    }
}
