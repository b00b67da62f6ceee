"""The manual of Zentro, with four friends who always play the same round: zentro_manual.py ASSETS [NAME...]"""
from manual import make, point


def watch(moves, seconds, *part, keys=(), seat="watching", look="bare"):
    return [f"show Zentro 4 friends {look} market {seat} from {moves}", "window Moment", f"wait {seconds}", *keys], part


def play(moves, seconds, *part, keys=()):
    """Seen by the player of this device."""
    return watch(moves, seconds, *part, keys=keys, seat="")


PICTURES = {
    "SharesGoal": watch(84, 0.5, 60, 110, 1800),
    "SharesCompanies": watch(84, 0.5, 560, 640, 800),
    "TurnTake": play(32, 7, 60, 400, 1350),
    "TurnPile": watch(60, 0.6, 60, 330, 1500),
    "TurnPlay": play(64, 7, 420, 560, 1080, keys=["key Right", "wait 0.3", "key Submit", "wait 4", "key Right", "wait 0.6"]),
    "ChipGet": watch(84, 0.5, 680, 130, 1120),
    "ChipEffect": watch(28, 0.6, 380, 440, 1180),
    "ScoreMajority": watch(111, 22.1, 60, 0, 1800, look=""),
    "ScoreTie": watch(111, 27.95, 60, 0, 1800, look=""),
    "ScorePoints": watch("result", 6, 0, 140, 1920, look=""),
}


def film(words):
    """This device's player takes the card with the coins and keeps it."""
    return [
        "draw off", "show Zentro 4 friends market from 64", "window Moment", "wait 7", *point(0.3, 0.02), "wait 0.5",
        "film", "wait 2.5", "picture first", "touch Card 27", "wait 4.5", "touch Card 27", "wait 2.5",
        f'click "{words["Established Button/Text"]}"', "wait 4.3", "cut Film",
    ]


make("Zentro", PICTURES, film)
