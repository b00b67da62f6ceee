"""The sounds of Oskary's table: card on boards, chips, plucked strings, and a bar of metal that trembles.

Run: python3 art/oskary_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

from audio import hertz
from instruments import air, block, felt, mix, noise, ring, swell, time, tune
from sounds import make


def vibes(name, length=1.8):
    """A bar of metal over a tube that opens and closes."""
    pitch = hertz(name)
    bar = ring([(pitch, 1, length), (pitch * 4, 0.16, length * 0.3), (pitch * 10.2, 0.04, 0.08)], 0.004)
    return mix((0, 1, bar * (0.8 + 0.2 * np.cos(2 * np.pi * 5.2 * time(length)[:len(bar)]))), (0, 0.1, felt(0.7)))


def pluck(name, length=0.5):
    """A string of a double bass or a cello under a finger: deep ones ring longer."""
    pitch = hertz(name)
    length *= (220 / pitch) ** 0.4
    string = ring([(pitch * n * (1 + 0.0006 * n * n), 1 / n ** 1.25, length / n ** 0.7) for n in range(1, 8)], 0.003)
    return mix((0, 1, string), (0, 0.16, felt(1.1)), (0, 0.08, noise(0.03, 500, 2000) * swell(0.03, 0.001, 0.03)))


def snap():
    """Two fingers."""
    return mix((0, 0.5, noise(0.05, 1500, 4500) * swell(0.05, 0.001, 0.04)), (0, 0.5, ring([(1150, 1, 0.04), (1900, 0.5, 0.03)], 0.001)))


def card(pitch=360):
    """A thick tile of card comes to lie."""
    return mix((0, 0.8, felt(0.8)), (0, 0.6, block(pitch, 0.2)), (0, 0.35, noise(0.05, 900, 2800) * swell(0.05, 0.001, 0.05)))


def turn(pitch=360, after=0.17):
    """The same tile turns over first."""
    return mix((0, 0.45, air(after + 0.05, 700, 2400, 0.6)), (after, 0.9, card(pitch)))


def chip(pitch):
    """A chip meets another, twice."""
    return mix((0, 1, block(pitch, 0.8)), (0.07, 0.4, block(pitch * 1.08, 0.8)), (0.115, 0.18, block(pitch * 1.12, 0.8)))


def chord(names, voice=vibes, spread=0.02):
    return tune(names, spread, voice) / len(names.split()) ** 0.5


def creep(names, gap=0.17):
    """Steps on tiptoe: what every phase of a case begins with."""
    return tune(names, gap, lambda name: pluck(name, 0.35), 1.2)


def call(steps, end, low):
    """A phase of the case: three steps on tiptoe, then what they lead to."""
    after = 0.17 * len(steps.split())
    return mix((0, 0.9, creep(steps)), (after, 1, chord(end)), (after, 0.8, pluck(low, 0.8)), (after, 0.4, snap()))


def lamp():
    """A heavy switch, and a light that begins to hum."""
    hum = ring([(hertz('D3'), 1, 1.1), (hertz('A3'), 0.5, 0.9)], 0.12)
    return mix((0, 0.8, block(240, 0.6)), (0.045, 1, block(420, 0.9)), (0.045, 0.8, felt(1.3)), (0.06, 0.22, hum),
               (0.07, 0.35, chord('A5 D6', spread=0.05)))


def pencil():
    """Two strokes on paper."""
    return mix(*((start, strength, air(0.1, 1800, 3600, 0.4)) for start, strength in ((0, 0.5), (0.13, 0.6))), (0.26, 0.6, vibes('A5', 0.7)))


def travel():
    """Tiles slide around the table for a second, and all arrive together."""
    return mix((0, 0.5, air(1.0, 300, 1500, 0.55)), (0, 0.5, tune('D4 F4 A4 C5 D5', 0.17, lambda name: pluck(name, 0.3))), (0.97, 0.9, card(330)))


SET = ('D4', 'F4', 'A4', 'C5', 'D5')
SOUNDS = {
    'touch': {
        'szabo_osk_tile_suspect_select': lambda: mix((0, 0.8, pluck('A4', 0.25)), (0, 0.3, felt(0.6))),
        'szabo_osk_tile_check_others': lambda: mix((0, 0.5, air(0.42, 1500, 420, 0.3)), (0, 0.5, card(300))),
        'szabo_osk_tile_back_others': lambda: mix((0, 0.35, air(0.42, 420, 1100, 0.6)), (0.42, 0.8, card(300))),
    },
    'table': {
        'szabo_osk_chip_ready': lambda: mix((0, 0.6, chip(900)), (0.02, 0.5, pluck('D5', 0.3))),
        'szabo_osk_tile_appear_a': lambda: mix((0, 0.6, air(0.5, 320, 1500, 0.6)), (0.38, 0.8, card(340)), (0.44, 0.5, card(380))),
        'szabo_osk_tile_appear_b': lambda: mix(*((0.06 * i, 0.8 + 0.02 * i, turn(300 * 1.06 ** i)) for i in range(8))),
        'szabo_osk_tile_check_me': lambda: mix((0, 0.5, air(0.4, 420, 1700, 0.6)), (0.1, 0.6, tune('D4 A4', 0.14, pluck))),
        'szabo_osk_tile_back_me': lambda: mix((0, 0.4, air(0.4, 1500, 420, 0.4)), (0.42, 1, card(340)), (0.42, 0.4, pluck('D4', 0.4))),
        'szabo_osk_tile_rotate_alibi': travel,
        'szabo_osk_tile_memo_alibi': pencil,
        'szabo_osk_tile_suspect_decision': lambda: mix((0, 0.9, tune('A4 D4', 0.09, pluck)), (0.09, 0.7, snap())),
        **{f'szabo_osk_chip_set_{i + 1}': lambda i=i, name=name: mix((0.1, 0.9, chip(620 * 1.05 ** i)), (0.1, 0.7, pluck(name)))
           for i, name in enumerate(SET)},
        'szabo_osk_chip_turn': lambda: mix((0, 0.4, air(0.2, 900, 2800, 0.6)), (0.14, 0.7, block(1100, 0.7)), (0.16, 0.5, pluck('Eb4', 0.3))),
        'szabo_osk_chip_fall': lambda: mix((0.08, 1, chip(520)), (0.08, 0.6, felt(1.2))),
        'szabo_osk_result_icon_draw': lambda: mix((0, 0.7, snap()), (0.12, 0.7, chord('F5 A5'))),
    },
    'news': {
        'szabo_osk_light_on': lamp,
        'szabo_osk_tile_turn_dead': lambda: mix((0, 0.9, turn(260)), (0.2, 0.8, chord('D3 Ab3 D4')), (0.2, 0.7, pluck('D2', 1))),
        'szabo_osk_tile_turn_1': lambda: mix((0, 0.9, turn(320)), (0.2, 0.8, chord('D4 F4 A4'))),
        'szabo_osk_tile_turn_2': lambda: mix((0, 0.9, turn(340)), (0.2, 0.8, chord('E4 G4 Bb4'))),
        'szabo_osk_tile_turn_3': lambda: mix((0, 0.5, creep('A3 Bb3', 0.1)), (0.2, 0.9, turn(360)), (0.4, 0.9, chord('G4 Bb4 C#5 E5'))),
        'szabo_osk_result_appear': lambda: mix((0, 0.5, air(0.3, 400, 1600, 0.6)), (0.16, 0.8, tune('D4 A4 D5', 0.08, pluck))),
        'szabo_osk_result_icon_down': lambda: mix((0, 0.9, tune('A4 F4 D4 C#4', 0.12, pluck)), (0.48, 0.7, card(260))),
        'szabo_osk_result_icon_to5': lambda: mix(
            (0, 0.9, tune('D4 C#4 C4', 0.15, pluck)), (0.45, 1, chord('B3 D4 F4 Ab4')), (0.45, 0.8, pluck('B1', 1))),
    },
    'moment': {
        'szabo_osk_phase_call_occur': lambda: call('D3 F3 G3', 'Ab3 D4 F4', 'D2'),
        'szabo_osk_phase_call_alibi': lambda: call('D3 F3 A3', 'G4 Bb4 D5', 'G2'),
        'szabo_osk_phase_call_detective': lambda: call('D3 F3 A3 C4', 'D4 F4 A4 E5', 'D2'),
        'szabo_osk_phase_call_truth': lambda: mix((0, 0.9, call('A3 G3 F3 E3', 'A3 C#4 G4 Bb4', 'A1')), (0.9, 0.25, tune('A5 Bb5 A5', 0.14, vibes))),
        'szabo_osk_tile_turn_criminal': lambda: mix(
            (0, 1, chord('D4 F4 A4 C#5')), (0, 0.9, pluck('D2', 1)), (0, 0.6, snap()), (0.22, 0.8, chord('D4 F4 A4 D5')),
            (0.22, 0.8, pluck('A2', 0.8)), (0.5, 0.9, chord('F4 A4 D5 F5')), (0.5, 0.9, pluck('D2', 1)), (0.5, 0.5, snap())),
        'szabo_osk_result_end': lambda: mix(
            (0, 0.9, creep('D3 F3 A3 C4', 0.12)), (0.48, 0.9, chord('G4 Bb4 D5')), (0.72, 1.1, chord('F4 A4 D5 E5')), (0.72, 0.9, pluck('D2', 1)),
            (0.72, 0.5, snap()), (0.95, 0.35, vibes('A5'))),
    },
}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
