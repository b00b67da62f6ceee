"""The sounds of Zentro's table: coins, cards, and the strings of a ukulele.

Run: python3 art/zentro_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

from audio import hertz
from instruments import air, bell, block, card, clink, felt, flick, mix, ring, tune
from sounds import make


def uke(name, length=0.6):
    """A nylon string under a finger."""
    pitch = hertz(name)
    length *= (440 / pitch) ** 0.3
    return mix((0, 1, ring([(pitch * n, 1 / n ** 1.7, length / n ** 0.8) for n in range(1, 6)], 0.003)), (0, 0.1, felt(0.8)))


def strum(names, spread=0.025):
    return tune(names, spread, uke) / len(names.split()) ** 0.5


def coin(pitch=2350):
    return mix((0, 0.7, clink(pitch)), (0.06, 0.3, clink(pitch * 1.07, 0.2)), (0, 0.5, block(900, 0.5)))


def riffle():
    """Two halves run into each other, then a stack is pushed together."""
    ticks = [(0.012 * i + 0.06 * (i / 44) ** 2, 0.35 + 0.3 * (i % 3 == 0), flick()) for i in range(45)]
    return mix(*ticks, (0.66, 0.5, air(0.2, 700, 2400, 0.6)), (0.8, 0.9, card(420)))


SOUNDS = {
    'touch': {
        'szabo_znt_fx_obj_move_lo': lambda: mix((0, 0.8, uke('G4', 0.25)), (0, 0.3, flick())),
        'szabo_znt_card_select': lambda: mix((0, 0.5, air(0.07, 1500, 3200, 0.5)), (0.03, 0.6, uke('D5', 0.25))),
        'szabo_znt_card_distribute': lambda: mix((0, 0.5, air(0.09, 1300, 3200, 0.6)), (0.07, 0.8, card(700))),
    },
    'table': {
        'szabo_znt_card_pick': lambda: mix((0, 0.5, air(0.16, 900, 3000, 0.6)), (0.12, 0.6, flick()), (0.12, 0.5, uke('B4', 0.35))),
        'szabo_znt_card_put': lambda: mix((0.12, 0.4, air(0.6, 700, 2200, 0.4)), (0.82, 1, card()), (0.82, 0.5, uke('G3', 0.5))),
        'szabo_znt_coin_move': coin,
        'szabo_znt_cards_fall': lambda: mix(*((0.012 * i, 0.4, card(500 + 6 * i)) for i in range(0, 44, 3)), (0.62, 0.8, card(360))),
        'szabo_znt_cards_shake': riffle,
        'szabo_znt_result_card_lift': lambda: mix((0, 0.5, air(0.3, 600, 2200, 0.6)), (0.05, 0.6, tune('G4 B4 D5', 0.07, uke))),
        'szabo_znt_result_card_count': lambda: mix((0, 0.8, card(700)), (0, 0.7, uke('D5', 0.3))),
        'szabo_znt_result_draw': lambda: mix((0, 0.7, tune('B4 G4', 0.13, uke)), (0.13, 0.4, felt(0.8))),
    },
    'news': {
        'szabo_znt_chip_move': lambda: mix((0.05, 0.9, block(420, 0.9)), (0.13, 0.4, block(470, 0.8)), (0.05, 0.8, strum('E4 B4 E5'))),
        'szabo_znt_result_win': lambda: mix(
            (0, 0.8, tune('G4 B4 D5 G5', 0.07, uke)), (0.25, 0.5, bell('G6')), *((0.3 + 0.07 * i, 0.25, clink(2100 * 1.06 ** i)) for i in range(4))),
        'szabo_znt_round_end': lambda: mix((0, 0.9, strum('G4 B4 D5 G5')), (0.22, 0.7, strum('C5 E5 G5')), (0.5, 1, strum('G4 D5 G5 B5')), (0.5, 0.3, coin())),
    },
    'moment': {
        # The bell over the market: no more trade today.
        'szabo_znt_result_start': lambda: mix(*((0.13 * i, 0.8, bell('E6', 0.9)) for i in range(4)), (0.62, 0.9, strum('D4 A4 C5 F#5'))),
        'szabo_znt_all_end': lambda: mix(
            (0, 0.9, tune('D5 G5 F#5 G5', 0.12, uke)), (0.5, 0.9, strum('C5 E5 A5')), (0.75, 0.9, strum('D4 A4 C5 F#5')),
            (1.05, 1.2, strum('G3 D4 B4 G5')), (1.05, 0.5, bell('G6')), *((1.1 + 0.06 * i, 0.3, clink(2000 * 1.05 ** i)) for i in range(7))),
    },
}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
