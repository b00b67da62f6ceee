"""The sounds of Ferrow's table: thick glossy tiles, a stopwatch, and bars of wood that run up and down.

Run: python3 art/ferrow_sounds.py assets/Sound/Se
"""
import sys
from pathlib import Path

from audio import hertz
from instruments import air, bell, block, chord, felt, glide, kalimba, marimba, mix, ring, tune
from sounds import make


def bar(name):
    """A hard mallet on a short bar."""
    return marimba(name, 0.9, 1.6)


def click(pitch, strength=1.0):
    """A glossy tile meets the tray."""
    return mix((0, strength, block(pitch, 0.8)), (0, 0.25 * strength, ring([(pitch * 3.1, 1, 0.03)], 0.001)))


def turn(pitch, strength=1.0):
    """It turns over first."""
    return mix((0, 0.35 * strength, air(0.13, 900, 2900, 0.7)), (0.12, strength, click(pitch)), (0.165, 0.25 * strength, click(pitch * 1.1)))


def swap(pitch, strength=1.0):
    """Two tiles slide past each other and lie."""
    return mix((0, 0.3 * strength, air(0.14, 500, 1700, 0.6)), (0.12, strength, click(pitch)), (0.155, 0.7 * strength, click(pitch * 1.26)))


def tick(name):
    """The hand of a stopwatch, and its bar."""
    return mix((0, 0.8, block(1900, 0.9)), (0, 0.8, bar(name)))


def claps(count, gap=0.11):
    return mix(*((i * gap, 0.7 + 0.3 * i / count, mix((0, 1, block(1250, 1)), (0.008, 0.6, block(980, 1)))) for i in range(count)))


def whistle(points):
    return glide(points, tones=(1, 0.18, 0.04), breath=0.08, tremble=0.012)


SOUNDS = {
    'touch': {
        'szabo_frw_se_cursor_move': lambda: click(1150, 0.7),
        'szabo_frw_se_tile_move': lambda: mix((0, 0.5, air(0.1, 1500, 600, 0.4)), (0.07, 0.8, click(520))),
        'szabo_frw_se_tile_vs_flip_L': lambda: turn(1050, 0.6),
        'szabo_frw_se_tile_vs_flip_R': lambda: turn(1180, 0.6),
        'szabo_frw_se_tile_vs_put_L': lambda: swap(820, 0.6),
        'szabo_frw_se_tile_vs_put_R': lambda: swap(920, 0.6),
        **{f'szabo_frw_se_comp_pushkeep_{i + 1}': lambda name=name: mix((0, 0.9, bar(name)), (0, 0.3, felt(0.5)))
           for i, name in enumerate(('G4', 'B4', 'D5', 'F#5'))},
    },
    'table': {
        'szabo_frw_se_tile_flip': lambda: turn(860),
        'szabo_frw_se_tile_pick': lambda: mix((0, 0.8, click(980)), (0.03, 0.35, air(0.1, 700, 1900, 0.6))),
        'szabo_frw_se_tile_put': lambda: swap(680),
        'szabo_frw_se_mode_change': lambda: mix((0, 0.7, click(900)), (0.05, 0.8, tune('D5 G5', 0.07, bar))),
        'szabo_frw_se_info_countdown': lambda: tick('D5'),
        'szabo_frw_se_player_appear': lambda: mix(*((i * 0.07, 0.7, click(560 * 1.08 ** i)) for i in range(6)), (0, 0.35, air(0.5, 400, 1700, 0.6))),
        'szabo_frw_se_player_time_disp': lambda: mix((0, 0.6, tune('A4 D5', 0.05, bar)), (0.1, 0.5, click(1500))),
        'szabo_frw_se_player_pt_add': lambda: mix((0, 0.8, tune('G5 B5', 0.06, bar)), (0.06, 0.5, click(1300))),
    },
    'news': {
        'szabo_frw_se_info_explain': lambda: mix((0, 0.8, tune('G4 D5 B4 G5', 0.1, bar)), (0, 0.4, air(0.3, 500, 1800, 0.6))),
        'szabo_frw_se_info_objective': lambda: mix((0, 0.45, air(0.36, 400, 2200, 0.8)), (0.3, 0.9, click(600)), (0.32, 0.7, chord('G4 B4 D5 A5', bar))),
        'szabo_frw_se_info_ready': lambda: mix((0, 0.9, tune('D4 D4 A4', 0.14, bar)), (0.28, 0.6, claps(1))),
        'szabo_frw_se_info_new_record': lambda: mix((0, 0.8, tune('G4 B4 D5 G5 B5', 0.07)), (0.28, 0.6, bell('G6', 1.2))),
        'szabo_frw_se_player_nobody_correct': lambda: mix(
            (0, 0.8, whistle([(0, 620), (0.18, 560), (0.3, 480), (0.75, 250)])), (0.72, 0.9, click(300)), (0.72, 0.6, felt(1.3))),
        'szabo_frw_se_player_pt_disp_1st': lambda: mix((0, 0.9, tune('D5 G5 B5', 0.07)), (0.14, 0.5, bell('D6', 0.9))),
        'szabo_frw_se_player_pt_disp_others': lambda: tune('B4 D5', 0.08),
        'szabo_frw_se_player_reach': lambda: mix((0, 0.8, tune('A4 C5 A4 C5 E5', 0.085, bar)), (0.34, 0.5, whistle([(0, 700), (0.16, 1250)]))),
        'szabo_frw_se_player_time_emp_1st': lambda: mix((0, 0.6, air(0.2, 600, 2400, 0.8)), (0.16, 0.9, chord('G5 B5 D6', kalimba)), (0.18, 0.5, bell('G6', 0.9))),
        'szabo_frw_se_comp_correct_2nd': lambda: mix((0, 0.9, tune('G4 B4 D5 G5', 0.06)), (0.2, 0.5, claps(2))),
        'szabo_frw_se_comp_wrong': lambda: mix(
            (0, 0.8, ring([(hertz('Eb3'), 1, 0.22), (hertz('A3'), 0.8, 0.22)])), (0.2, 0.9, ring([(hertz('D3'), 1, 0.4), (hertz('Ab3'), 0.8, 0.4)])),
            (0.2, 0.6, click(260))),
    },
    'moment': {
        'szabo_frw_se_info_start': lambda: mix((0, 0.9, chord('G4 D5 G5 B5')), (0, 0.8, whistle([(0, 950), (0.06, 1450), (0.34, 1500)])), (0, 0.7, claps(1))),
        'szabo_frw_se_info_round_end': lambda: mix(
            (0, 0.7, whistle([(0, 1400), (0.12, 1420)])), (0.16, 0.7, whistle([(0, 1400), (0.12, 1420)])), (0.32, 0.8, whistle([(0, 1400), (0.5, 1360)])),
            (0.32, 0.8, chord('G4 B4 D5')), (0.32, 0.5, claps(4))),
        'szabo_frw_se_comp_correct_1st': lambda: mix(
            (0, 1, tune('G4 B4 D5 G5 B5 D6', 0.055)), (0.3, 0.7, bell('G6', 1.3)), (0.3, 0.8, chord('G4 D5 B5')), (0.35, 0.5, claps(4, 0.1))),
    },
}

JINGLES = {
    'moment': {
        'szabo_frw_se_info_game_result': lambda: mix(
            (0, 0.9, tune('G5 G5 D5 G5 B5', 0.13, bar)), (0.65, 0.9, chord('G4 B4 D5 B5')), (0.9, 0.7, chord('A4 C5 E5 C6')),
            (1.15, 1, chord('G4 B4 D5 G5 D6')), (1.15, 0.6, bell('G6', 1.2)), (0.65, 0.5, claps(5, 0.125))),
        'szabo_frw_se_info_game_result_b': lambda: mix(
            (0, 0.9, tune('G4 B4 D5 G5 B5 A5', 0.1, bar)), (0.62, 1, chord('G4 D5 B5 D6')), (0.62, 0.7, bell('D6', 1.3)), (0.7, 0.5, claps(3, 0.12))),
    },
}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
    make(Path(sys.argv[-1]).parent / 'Jingle', JINGLES)
