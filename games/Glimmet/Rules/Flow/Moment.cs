namespace GameScene.Glimmet;

/// <summary>What seats are asked for.</summary>
public enum Moment
{
    /// <summary>To take the shared device, while the others look away.</summary>
    StartMaking,

    /// <summary>To choose a picture and hide lines in it.</summary>
    Make,

    /// <summary>To let the others look again, or to show them the picture.</summary>
    FinishMaking,

    /// <summary>Nothing: devices wait for each other.</summary>
    Sync,

    /// <summary>To find somebody's lines.</summary>
    Spot,

    /// <summary>To look at them all for a while.</summary>
    Appreciate,
}
