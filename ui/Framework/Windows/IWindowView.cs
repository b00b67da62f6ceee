using Ludaro.Engine;
using VelkCore;

namespace VelkUi;

/// <summary>What a window does. Write views as <see cref="IWindowView{TUiElements,TText}"/>; this is how the manager sees them.</summary>
public interface IWindowView : IDisposable
{
    /// <summary>The name of the window's layout.</summary>
    string Address { get; }

    IWindowUiElements CreateElements(SceneObject root);

    Task<IEventReceiver?> LoadAsync(IWindow window, IWindowUiElements ui, ITranslatorBase translator);
}

/// <typeparam name="TUiElements">The window's element set; its address names the layout.</typeparam>
/// <typeparam name="TText">The keys of the texts that the window writes itself.</typeparam>
public interface IWindowView<TUiElements, TText> : IWindowView
    where TUiElements : IWindowUiElements
    where TText : struct, Enum
{
    /// <summary>Fills the window before it is seen, and gives what answers its events, if anything.</summary>
    Task<IEventReceiver?> LoadAsync(IWindow window, TUiElements ui, ICategoryTranslator<TText> translator);

    string IWindowView.Address => TUiElements.Address;

    IWindowUiElements IWindowView.CreateElements(SceneObject root) => UiMapper.Map<TUiElements>(root);

    Task<IEventReceiver?> IWindowView.LoadAsync(IWindow window, IWindowUiElements ui, ITranslatorBase translator) =>
        LoadAsync(window, (TUiElements)ui, translator.GetTranslator<TText>());
}

/// <summary>A view whose window comes and goes in its own way.</summary>
public interface IWindowCustomAnimation
{
    Task OpenAnimation(SceneObject root);

    Task CloseAnimation(SceneObject root);
}

/// <summary>A view whose window lets pointers through to what lies below.</summary>
public interface INoBarrier;
