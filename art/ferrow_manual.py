"""The manual of Ferrow, with a first round that always has the same pattern: ferrow_manual.py ASSETS [NAME...]"""
from manual import make

# Lays the first pattern: A turns over, Enter takes a tile and puts it down.
SOLUTION = """
    Submit Right Submit Up Submit Right Down Submit Down Square Submit Left Down Submit Right Submit Left Up Submit Left Submit Down Submit
    Left Submit Right Down Submit
""".split()


def lay(moves, pause):
    return [step for key in moves for step in (f"key {key}", f"wait {pause}")]


def race(*steps):
    return ["show Ferrow 4 friends", "window Ferrow In Game", "wait 14.6", *steps]


def hold(seconds):
    return ["press key Cancel", f"wait {seconds}", "release key Cancel"]


def after(steps, *part):
    return steps, part


BOTH = (390, 290, 1130)
PICTURES = {
    "RaceGoal": after(race(), 0, 118, 1920),
    "RaceFlip": after(race("speed 0.1", "press key Square", "wait 0.135"), 900, 365, 640),
    "RaceSwap": after(race("key Submit", "key Right", "wait 0.2"), 900, 350, 645),
    "RaceDone": after(race(*lay(SOLUTION, 0.1), "press key Cancel", "wait 0.3"), 921, 380, 560),
    "PointsFirst": after(["show Ferrow 4 friends watching", "window Ferrow In Game", "wait 52.6"], 0, 140, 1920),
    "PointsTime": after(race(*lay(SOLUTION, 0.1), *hold(0.7), "wait 2"), 780, 75, 760),
    "PointsWrong": after(race(*hold(0.7), "wait 0.5"), 840, 105, 700),
    "SoloTime": after(["show Ferrow 1 together", "window Ferrow In Game", "wait 14.6", *lay(SOLUTION, 0.1)], 0, 215, 1600),
    "ControlsChain": after(race("key Stick", "key Submit", "key Right", "wait 0.2", "key Submit", "wait 0.3"), *BOTH),
    "ControlsDirect": after(race("key Stick", "key Stick", "press key Right", "press key Up", "wait 0.3"), *BOTH),
}


def film(words):
    """A round that this device's player wins."""
    return [
        "draw off", "show Ferrow 4 friends", "window Ferrow In Game", "wait 9.6", "film", "wait 2.6", "picture first",
        *lay(SOLUTION, 0.15), "wait 0.2", *hold(0.7), "wait 3", "cut Film",
    ]


if __name__ == "__main__":
    make("Ferrow", PICTURES, film)
