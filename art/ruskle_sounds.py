"""The sounds of Ruskle's studio: wax on paper, beech wood, plucked strings, and an accordion that can't keep a secret.

Run: python3 art/ruskle_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

import audio
from audio import hertz
from instruments import air, begin, bell, block, felt, glide, in_room, marimba, mix, noise, ring, swell, time, tune
from sounds import LOUDNESS, make

LOOP = 'szabo_rsk_brush_loop'


def reed(name, length=0.5):
    """Two tongues of an accordion, a little apart."""
    pitch = hertz(name)
    t = time(length)
    sound = sum(np.sin(2 * np.pi * pitch * detuned * n * t) / n ** 1.5 for detuned in (0.997, 1.003) for n in range(1, 8))
    return 0.5 * sound * np.sin(np.minimum(np.minimum(t / 0.03, (length - t) / 0.08), 1) * np.pi / 2) ** 2


def chord(names, length=0.5, voice=reed):
    names = names.split()
    return sum(voice(name, length) for name in names) / len(names) ** 0.5


def pluck(name, length=0.5):
    pitch = hertz(name)
    return mix((0, 1, ring([(pitch * n, 1 / n ** 1.2, length / n ** 0.6) for n in range(1, 7)], 0.002)), (0, 0.15, felt(0.7)))


def scratch(seconds, low=1400, high=5200):
    """Wax over rough paper."""
    grain = noise(seconds, low, high)
    t = time(seconds)[:len(grain)]
    return grain * (0.72 + 0.28 * np.sin(2 * np.pi * 23 * t + 2 * np.sin(2 * np.pi * 3 * t)))


def loop():
    """Goes on without a seam: its end is blended into its beginning."""
    seconds, overlap = 1.6, 0.4
    sound = scratch(seconds + overlap)
    size, blend = int(seconds * audio.RATE), int(overlap * audio.RATE)
    way = np.linspace(0, np.pi / 2, blend)
    sound[:blend] = sound[:blend] * np.sin(way) + sound[size:size + blend] * np.cos(way)
    return sound[:size]


def drum(strokes=10, seconds=1.0):
    """Sticks on a small drum; it goes on for as long as the light wanders."""
    return mix(*((i * seconds / strokes, 0.75 + 0.25 * (i % 2 == 0), mix(
        (0, 1, noise(0.09, 300, 3200) * swell(0.09, 0.001, 0.07)), (0, 0.6, felt(0.9)))) for i in range(strokes)))


SOUNDS = {
    'touch': {
        'szabo_rsk_vote_button': lambda: mix((0, 0.7, marimba('D5', 0.4, 2.5)), (0, 0.3, felt(0.5))),
        'szabo_rsk_spotlight_stop': lambda: mix((0, 0.9, block(900, 0.8)), (0.02, 0.5, pluck('D4', 0.3))),
    },
    'table': {
        'szabo_rsk_brush_start': lambda: mix((0, 0.8, felt(0.6)), (0, 0.7, scratch(0.12) * swell(0.12, 0.004, 0.12)), (0, 0.4, block(700, 0.3))),
        'szabo_rsk_theme_ready': lambda: mix((0, 0.8, tune('G4 B4 D5', 0.1, pluck)), (0.2, 0.3, bell('D6', 0.8))),
        'szabo_rsk_canvas_appear': lambda: mix(
            (0, 0.6, air(0.55, 300, 1600, 0.7)), (0.5, 0.9, block(260, 0.5)), (0.58, 0.6, block(300, 0.5)), (0.5, 0.8, felt(1.4))),
        'szabo_rsk_vote_set': lambda: mix((0, 0.9, felt(1.2)), (0, 0.9, block(420, 0.9)), (0.03, 0.6, pluck('G3', 0.5))),
        'szabo_rsk_guesse_reveal': lambda: mix((0, 0.8, tune('D4 G4 B4', 0.07, pluck)), (0.16, 0.6, chord('D4 F#4 A4 C5', 0.5))),
    },
    'news': {
        'szabo_rsk_theme_appear': lambda: mix((0, 0.4, air(0.2, 700, 2800, 0.6)), (0.08, 0.9, chord('G4 B4 D5', 0.45)), (0.12, 0.5, bell('G5', 1.2))),
        'szabo_rsk_phase_title': lambda: mix((0, 0.9, tune('D4 A4 D5', 0.08, pluck)), (0.22, 0.9, chord('D4 A4 E5', 0.5)), (0.22, 0.5, felt(1.2))),
        'szabo_rsk_vote_reveal': lambda: mix((0, 0.8, tune('G4 A4 B4 C5 D5', 0.06, marimba)), (0.3, 0.8, chord('C4 Eb4 G4 A4', 0.5))),
        'szabo_rsk_gallery_light_on': lambda: mix((0, 0.9, block(240, 0.7)), (0.05, 0.8, block(430, 0.9)), (0.08, 0.5, tune('G5 B5 D6', 0.09, bell))),
        'szabo_rsk_reversal_pres': lambda: mix(
            (0, 0.8, tune('D4 Eb4 E4 F4 F#4', 0.09, pluck)), (0.45, 1, chord('F#4 A4 C5 Eb5', 0.7)), (0.45, 0.7, felt(1.6))),
        'szabo_rsk_guesse_incorrect': lambda: mix(
            (0, 0.9, reed('B3', 0.28)), (0.3, 0.9, reed('Bb3', 0.28)), (0.6, 1, chord('A3 Eb3', 0.7)), (0.6, 0.5, felt(1.5))),
    },
    'moment': {
        'szabo_rsk_draw_phase_end': lambda: mix(
            (0, 0.9, tune('D5 B4 D5 E5 D5', 0.11, pluck)), (0.55, 1, chord('G3 D4 G4 B4', 0.8)), (0.55, 0.6, felt(1.3)), (0.6, 0.4, bell('G5'))),
        'szabo_rsk_fake_reveal_done': lambda: mix(
            (0, 1, felt(1.8)), (0, 0.8, noise(0.5, 1200, 5000) * swell(0.5, 0.001, 0.5)), (0, 1, chord('G3 Bb3 Db4 E4', 0.6)),
            (0.55, 0.9, chord('D4 G4 B4 D5', 0.9)), (0.55, 0.6, bell('G5'))),
        'szabo_rsk_guesse_correct': lambda: mix(
            (0, 0.9, tune('G4 B4 D5 G5', 0.09, marimba)), (0.36, 1, chord('G4 B4 D5 G5', 0.8)), (0.36, 0.6, tune('G5 B5 D6', 0.07, bell))),
        'szabo_rsk_ruskle_win': lambda: mix(
            (0, 0.8, glide([(0, 420), (0.18, 760), (0.34, 560), (0.5, 900)], breath=0.1, tremble=0.01, tones=(1, 0.2))),
            (0.45, 1, chord('G3 Bb3 D4 G4', 0.35)), (0.8, 1, chord('G3 B3 D4 G4', 0.8)), (0.8, 0.6, felt(1.4))),
    },
}

if __name__ == '__main__':
    target = Path(sys.argv[-1])
    make(target, SOUNDS)
    begin(LOOP)
    stroke = loop()
    audio.write(target / f'{LOOP}.ogg', np.stack([stroke, np.roll(stroke, len(stroke) // 2)], 1), LOUDNESS['touch'], window=0.1)
    begin('drum')
    audio.write(target / 'szabo_rsk_fake_reveal_ready.ogg', in_room(drum())[:audio.RATE], LOUDNESS['table'], window=0.1)
