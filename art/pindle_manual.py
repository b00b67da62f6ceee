"""The manual of Pindle, with friends who always lay the same faces: pindle_manual.py ASSETS [NAME...]"""
from manual import make


def when(seen, before, after, *part):
    """A moment of a game that plays itself: so many seconds after something is seen, which takes a while."""
    return ["show Pindle 6 watching friends", f"wait {before}", f"window {seen}", f"wait {after}"], part


def drag(chip, x, y):
    return [f"press mouse Chip{chip:02}", f"move mouse {x},{y} in 0.7", "release mouse", "wait 0.2"]


# The first of three friends looks at the secret card, and then has the face to make.
LOOK = ["window OK Button", "wait 1", "click OK Button", "wait 1"]
MAKING = [*LOOK, *LOOK, "window Finish Button", "wait 1"]
EYES = [*drag(6, 0.452, 0.58), *drag(7, 0.548, 0.58)]


def making(steps, *part):
    return ["show Pindle 3 together friends", *MAKING, *EYES, *steps], part


PICTURES = {
    "RoundSecret": when("Title Marker", 12, 1.5, 390, 185, 1140),
    "RoundFace": when("Cards", 46.4, 0, 330, 130, 1260),
    "RoundGuess": when("Player Navi", 50, 13, 0, 160, 1920),
    "ChipsMove": making(["press mouse Chip14", "move mouse 0.47,0.47 in 0.7", "wait 0.3"], 400, 210, 1000),
    "ChipsTurn": making([*drag(14, 0.5, 0.45), "wait 0.5"], 420, 440, 1080),
    "ChipsDone": making([*drag(14, 0.5, 0.45), "press mouse Finish Button", "wait 0.7"], 860, 440, 1060),
    "PointsRight": when("Answer Result/Correct", 76, 2, 0, 0, 1920),
    "PointsMaker": when("Score Delta", 92, 2.4, 260, 206, 1400),
    "PointsEnd": (["show Pindle 6 watching friends from result", "window Moment", "wait 9"], (0, 95, 1920)),
}


def film(_):
    """A face that doesn't feel well, and the first who has to guess it."""
    return [
        "draw off", "show Pindle 3 together friends", *MAKING, "film", "wait 1", *EYES, "picture first", *drag(14, 0.5, 0.45),
        "press mouse Flip Button", "wait 0.2", "release mouse", "wait 0.8", *drag(16, 0.5, 0.52), *drag(8, 0.45, 0.65), *drag(9, 0.55, 0.65),
        "wait 0.5", "press mouse Finish Button", "wait 1.3", "release mouse", "wait 8.5", "cut Film",
    ]


make("Pindle", PICTURES, film)
