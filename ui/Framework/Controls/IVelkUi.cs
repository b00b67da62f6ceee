using Ludaro.Engine;

namespace VelkUi;

/// <summary>Something that can have the focus.</summary>
public interface IVelkUi
{
    /// <summary>It can be focused and used now.</summary>
    bool IsActive { get; }
}

/// <summary>Something with a colour. What is seen is <see cref="Color"/> times <see cref="MultipleColor"/>.</summary>
public interface IVelkGraphic
{
    Color Color { get; set; }

    Color MultipleColor { set; }
}
