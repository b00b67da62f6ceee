"""The manual of Zentro, with four friends who always play the same round: zentro_manual.py ASSETS [NAME...]"""
from manual import make


def watch(moves, seconds, *part, keys=(), seat="watching", look="bare"):
    return [f"show Zentro 4 friends {look} market {seat} from {moves}", "window Moment", f"wait {seconds}", *keys], part


def play(moves, seconds, *part, keys=()):
    """Seen by the player of this device."""
    return watch(moves, seconds, *part, keys=keys, seat="")


PICTURES = {
    "SharesGoal": watch(84, 0.5, 60, 95, 1800),
    "SharesCompanies": watch(84, 0.5, 420, 300, 800),
    "TurnTake": play(32, 7, 380, 270, 1180),
    "TurnPile": watch(60, 0.6, 380, 290, 1300),
    "TurnPlay": play(64, 7, 560, 560, 1080, keys=["key Right", "wait 0.3", "key Submit", "wait 4", "key Right", "wait 0.6"]),
    "ChipGet": watch(49, 2.4, 300, 200, 1300),
    "ChipEffect": watch(28, 0.6, 380, 300, 1180),
    "ScoreMajority": watch(111, 22.1, 190, 224, 1400, look=""),
    "ScoreTie": watch(111, 42.6, 190, 224, 1400, look=""),
    "ScorePoints": watch("result", 6, 920, 280, 1000, look=""),
}


def film(words):
    """This device's player takes the card with the coins and keeps it. The first touch only leaves the keys for the pointer."""
    return [
        "show Zentro 4 friends market from 64", "draw off", "window Moment", "draw on", "wait 7", "touch Card 27", "wait 0.5",
        "film", "wait 2.5", "picture first", "touch Card 27", "wait 4.5", "touch Card 27", "wait 2.5",
        f'click "{words["Established Button/Text"]}"', "wait 5", "cut Film",
    ]


make("Zentro", PICTURES, film)
