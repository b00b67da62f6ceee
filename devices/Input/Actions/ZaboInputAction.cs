/*
 * Builds one InGameActions at construction; enumeration and disposal both reach through its Get,
 * so a Controller that owns this ends those actions with itself.
 */
using System.Collections;

namespace Zabo.Input;

/// <summary>The actions of one device, or of all.</summary>
public sealed class ZaboInputAction(InputSystem input, InputDevice? device = null) : IDisposable, IEnumerable<InputAction>
{
    public InGameActions InGame { get; } = new(input, device);

    public void Dispose() => InGame.Get.Dispose();

    public IEnumerator<InputAction> GetEnumerator() => InGame.Get.Actions.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
