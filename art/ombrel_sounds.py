"""The sounds of Ombrel's table: cut stones on leather, hollow cups, a harp that asks, and a hammer that decides.

Run: python3 art/ombrel_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

from audio import hertz
from instruments import air, bell, block, felt, mix, noise, ring, swell, tune
from sounds import make


def gem(pitch=1900, hard=1.0):
    """A cut stone touches another one: short and clear."""
    glass = ring([(pitch, 1, 0.16), (pitch * 1.71, 0.5, 0.11), (pitch * 2.63, 0.3 * hard, 0.07), (pitch * 4.2, 0.12 * hard, 0.03)], 0.0015)
    return mix((0, 0.8, glass), (0, 0.14 * hard, noise(0.02, 2500, 7000) * swell(0.02, 0.001, 0.02)))


def land(pitch=1900, hard=1.0):
    """A stone falls onto leather and rolls half a turn."""
    return mix((0, 0.7, gem(pitch, hard)), (0, 0.45, felt(0.7)), (0.075, 0.3, gem(pitch * 1.12, 0.5)))


def stones(count, seconds, low=1500, high=2600):
    """Many of them pour out."""
    places = np.linspace(0, 1, count) ** 0.8
    return mix(*((place * seconds, 0.85 - 0.35 * place, gem(low + (high - low) * ((i * 7) % count) / count)) for i, place in enumerate(places)),
               (0, 0.5, felt(1.0)))


def harp(name, length=1.3):
    """A string that a finger leaves."""
    pitch = hertz(name)
    length *= (330 / pitch) ** 0.45
    string = ring([(pitch * n * (1 + 0.0003 * n * n), 1 / n ** 1.6, length / n ** 0.8) for n in range(1, 8)], 0.003)
    return mix((0, 1, string), (0, 0.09, felt(0.6)))


def cup(pitch=210, hard=0.5):
    """A hollow cup of lacquered wood."""
    hollow = ring([(pitch, 1, 0.17), (pitch * 2.4, 0.45, 0.09), (pitch * 4.1, 0.2 * hard, 0.05)], 0.003)
    return mix((0, 1, hollow), (0, 0.35, block(pitch * 3.1, hard)), (0, 0.4, felt(1.1)))


def slide(seconds, low, high, pitch):
    """A cup is pushed over the table and stands."""
    return mix((0, 0.45, air(seconds, low, high, 0.35)), (seconds * 0.86, 0.7, cup(pitch, 0.3)))


def lift(pitch, names):
    """A cup goes up: each a little higher, and a harp that holds its breath with it."""
    return mix((0, 0.6, cup(pitch, 0.3)), (0.02, 0.5, air(0.38, 350, 350 + pitch * 7, 0.7)), (0.05, 0.75, tune(names, 0.07, harp)))


def hammer(strength=1.0):
    """The auctioneer's."""
    return mix((0, 1, block(330, 1)), (0, 0.9 * strength, block(175, 0.8)), (0, 0.8 * strength, felt(1.5)))


def chord(names, voice=harp, spread=0.03):
    return tune(names, spread, voice) / len(names.split()) ** 0.5


def porcelain(name='B5'):
    """The coin."""
    pitch = hertz(name)
    return mix((0, 0.8, ring([(pitch, 1, 0.4), (pitch * 2.32, 0.35, 0.2), (pitch * 3.9, 0.15, 0.08)], 0.002)), (0, 0.3, block(1250, 0.6)))


def call(rise, end, low):
    """What a new part of the game begins with: a run on the harp, and the hammer."""
    after = 0.075 * len(rise.split())
    return mix((0, 0.8, tune(rise, 0.075, harp, 1.25)), (after, 1, chord(end)), (after, 0.7, harp(low, 2)), (after, 0.55, hammer()))


ASK = ('G3 D4 G4', 'A3 E4 A4', 'B3 F#4 B4', 'D4 A4 D5')
COUNT = ('G3 B3 D4', 'A3 C4 E4', 'B3 D4 F#4', 'C4 E4 G4')
SOUNDS = {
    'touch': {
        'szabo_omb_jewels_choose': lambda: mix((0, 0.5, gem(2300, 0.4)), (0, 0.4, felt(0.6))),
        'szabo_omb_jewels_addto_dump': lambda: mix((0, 0.6, gem(1250, 0.6)), (0.01, 0.6, block(420, 0.3))),
        'szabo_omb_gain_num_jewels': lambda: mix((0, 0.7, gem(2100, 0.6)), (0, 0.5, harp('B4', 0.5))),
        'szabo_omb_jewels_1st_deliv': lambda: land(2000, 0.7),
        'szabo_omb_result_add_jewels': lambda: mix((0, 0.6, gem(1750, 0.6)), (0, 0.5, harp('D5', 0.4))),
        'szabo_omb_disp_players': lambda: mix((0, 0.5, air(0.16, 500, 1300, 0.6)), (0.1, 0.7, harp('G4', 0.5)), (0.1, 0.4, felt(0.7))),
        'szabo_omb_cup_move_others': lambda: slide(0.85, 420, 900, 190),
    },
    'table': {
        'szabo_omb_jewels_birth': lambda: mix((0, 0.55, air(0.5, 450, 1800, 0.7)), (0.05, 0.6, tune('D4 G4 A4 B4 D5', 0.09, harp, 1.3))),
        'szabo_omb_jewels_birthed_1': lambda: mix((0, 0.8, porcelain('G5')), (0.06, 0.4, porcelain('B5')), (0, 0.5, felt(0.9))),
        'szabo_omb_jewels_birthed_2': lambda: mix((0, 0.9, land(1800)), (0, 0.35, harp('D5', 0.6))),
        'szabo_omb_jewels_set': lambda: mix((0, 0.8, gem(1950)), (0, 0.55, harp('D5', 0.45)), (0, 0.4, felt(0.8))),
        'szabo_omb_jewels_unset': lambda: mix((0, 0.6, gem(1500, 0.5)), (0, 0.5, harp('A4', 0.4)), (0.02, 0.4, felt(0.9))),
        'szabo_omb_choose_ok': lambda: mix((0, 0.8, cup(230, 0.6)), (0.02, 0.7, tune('D5 G5', 0.08, harp)), (0, 0.35, stones(4, 0.12))),
        'szabo_omb_cup_move_mine': lambda: mix((0, 0.9, slide(0.85, 480, 1100, 215)), (0.05, 0.35, tune('G4 B4 D5', 0.12, harp))),
        'szabo_omb_cup_jewels_few': lambda: stones(4, 0.24),
        'szabo_omb_cup_jewels_many': lambda: stones(15, 0.62),
        'szabo_omb_cup_jewels_zero': lambda: mix((0, 0.7, felt(1.3)), (0.05, 0.4, air(0.3, 900, 350, 0.3)), (0.1, 0.5, harp('Eb4', 0.6))),
        'szabo_omb_cup_disp_num_jewels': lambda: mix((0, 0.8, block(760, 0.7)), (0, 0.5, harp('G5', 0.4))),
        'szabo_omb_cup_disp_num_zero': lambda: mix((0, 0.6, tune('D4 Bb3', 0.12, harp)), (0.12, 0.5, felt(1.2))),
        'szabo_omb_you_lose': lambda: mix((0, 0.7, tune('G4 Eb4', 0.11, harp)), (0.1, 0.4, air(0.24, 900, 400, 0.3))),
        'szabo_omb_jewels_return': lambda: mix((0, 0.5, air(0.7, 600, 1700, 0.4)), (0.62, 0.6, stones(6, 0.2, 1700, 2500))),
        'szabo_omb_jewels_goto_dump': lambda: mix((0, 0.35, air(0.5, 1500, 600, 0.4)), (0.6, 0.7, land(1200, 0.7)), (0.6, 0.6, block(300, 0.4))),
        'szabo_omb_jewels_gain': lambda: mix((0, 0.35, air(0.5, 700, 1900, 0.6)), (0.55, 0.7, gem(2200)), (0.55, 0.6, harp('B5', 0.6))),
        'szabo_omb_gain_num_coins': lambda: mix((0, 0.8, porcelain('D6')), (0.07, 0.7, porcelain('G6'))),
        'szabo_omb_result_disp_window': lambda: mix((0, 0.5, air(0.5, 380, 1500, 0.5)), (0.3, 0.6, tune('G4 B4 D5 G5', 0.06, harp))),
        'szabo_omb_result_disp_detail_windows': lambda: mix((0, 0.5, air(0.2, 500, 1600, 0.6)), (0.1, 0.7, block(520, 0.5)), (0.1, 0.4, harp('D4', 0.6))),
        'szabo_omb_result_disp_detail': lambda: mix(*((i * 0.05, 0.45 + 0.05 * i, gem(1500 * 1.06 ** i, 0.6)) for i in range(7))),
        'szabo_omb_result_disp_total_score': lambda: mix((0, 0.8, hammer(0.6)), (0, 0.8, chord('G4 D5 G5'))),
    },
    'news': {
        **{f'szabo_omb_cup_open_{i + 1}': lambda i=i, names=names: lift(190 * 1.12 ** i, names) for i, names in enumerate(ASK)},
        **{f'szabo_omb_result_cup_open_{i + 1}': lambda i=i, names=names: mix((0, 0.9, lift(180 * 1.06 ** i, names)), (0.2, 0.3, stones(8, 0.4)))
           for i, names in enumerate(COUNT)},
        'szabo_omb_you_win': lambda: mix((0, 0.9, tune('D5 G5 B5', 0.07, harp, 1.3)), (0.14, 0.35, bell('D6', 0.8))),
        'szabo_omb_praise_draw': lambda: mix((0, 0.8, tune('D5 B4 Bb4 A4', 0.15, harp)), (0.62, 0.7, hammer(0.6))),
        'szabo_omb_dump_is_full': lambda: mix(
            (0, 0.9, hammer()), (0.28, 0.9, hammer()), (0.56, 1, hammer(1.2)), (0.56, 0.8, chord('G3 D4 Ab4 C5')), (0, 0.3, stones(6, 0.3, 1100, 1700))),
        'szabo_omb_result_add_score': lambda: mix((0, 0.8, tune('G4 B4 D5 F#5 G5', 0.07, harp, 1.3)), (0.3, 0.5, stones(10, 0.4, 1900, 2900))),
    },
    'moment': {
        'szabo_omb_call_round_start': lambda: call('G3 B3 D4 F#4 A4 B4', 'G4 B4 D5 A5', 'G2'),
        'szabo_omb_call_result_start': lambda: call('B4 A4 F#4 D4 B3', 'C4 E4 B4 D5', 'A2'),
        'szabo_omb_praise_winners': lambda: mix(
            (0, 0.9, hammer()), (0.02, 0.9, chord('G4 B4 D5')), (0.24, 0.9, chord('A4 C5 E5')), (0.44, 1, chord('B4 D5 G5 B5')),
            (0.44, 0.7, harp('G2', 2)), (0.5, 0.3, stones(9, 0.5, 2000, 3000))),
        'szabo_omb_result_end': lambda: mix(
            (0, 0.8, tune('G3 D4 G4 B4 D5 G5', 0.08, harp, 1.3)), (0.5, 1, chord('G4 B4 D5 F#5')), (0.74, 1.1, chord('G4 B4 D5 G5 B5')),
            (0.74, 0.8, harp('G2', 2)), (0.74, 0.6, hammer()), (0.95, 0.3, bell('D6'))),
    },
}
JINGLES = {'moment': {
    # The theme of the auction comes to rest while everybody reads the scores.
    'zabo_music_ingame_omb_result_end': lambda: mix(
        (0, 0.9, tune('D5 G5 B5', 0.16, harp)), (0.48, 0.8, tune('A5 F#5', 0.24, harp)), (0, 0.7, chord('G3 D4 B4')), (0.48, 0.7, chord('D3 A3 F#4')),
        (0.98, 1, chord('G4 B4 D5 G5', spread=0.05)), (0.98, 0.8, harp('G2', 2.2)), (1.0, 0.35, bell('B5')), (1.22, 0.25, bell('D6'))),
}}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
    make(Path(sys.argv[-1]).parent / 'Jingle', JINGLES)
