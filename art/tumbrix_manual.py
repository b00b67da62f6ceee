"""The manual of Tumbrix, with four friends who always build the same pile: tumbrix_manual.py ASSETS [NAME...]"""
from manual import make


def turn(moves):
    """This device's player is about to lift somebody."""
    return [f"show Tumbrix 4 friends from {moves}", "wait 10", "window Moment", "window Pawn Selector", "wait 1"]


def plank(moves):
    """Now this device's player holds a plank over the pile."""
    return [*turn(moves), "click OK Button", "window Control", "wait 1.2"]


# Where this one is offered, it holds. Pulled out over the sea, it falls with all that stands on it.
PLANK = plank(23)
PUT = ["click Put Button", "wait 0.8"]
OUT = ["press mouse 0.3,0.65", "move mouse 0.38,0.65 in 0.8", "release mouse"]
FALL = [*PLANK, *OUT, "wait 0.3", *PUT, *PUT, "click Put Button"]


def fallen(seconds, *part):
    """Somebody has knocked down an own chest and three of others, which is too many."""
    return [
        "show Tumbrix 4 friends watching from 90", "wait 12", "window Moment", "speed 8", "window Dropped", "speed 1", f"wait {seconds}",
    ], part


PICTURES = {
    "TurnLift": (turn(42), (530, 400, 970)),
    "TurnPlank": ([*plank(5), "wait 3"], (405, 284, 1130)),
    "TurnChest": ([*PLANK, *PUT, *PUT], (410, 300, 1125)),
    "FallSplash": ([*FALL, "window Replay", "wait 3.95"], (400, 330, 1150)),
    "FallChests": fallen(3.4, 200, 330, 1560),
    "FallWater": ([*FALL, "window Dropped", "wait 6.4"], (560, 395, 1130)),
    "EndLimit": fallen(8, 940, 690, 800),
    "EndWinner": (["show Tumbrix 4 friends watching from result", "wait 12", "window Moment", "wait 9"], (10, 172, 1890)),
    "EndAlone": (["show Tumbrix 1 friends from 40", "wait 5", "window Moment", "window Pawn Selector", "wait 1"], (0, 0, 1780)),
}


def film(_):
    """A plank, a figure and a chest, and what comes of too much courage. Calm water keeps it small."""
    return [
        "quality Low", "draw off", *PLANK, "draw on", "film", "wait 1", "picture first", *OUT, "wait 0.8", "click Put Button", "wait 1.2",
        "click Put Button", "wait 1.2", "click Put Button", "window Dropped Desc", "wait 1.2", "cut Film",
    ]


make("Tumbrix", PICTURES, film)
