"""The manual of Ombrel, with games that always go the same way: ombrel_manual.py ASSETS [NAME...]"""
from manual import make


def watched(seconds, *part):
    """Four computers play."""
    return ["show Ombrel 4 friends watching", "window Ombrel In Game", f"wait {seconds}"], part


def choose(*moves):
    return [step for move in moves for step in (f"key {move}", "wait 0.35")]


BID = choose("Submit", "Down", "Submit", "Down", "Submit")

PICTURES = {
    "AuctionGoal": (["show Ombrel 4 friends watching from result", "window Ombrel Result", "wait 6"], (310, 440, 840)),
    "AuctionBid": (["show Ombrel 4 friends", "window Ombrel In Game", "wait 27", *BID, "wait 0.5"], (560, 126, 1340)),
    "AuctionCups": watched(32, 190, 330, 1540),
    "AuctionPay": watched(42.5, 0, 8, 1560),
    "AuctionTies": watched(64.15, 190, 330, 1540),
    "RoundTrash": watched(104, 0, 160, 930),
    "RoundScore": watched(148, 190, 112, 1540),
    "RoundGreed": (["enter OfflineOmbrel people 1 computers 3 seed 3499", "window Ombrel In Game", "wait 30"], (1180, 121, 730)),
    "RoundWatch": watched(23, 900, 122, 1020),
}


def film(words):
    """One auction of this device's player."""
    return [
        "draw off", "show Ombrel 4 friends", "window Ombrel In Game", "wait 29", "draw on", "film", "wait 1.2", "picture first", *BID,
        f'click "{words["ButtonOk"]}"', "wait 19", "cut Film",
    ]


make("Ombrel", PICTURES, film)
