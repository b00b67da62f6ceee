/*
 * Maps the values of the rules to the text keys that the windows show. Roles and actions are
 * looked up in tables that are filled once and only read afterwards, obstacles go through a
 * switch, and the place in the order of play indexes an array. The texts for the end of a player's
 * actions come from the state of the player instead: having returned this turn is tested first and
 * outranks the space the player stands on. A value without a text throws, so each new role, action
 * or obstacle needs its entry here.
 */
namespace GameScene.Tessaly;

/// <summary>How roles, actions and obstacles are called.</summary>
internal static class Wording
{
    /// <summary>
    /// Place 0 gets OrderText1 and place 4 gets OrderText5; any other index throws.
    /// </summary>
    private static readonly TessalyText[] Orders =
        [TessalyText.OrderText1, TessalyText.OrderText2, TessalyText.OrderText3, TessalyText.OrderText4, TessalyText.OrderText5];

    /// <summary>
    /// Both lookups index this table directly, so a role without an entry throws
    /// KeyNotFoundException as soon as its name or skill is asked for.
    /// </summary>
    private static readonly Dictionary<Role, (TessalyText Name, TessalyText Skill)> Roles = new()
    {
        [Role.Inventor] = (TessalyText.RoleInventor, TessalyText.RoleInventorText),
        [Role.Veteran] = (TessalyText.RoleVeteran, TessalyText.RoleVeteranText),
        [Role.Carrier] = (TessalyText.RoleCarrier, TessalyText.RoleCarrierText),
        [Role.Engineer] = (TessalyText.RoleEngineer, TessalyText.RoleEngineerText),
        [Role.MoodMaker] = (TessalyText.RoleMoodMaker, TessalyText.RoleMoodMakerText),
        [Role.Rookie] = (TessalyText.RoleRookie, TessalyText.RoleRookieText),
        [Role.Inspector] = (TessalyText.RoleInspector, TessalyText.RoleInspectorText),
        [Role.FlightSurgeon] = (TessalyText.RoleFlightSurgeon, TessalyText.RoleFlightSurgeonText),
        [Role.Mechanic] = (TessalyText.RoleMechanic, TessalyText.RoleMechanicText),
        [Role.Athlete] = (TessalyText.RoleAthlete, TessalyText.RoleAthleteText),
        [Role.Trainee] = (TessalyText.RoleTrainee, TessalyText.RoleTraineeText),
    };

    /// <summary>
    /// The four texts go by position: name, effect, question, news. They share one type, so two
    /// that are swapped still compile and the mistake shows only on the screen. The Self text
    /// stands third, for whoever decides, and the Other text fourth, for those who watch.
    /// </summary>
    private static readonly Dictionary<ActionType, ActionWords> Actions = new()
    {
        [ActionType.Move] = new(
            TessalyText.ActionMove, TessalyText.ActionMoveText, TessalyText.NaviMoveSelf, TessalyText.NaviMoveOther),
        [ActionType.ActivateOgs] = new(
            TessalyText.ActionActivateOgs, TessalyText.ActionActivateOgsText, TessalyText.NaviActivateOgsSelf, TessalyText.NaviActivateOgsOther),
        [ActionType.DevelopRoute] = new(
            TessalyText.ActionDevelopRoute, TessalyText.ActionDevelopRouteText, TessalyText.NaviDevelopRouteSelf, TessalyText.NaviDevelopRouteOther),
        [ActionType.ContainerSharing] = new(
            TessalyText.ActionContainerSharing, TessalyText.ActionContainerSharingText, TessalyText.NaviContainerSharingSelf,
            TessalyText.NaviContainerSharingOther),
        [ActionType.GatherSupply] = new(
            TessalyText.ActionGatherSupply, TessalyText.ActionGatherSupplyText, TessalyText.NaviGatherSupplySelf, TessalyText.NaviGatherSupplyOther),
        [ActionType.AbandonSupply] = new(
            TessalyText.ActionAbandonSupply, TessalyText.ActionAbandonSupplyText, TessalyText.NaviAbandonSupplySelf,
            TessalyText.NaviAbandonSupplyOther),
        [ActionType.FaceUpSupplyChip] = new(
            TessalyText.ActionFaceUpSupplyChip, TessalyText.ActionFaceUpSupplyChipText, TessalyText.NaviFaceUpSupplyChipSelf,
            TessalyText.NaviFaceUpSupplyChipOther),
    };

    /// <summary>
    /// The overload is picked by the type of the receiver: a role is looked up here, an action in
    /// its own table.
    /// </summary>
    public static TessalyText ToName(this Role role) => Roles[role].Name;

    /// <summary>
    /// Gives the second half of the pair, which tells what the role can do.
    /// </summary>
    public static TessalyText ToDesc(this Role role) => Roles[role].Skill;

    /// <param name="order">The place in the order of play, from 0.</param>
    public static TessalyText ToOrder(int order) => Orders[order];

    /// <summary>
    /// Throws KeyNotFoundException for an action type that has no entry in the table.
    /// </summary>
    public static TessalyText ToName(this ActionType action) => Actions[action].Name;

    /// <summary>
    /// Reads Effect, the second text of the entry; the question and the news have methods of their
    /// own.
    /// </summary>
    public static TessalyText ToDesc(this ActionType action) => Actions[action].Effect;

    /// <summary>What is decided next, once the action is chosen.</summary>
    public static TessalyText ToQuestion(this ActionType action) => Actions[action].Question;

    /// <summary>The same for those who watch.</summary>
    public static TessalyText ToNews(this ActionType action) => Actions[action].News;

    /// <summary>How the player's actions end.</summary>
    public static TessalyText ToEnd(this Player player) => player.ReturnedThisTurn ? TessalyText.ActionReturn
        : player.Position is OgsSpace ? TessalyText.ActionActionEnd : TessalyText.ActionTurnEnd;

    /// <summary>What comes then. On a working generator the turn isn't over yet.</summary>
    public static TessalyText ToEndDesc(this Player player) => player.ReturnedThisTurn ? TessalyText.StayHomeText
        : player is { Position: OgsSpace { IsBroken: false }, AvailableCapacity: > 0 } ? TessalyText.EndActionsText : TessalyText.EndTurnText;

    /// <summary>
    /// Each obstacle has its own arm, and the last arm throws for anything else, so an obstacle
    /// added to the rules without a text fails here with its value in the exception rather than
    /// showing a wrong reason.
    /// </summary>
    public static TessalyText ToText(this Obstacle obstacle) => obstacle switch
    {
        Obstacle.NobodyBeside => TessalyText.BarredNobodyBeside,
        Obstacle.AtBase => TessalyText.BarredAtBase,
        Obstacle.NothingToShare => TessalyText.BarredNothingToShare,
        Obstacle.NothingCarried => TessalyText.BarredNothingCarried,
        Obstacle.NothingToGather => TessalyText.BarredNothingToGather,
        Obstacle.NothingFaceDown => TessalyText.BarredNothingFaceDown,
        Obstacle.DroppedTooOften => TessalyText.BarredDroppedTooOften,
        Obstacle.OnceATurn => TessalyText.BarredOnceATurn,
        Obstacle.NoneLeft => TessalyText.BarredNoneLeft,
        Obstacle.NoFreeSpace => TessalyText.BarredNoFreeSpace,
        Obstacle.Riding => TessalyText.BarredRiding,
        Obstacle.ContainerFull => TessalyText.BarredContainerFull,
        Obstacle.OtherContainerFull => TessalyText.BarredOtherContainerFull,
        Obstacle.TooFewPoints => TessalyText.BarredTooFewPoints,
        _ => throw new ArgumentOutOfRangeException(nameof(obstacle), obstacle, null),
    };

    /// <summary>
    /// Names the four texts of an action, so that the lookups read them by name. The order of the
    /// parameters is the order in which the table above lists them.
    /// </summary>
    private sealed record ActionWords(TessalyText Name, TessalyText Effect, TessalyText Question, TessalyText News);
}
