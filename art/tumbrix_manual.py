"""The manual of Tumbrix, with four friends who always build the same pile: tumbrix_manual.py ASSETS [NAME...]"""
from manual import make

# This device's player is about to lift somebody, and puts the chest onto the end of the plank that hangs over the sea.
TURN = ["show Tumbrix 4 friends from 30", "wait 10", "window Moment", "window Pawn Selector", "wait 1"]
PLANK = [*TURN, "click OK Button", "window Control", "wait 1.2"]
CHEST = [*PLANK, "click Put Button", "wait 0.8", "click Put Button", "wait 0.8"]
OUT = ["press mouse 0.3,0.65", "move mouse 0.4,0.41 in 0.8", "release mouse", "wait 0.3", "click Put Button"]
FALL = [*CHEST, *OUT]


def fallen(moves, seconds, *part):
    """Somebody has knocked down own chests and one of another."""
    return [
        f"show Tumbrix 4 friends watching from {moves}", "wait 12", "window Moment", "speed 8", "window Dropped", "speed 1", f"wait {seconds}",
    ], part


PICTURES = {
    "TurnLift": (TURN, (392, 276, 1146)),
    "TurnPlank": ([*PLANK, "wait 3"], (416, 212, 1122)),
    "TurnChest": (CHEST, (450, 230, 1050)),
    "FallSplash": ([*FALL, "window Replay", "wait 3"], (400, 330, 1250)),
    "FallChests": fallen(90, 2.4, 200, 330, 1560),
    "FallWater": ([*FALL, "window Dropped", "wait 4.4"], (560, 480, 1150)),
    "EndLimit": fallen(115, 5, 940, 690, 800),
    "EndWinner": (["show Tumbrix 4 friends watching from result", "wait 12", "window Moment", "wait 9"], (10, 172, 1890)),
    "EndAlone": (["show Tumbrix 1 friends from 40", "wait 5", "window Moment", "wait 4"], (0, 0, 1780)),
}


def film(_):
    """A plank, a figure and a chest, and what comes of too much courage. Calm water keeps it small."""
    return [
        "quality Low", TURN[0], "draw off", *PLANK[1:], "draw on", "film", "wait 1", "picture first", "click Put Button", "wait 1.2",
        "click Put Button", "wait 1", *OUT, "window Dropped Desc", "wait 1.2", "cut Film",
    ]


make("Tumbrix", PICTURES, film)
