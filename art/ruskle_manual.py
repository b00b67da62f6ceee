"""The manual of Ruskle, with six friends who draw a teapot: ruskle_manual.py ASSETS [NAME...]"""
from manual import make, point


def after(moves, seconds, *part):
    return [f"show Ruskle 6 watching friends from {moves}", "window Moment", f"wait {seconds}"], part


def secret(seconds, *part):
    return ["show Ruskle 6 watching friends", "window Ruskle Intro", f"wait {seconds}"], part


PICTURES = {
    "IdeaGoal": after(14, 3.3, 0, 15, 1920),
    "IdeaWin": (["show Ruskle 6 watching friends from result", "window Ruskle Result", "wait 2"], (15, 0, 1885)),
    "WordCategory": (["show Ruskle 6 together friends", "window Ruskle Category Vote", "wait 6"], (400, 538, 1120)),
    "WordSecret": secret(7.2, 400, 370, 1120),
    "DrawLine": after(8, 3.45, 440, 270, 1050),
    "DrawHint": after(17, 4, 0, 15, 1920),
    "DrawBluff": secret(44.8, 400, 370, 1120),
    "VoteSuspect": (["show Ruskle 6 together friends from 18", "window Moment", "wait 9"], (0, 15, 1920)),
    "VoteCaught": (["show Ruskle 6 watching friends from 17", "window Moment", "window Found", "wait 1.2"], (780, 480, 1100)),
    "VoteChance": (
        ["show Ruskle 6 watching friends from 17", "window Moment", "wait 24", "window Ruskle Title Vote", "wait 4.2"], (430, 130, 1060)),
}


def film(_):
    """The finished picture, the vote, and at last everybody sees the impostor."""
    return [
        "draw off", "show Ruskle 6 watching friends from 17", "window Moment", *point(0.5, 0.02), "film", "wait 3", "picture first",
        "wait 3", "speed 4", "wait 9.5", "speed 2", "wait 6", "speed 1", "window Found", "wait 2.5", "cut Film",
    ]


make("Ruskle", PICTURES, film)
