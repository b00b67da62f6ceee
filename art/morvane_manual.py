"""The manual of Morvane, with four divers who always play the same moves: morvane_manual.py ASSETS [NAME...]"""
from manual import make, point


def after(turns, seconds, *part, dice=""):
    return [f"show Lesson {turns} {dice}", "window Lesson", f"wait {seconds}"], part


PICTURES = {
    "DiveGoal": after(8, 3.2, 0, 70, 1920),
    "DiveAir": after(8, 0, 300, 0, 1120),
    "TurnAir": after(8, 0, 870, 190, 800),
    "TurnWay": after(10, 0, 720, 190, 840),
    "TurnDice": after(8, 10, 790, 555, 1087),
    "TurnSpecialDie": after(8, 10, 1330, 780, 560, dice="Special"),
    "TurnJump": after(4, 8.6, 980, 180, 800),
    "TurnSearch": after(4, 11.7, 960, 270, 760),
    "HomeSafe": after(15, 0, 210, 0, 960),
    "HomeLost": after(19, 17, 640, 290, 1000),
    "HomePiles": after(24, 0, 1080, 460, 780),
    "TreasurePoints": after(19, 14, 1012, 500, 760),
}


def film(words):
    """A turn of this device's player."""
    return [
        "draw off", "show Lesson 6 Windows", "window Lesson", *point(0.3, 0.05), "film", "wait 4.5", "picture first",
        f'click "{words["ButtonForward"]}"', "wait 2", f'click "{words["ButtonRollDice"]}"', "wait 7.5",
        f'click "{words["ButtonPickup"]}"', "wait 2.5", "cut Film",
    ]


make("Morvane", PICTURES, film)
