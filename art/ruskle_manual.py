"""The manual of Ruskle, with six friends who draw a teapot: ruskle_manual.py ASSETS [NAME...]"""
from manual import make


def after(moves, seconds, *part):
    return [f"show Ruskle 6 watching friends from {moves}", "window Moment", f"wait {seconds}"], part


def secret(seconds, *part):
    return ["show Ruskle 6 watching friends", "window Ruskle Intro", f"wait {seconds}"], part


PICTURES = {
    "IdeaGoal": after(14, 3.3, 0, 80, 1920),
    "IdeaWin": (["show Ruskle 6 watching friends from result", "window Ruskle Result", "wait 2"], (0, 0, 1880)),
    "WordCategory": (["show Ruskle 6 together friends", "window Ruskle Category Vote", "wait 6"], (400, 538, 1120)),
    "WordSecret": secret(7.2, 400, 370, 1120),
    "DrawLine": after(8, 3.45, 350, 290, 1200),
    "DrawHint": after(17, 4, 0, 85, 1920),
    "DrawBluff": secret(42.6, 400, 370, 1120),
    "VoteSuspect": (["show Ruskle 6 together friends from 18", "window Moment", "wait 9"], (0, 70, 1920)),
    "VoteCaught": after(17, 24.2, 780, 480, 1100),
    "VoteChance": (
        ["show Ruskle 6 watching friends from 17", "window Moment", "wait 24", "window Ruskle Title Vote", "wait 4.2"], (400, 60, 1120)),
}


def film(_):
    """From the last line until everybody sees the impostor."""
    return [
        "show Ruskle 6 watching friends from 17", "window Moment", "film", "wait 2", "picture first", "window Found", "wait 2.5", "cut Film",
    ]


make("Ruskle", PICTURES, film)
