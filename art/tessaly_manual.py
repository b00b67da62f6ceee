"""The manual of Tessaly, from games that play themselves, and from a turn of this device's player: tessaly_manual.py ASSETS [NAME...]"""
from manual import make

ROLL = ["key Submit", "wait 1.2", "key Submit", "wait 4"]
GO = ["key Submit", "wait 0.8", *["key Right", "wait 0.4"] * 2, "wait 0.4"]
THERE = ["key Submit", "wait 3"]
TAKE = [*["key Right", "wait 0.3"] * 4, "key Submit", "wait 1"]


def watch(moves, seconds, *part, players=4, look="bare"):
    return [f"show Tessaly {players} friends {look} watching from {moves}", "window Moment", f"wait {seconds}"], part


def play(*part, keys, moves=48):
    return [f"show Tessaly 4 friends from {moves}", "window Moment", "wait 8", *keys], part


PICTURES = {
    "MissionGoal": watch(50, 0.5, 330, 20, 1400),
    "MissionRoles": (["show Tessaly 4 friends", "wait 26"], (383, 326, 1537)),
    "TurnDice": play(540, 540, 1110, keys=ROLL[:2], moves=24),
    "TurnMove": play(510, 135, 1200, keys=[*ROLL, *GO]),
    "TurnUndo": play(430, 365, 1480, keys=[*ROLL, *GO, *THERE]),
    "WorkTake": play(1000, 240, 760, keys=[*ROLL, *GO, *THERE, *TAKE]),
    "WorkSlab": watch(50, 0.5, 660, 190, 900),
    "WorkSwap": play(430, 365, 1480, keys=[*ROLL, *GO, *THERE, *["key Right", "wait 0.3"] * 3, *["key Submit", "wait 1"] * 2]),
    "AirGenerator": watch(80, 0.5, 760, 150, 700),
    "AirCards": watch(80, 0.5, 760, 150, 1160, look=""),
    "AirStorm": watch(80, 23, 560, 120, 1180),
    "AirDanger": watch(80, 9, 0, 110, 700, look=""),
    "HomeRover": watch(8, 5, 565, 430, 800),
    "HomeStay": watch("result", 1, 240, 360, 1010, players=2),
}


def film(words):
    """This device's player spends a card, rolls, goes on and takes a supply."""
    return [
        "draw off", "show Tessaly 4 friends from 48", "window Moment", "wait 8", "draw on", "film", "wait 1.5", "picture first",
        *ROLL, *GO, *THERE, *TAKE, "key Submit", "wait 3.5", "cut Film",
    ]


make("Tessaly", PICTURES, film)
