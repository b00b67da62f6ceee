"""The manual of Oskary, from games that play themselves: oskary_manual.py ASSETS [NAME...]"""
from manual import make, point


def after(moves, seconds, *part, players=4, watching="watching"):
    return [f"show Oskary {players} friends bare {watching} from {moves}", "window Moment", f"wait {seconds}"], part


def first(window, seconds, *part, players=4):
    """After something has appeared for the first time."""
    return [f"show Oskary {players} friends bare watching", "speed 4", f"window {window}", "speed 1", f"wait {seconds}"], part


PICTURES = {
    "CaseGoal": first("Alibi", 0.2, 0, 110, 1920),
    "CaseCulprit": after(4, 30, 620, 335, 900, players=5),
    "CaseFive": after(14, 29.6, 610, 304, 900, players=5),
    "AlibiLook": first("Alibi", 4, 390, 170, 1200),
    "AlibiPass": first("Alibi", 6.1, 0, 60, 1920),
    "AlibiTwo": first("Alibi", 0.2, 440, 572, 1050, players=2),
    "TurnLook": first("Desc", 2.7, 330, 142, 1250),
    "TurnAccuse": after(5, 2, 430, 100, 1150, watching=""),
    "TurnWatch": after(11, 3, 430, 100, 1150),
    "TurnAudience": after(1, 7, 640, 288, 820),
    "TruthRight": after(14, 29, 430, 100, 1150, players=5),
    "TruthWrong": after(15, 30, 430, 100, 1150),
    "TruthEnd": after("result", 3.5, 240, 250, 1100),
}


def film(words):
    """A turn of this device's player, and the truth."""
    return [
        "draw off", "show Oskary 4 friends from 4", "window Moment", "speed 8", "window Round Navi", "window Desc", "speed 1", "wait 6", *point(0.2, 0.15), "wait 2",
        "draw on", "film", "wait 3", "picture first", "wait 2.2", *point(0.554, 0.5), "wait 2.6",
        "speed 5", "wait 13.5", "speed 3", "wait 24.5", "speed 1", "wait 4", "cut Film",
    ]


make("Oskary", PICTURES, film)
