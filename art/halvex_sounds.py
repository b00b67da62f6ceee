"""The sounds of Halvex's circus: cards and chips on sawdust, trombones, a steam organ, a snare drum, and cymbals when it matters.

Run: python3 art/halvex_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

from audio import hertz
from instruments import air, block, blown, card, chord, felt, flick, glide, mix, noise, riffle, ring, swell, tune
from sounds import make, make_loops


def brass(name, length=0.3):
    """A trombone."""
    return blown(name, length, (1, 0.9, 0.75, 0.55, 0.4, 0.25, 0.15), 0.035)


def slide(start, end, seconds=0.4):
    """The same, and its slide moves."""
    start, end = hertz(start), hertz(end)
    return 0.5 * glide([(0, start), (0.08, start), (seconds * 0.8, end), (seconds, end)], (1, 0.9, 0.75, 0.55, 0.4, 0.25), 0.04)


def organ(name, length=0.2, times=1):
    """Steam blows a whistle."""
    pitch = hertz(name) * times
    return glide([(0, pitch * 0.97), (0.025, pitch), (length, pitch)], (1, 0.32, 0.1), 0.13, 0.004)


def snare(strength=1.0):
    return strength * mix((0, 0.5, ring([(190, 1, 0.09), (290, 0.5, 0.06)], 0.001)), (0, 0.6, noise(0.13, 1500, 6000) * swell(0.13, 0.001, 0.13)))


def cymbal(length=0.9):
    return noise(length, 3200, 9000) * swell(length, 0.002, length)


def chip(pitch=1150):
    """A round chip of hard wood."""
    return mix((0, 0.9, block(pitch, 0.8)), (0.045, 0.35, block(pitch * 1.1, 0.8)), (0, 0.5, felt(0.7)))


def chips(count, seconds):
    return mix(*((seconds * (i / count) ** 0.8, 0.9 - 0.4 * i / count, chip(1000 + 90 * (i * 3 % 5))) for i in range(count)))


def whoosh(seconds=0.3, low=500, high=2200):
    return air(seconds, low, high, 0.55)


def oompah(names, end, low='F2', gap=0.1):
    """The band: steps on the organ, then everybody."""
    after = gap * len(names.split())
    return mix(
        (0, 0.8, tune(names, gap, lambda name: organ(name, gap + 0.03))), (after, 1, chord(end, lambda name: brass(name, 0.5))),
        (after, 0.8, brass(low, 0.4)), (after, 0.7, snare()))


def show(names):
    """Cards land on the pedestal: the more there are, the more of the band stands up."""
    count, top = len(names.split()), ' '.join(names.split()[-3:])
    after = 0.09 * (count - 1)
    parts = [(0, 0.7, tune(names, 0.09, lambda name: brass(name, 0.16))), (after, 0.9, chord(top, lambda name: brass(name, 0.3 + 0.07 * count))),
             (after, 0.4 + 0.1 * count, snare()), (0, 0.8, card(380))]
    if count > 2:
        parts.append((after, 0.08 * count, cymbal(0.25 * count)))
    if count > 3:
        parts.append((after, 0.5, tune(top, 0.06, lambda name: organ(name, 0.2, 2))))
    return mix(*parts)


def hold():
    """A quiet roll on the snare's rim while somebody picks cards: no beginning, no end."""
    size = 48000
    loop = np.zeros(size)
    for beat in range(16):
        tap = (0.7 if beat % 4 == 0 else 0.4) * mix((0, 1, block(520 + 20 * (beat % 2), 0.3)), (0, 0.2, snare()))
        np.add.at(loop, (beat * size // 16 + np.arange(len(tap))) % size, tap)
    return loop


SOUNDS = {
    'touch': {
        'selecting_field_cards': lambda: mix((0, 0.5, flick()), (0, 0.6, organ('D5', 0.07))),
        'selecting_mycard': lambda: mix((0, 0.5, flick()), (0, 0.6, organ('C5', 0.07))),
        'common_card_move': lambda: mix((0, 0.7, whoosh(0.2)), (0, 0.3, flick())),
        'common_card_place': card,
        'common_card_rot': lambda: mix((0, 0.6, whoosh(0.24, 700, 2600)), (0.2, 0.5, flick())),
        'point_gain_ingame': lambda: mix((0, 0.7, chip(1300)), (0, 0.5, tune('C6 D6', 0.05, lambda name: organ(name, 0.08)))),
        'showcards_rise': lambda: mix(
            (0, 0.5, flick()), (0.01, 0.5, whoosh(0.12)), (0, 0.5, tune('G4 C5', 0.05, lambda name: organ(name, 0.08)))),
        'showcards_back': lambda: mix(
            (0, 0.5, whoosh(0.12, 2000, 700)), (0, 0.5, tune('C5 G4', 0.05, lambda name: organ(name, 0.08))), (0.08, 0.5, card())),
        'round_result_ply_name': lambda: mix((0, 0.5, whoosh(0.14)), (0.08, 0.8, card(700))),
        'ply_entry': lambda: mix(*((0.06 * i, 0.6, whoosh(0.3, 450 + 60 * i, 1700)) for i in range(5)), (0.3, 0.5, snare(0.5))),
    },
    'table': {
        'change_deck_dir': lambda: mix((0, 0.5, whoosh(0.3, 600, 2400)), *((0.03 * i, 0.4, flick()) for i in range(8)), (0.27, 0.8, card(460))),
        'chips_rot': lambda: mix((0, 0.5, whoosh(0.16, 900, 2800)), (0.12, 0.9, chip(900)), (0.12, 0.5, organ('G4', 0.12))),
        'cleanup_field': lambda: mix((0, 0.6, whoosh(0.9, 350, 1800)), *((0.05 * i, 0.35, flick()) for i in range(14)), (0.85, 0.5, felt(1.2))),
        'common_chips_put': lambda: mix((0, 0.3, whoosh(0.3)), (0.44, 1, chip(1000))),
        'common_chips_remove': lambda: mix((0, 0.7, block(1050, 0.6)), (0.03, 0.4, whoosh(0.45, 700, 2200))),
        'common_exe': lambda: mix((0, 0.6, block(640, 0.6)), (0, 0.8, tune('D5 A5', 0.07, lambda name: organ(name, 0.11)))),
        'common_undo': lambda: mix((0, 0.4, whoosh(0.15, 1800, 700)), (0, 0.8, tune('A5 D5', 0.07, lambda name: organ(name, 0.11)))),
        'get_field_cards_normal': lambda: mix((0, 0.6, flick()), (0.02, 0.5, whoosh(0.75, 450, 2200)), (0.1, 0.45, slide('C4', 'A4', 0.55))),
        'new_cards_1': lambda: mix(*((0.12 + 0.03 * i, 0.45, card(460 + 25 * (i % 5))) for i in range(24)), (0.85, 0.9, card(340))),
        'new_cards_2': lambda: riffle(44),
        'new_cards_3': lambda: mix(
            *((0.045 * i, 0.5 + 0.2 * (i % 3 == 0), flick()) for i in range(30)), *((0.5 + 0.09 * i, 0.35, card(600)) for i in range(15))),
        'halvexcard_in': lambda: mix(
            (0, 0.6, air(0.13, 1000, 3000, 0.6)), (0.11, 0.9, card(520)), (0.11, 0.6, tune('G4 D5', 0.06, lambda name: organ(name, 0.1)))),
        'scorechip_set': lambda: chips(8, 0.6),
        'showcards_chosen': lambda: mix((0, 1, card(360)), (0, 0.6, snare()), (0, 0.5, felt(1.3))),
        'vsply_options_disp': lambda: mix((0, 0.4, whoosh(0.2)), (0.05, 0.7, tune('C5 G5', 0.08, lambda name: organ(name, 0.12)))),
        'vsply_options_chosen': lambda: mix((0, 0.7, block(560, 0.6)), (0, 0.7, brass('C4', 0.16)), (0, 0.4, organ('C5', 0.12))),
        'round_score_list_open': lambda: mix(
            (0, 0.5, whoosh(0.35)), (0.08, 0.8, tune('C4 G4', 0.12, lambda name: brass(name, 0.18))), (0.2, 0.5, snare())),
        'round_score_list_point_gain': lambda: mix((0, 0.8, chips(5, 0.22)), (0, 0.7, tune('G4 C5 D5', 0.07, lambda name: organ(name, 0.1)))),
        'round_result_update_m': lambda: mix((0, 0.7, chip(700)), (0, 0.8, slide('A3', 'E3', 0.3))),
    },
    'news': {
        'get_field_cards_sp': lambda: mix(
            (0, 0.5, whoosh(0.8, 400, 2600)), *((0.05 * i, 0.4, flick()) for i in range(8)), (0.05, 0.6, slide('F3', 'F4', 0.6)),
            (0.66, 0.4, cymbal(0.5))),
        'round_result_minus': lambda: mix(
            (0, 1, tune('E4 Eb4', 0.16, lambda name: brass(name, 0.17))), (0.32, 0.9, slide('D4', 'G3', 0.5)), (0, 0.5, felt(1.3))),
        'round_result_no_minus': lambda: mix((0, 0.9, oompah('C5 F5', 'A4 C5 F5')), (0.2, 0.3, cymbal(0.6))),
        'round_result_update': lambda: mix(
            (0, 0.4, whoosh(0.5)), (0, 0.7, tune('F4 A4 C5 F5', 0.1, lambda name: organ(name, 0.13))),
            (0.3, 0.7, chord('A4 C5 F5', lambda name: brass(name, 0.4)))),
        **{f'showcards_play_{i}c': lambda names=names: show(names) for i, names in enumerate(('C4', 'C4 F4', 'C4 F4 A4', 'C4 F4 A4 C5'), 1)},
    },
    'moment': {
        'showcards_play_5c': lambda: show('F3 C4 F4 A4 C5'),
        'showcards_play_6c': lambda: show('F3 A3 C4 F4 A4 C5'),
        'round_start': lambda: mix(
            (0, 0.7, tune('C4 C4 C4', 0.11, lambda name: brass(name, 0.1))), (0.33, 1, chord('F3 C4 F4 C5', lambda name: brass(name, 0.6))),
            (0.33, 0.5, cymbal()), *((0.055 * i, 0.25 + 0.08 * i, snare()) for i in range(7))),
        'round_end': lambda: mix(
            (0, 0.9, tune('F5 C5 A4 C5', 0.1, lambda name: organ(name, 0.12))), (0.4, 0.9, chord('G3 Bb3 E4', lambda name: brass(name, 0.2))),
            (0.4, 0.6, snare()), (0.7, 1, chord('F3 A3 C4 F4', lambda name: brass(name, 0.7))), (0.7, 0.6, cymbal(1.1)), (0.7, 0.8, snare())),
        # The galop's own beginning.
        'game_all_end': lambda: mix(
            (0, 1, tune('C5 D5 C5 A4', 0.1, lambda name: brass(name, 0.11))), (0, 0.6, tune('C6 D6 C6 A5', 0.1, lambda name: organ(name, 0.1))),
            (0.4, 0.9, chord('A4 C5 F5', lambda name: brass(name, 0.16))), (0.6, 0.9, chord('A4 C5 F5', lambda name: brass(name, 0.16))),
            (0.4, 0.6, snare()), (0.6, 0.6, snare()), *((0.82 + 0.05 * i, 0.2 + 0.07 * i, snare()) for i in range(7)),
            (1.2, 1.1, chord('F3 C4 F4 A4 C5 F5', lambda name: brass(name, 0.8))), (1.2, 0.6, cymbal(1.2)), (1.2, 0.9, snare()),
            (1.25, 0.5, tune('F5 A5 C6 F6', 0.07, lambda name: organ(name, 0.14)))),
    },
}
LOOPS = {'showcards_selecting': (hold, 'touch')}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
    make_loops(Path(sys.argv[-1]), LOOPS)
