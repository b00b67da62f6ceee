"""The manual of Glimmet, with four friends at one device who hide lines in a kitchen full of mice: glimmet_manual.py ASSETS [NAME...]"""
from manual import make

# The first of them takes the device.
BEGIN = ["show Glimmet 4 together friends", "wait 9", "window Ready", "wait 1.2"]
CHOOSE = [*BEGIN, "click Ready/OK Button", "wait 1.5"]
EDIT = [*CHOOSE, "click Option 3/Choose", "wait 6.3"]

# The cat in the picture on the wall gets a collar.
CAT = 0.71, 0.8
CLOSE = ["press mouse Pictures/Edit 0.71,0.84", "release mouse", "wait 0.4", "press mouse Pictures/Edit 0.4,0.22"]
COLLAR = " ".join(f"{0.4 + 0.04 * i:.2f},{0.1 + 0.12 * (i / 4 - 1) ** 2:.3f}" for i in range(1, 9))
DRAWN = [*CLOSE, f"move mouse Pictures/Edit {COLLAR} in 1.8"]

# The game draws the others.
OTHERS = ["click OK Button", "wait 0.4", "click Auto Button", "wait 0.4", "click OK Button", "wait 0.4", "click Auto Button", "wait 0.4",
          "click Finish Button", "wait 2.5"]
SEARCH = [*EDIT, *DRAWN, "release mouse", "wait 0.3", *OTHERS, "click Ready/OK Button", "wait 14.7"]


def point(x, y):
    """The second of them has seen something."""
    return ["click Find Button", "wait 0.8", "click Players/Player/Focus", "wait 0.8", f"press mouse Pictures/Right {x},{y}", "wait 0.2",
            "release mouse"]


# Both pictures.
BOTH = (90, 118, 1740)

PICTURES = {
    "IdeaGoal": (SEARCH, BOTH),
    "IdeaWin": ([*SEARCH, "speed 5", "wait 60", "speed 1", "wait 25"], BOTH),
    "HideChoose": ([*CHOOSE, "wait 0.3"], (0, 118, 1920)),
    "HideSize": ([*EDIT, *DRAWN], (0, 130, 1900)),
    "HideEyes": (BEGIN, (240, 80, 1440)),
    "FindPress": ([*SEARCH, *point(*CAT)[:-1]], BOTH),
    "FindHalf": ([*SEARCH, "speed 5", "wait 29", "speed 1", *point(*CAT), "wait 2.6"], BOTH),
    "FindWrong": ([*SEARCH, *point(0.9, 0.1), "wait 8"], (0, 380, 1460)),
    "EndReveal": ([*SEARCH, "speed 5", "wait 60", "speed 1", "wait 3.1"], BOTH),
    "EndWin": (["show Glimmet 2 watching friends from result", "window Glimmet Result", "wait 6"], (0, 0, 1920)),
}


def film(_):
    """A line is hidden, and found."""
    return [
        "draw off", *EDIT, "draw on", "film", "wait 0.5", *DRAWN, "wait 0.2", "picture first", "release mouse", "wait 1", *OTHERS, "click Ready/OK Button",
        "wait 3.2", "press mouse 0.5,0.02", "release mouse", "wait 2.4",
        *point(*CAT), "wait 4.4", "cut Film",
    ]


make("Glimmet", PICTURES, film)
