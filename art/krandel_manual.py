"""The manual of Krandel, with four friends who always play the same game: krandel_manual.py ASSETS [NAME...]"""
from manual import make


def watch(moves, seconds, *part, look="bare"):
    return [f"show Krandel 4 friends {look} watching from {moves}", "window Moment", f"wait {seconds}"], part


def play(*steps, part):
    """Seen by the player of this device, from the first own turn on."""
    return ["show Krandel 4 friends", "speed 6", 'window "Take a card"', "wait 1", "speed 1", *steps], part


# The first touch leaves the keys for the pointer; then the question is about two cards.
TAKE = ['click "Take a card"', "wait 3", "key Right", "wait 1"]
BET = [*TAKE, "key Submit", "speed 4", 'window "at least 1"', "speed 1", "wait 1", "key Right", "wait 0.5"]

# At a full table somebody is still in when this device's player has passed.
SUPPORT = [
    "show Krandel 8 friends", "speed 6", 'click "New Krandel card"', "wait 2", "speed 4", "window Answers/Question", "wait 1", 'click "Pass"',
    'window "Pick"', "speed 1", "wait 1",
]

PICTURES = {
    "CardsGoal": watch(2, 7, 190, 90, 1540),
    "CardsKrandel": watch(6, 6, 560, 126, 800),
    "TurnChoose": play("wait 0.5", part=(390, 532, 1140)),
    "TurnDiscard": play(*TAKE, part=(560, 462, 800)),
    "BetsBet": play(*BET, part=(410, 534, 1100)),
    "BetsSupport": (SUPPORT, (0, 116, 1920)),
    "ShowdownSum": watch(11, 12.5, 1150, 232, 770, look=""),
    "ShowdownTie": watch(9, 22.5, 0, 114, 1920, look="tie"),
    "ShowdownEnd": watch("result", 6, 105, 113, 1815, look=""),
}


def film(_):
    """The lowest card wins with the help of the Krandel card."""
    return [
        "draw off", "show Krandel 4 friends watching from 11", "window Moment", "wait 1", "draw on", "film", "wait 10", "picture first", "wait 11.3",
        "cut Film",
    ]


make("Krandel", PICTURES, film)
