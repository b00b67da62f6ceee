"""Looks at what can't be heard here: each voice of a piece alone, and where it rubs against the tune.

Run: python3 art/balance.py art/krandel_music.py [part of a piece's name]
For every eight bars it prints how loud each voice is, in decibels; a star marks who plays a tune. The loudest star lies 2 above all others.
"""
import concurrent.futures
import runpy
import subprocess
import sys
import tempfile
import wave
from pathlib import Path

import numpy as np

import audio
import score

pieces = []


class Marked(score.Piece):
    """Remembers which notes belong to a tune."""

    def __init__(self, *args, **named):
        super().__init__(*args, **named)
        self.tune, self.others, self.singing = [], [], False

    def line(self, *args, **named):
        self.singing = True
        super().line(*args, **named)
        self.singing = False

    def note(self, channel, at, tone, length, strength):
        (self.tune if self.singing else self.others).append((channel, at, tone, length))
        super().note(channel, at, tone, length, strength)


def alone(song, channel):
    """What one channel plays."""
    solo = score.Piece(song.speed, song.bars, quarters=song.quarters)
    solo.events = [event for event in song.events if event[2][0] & 15 == channel]
    with tempfile.TemporaryDirectory() as place:
        notes, sound = Path(place, 'a.mid'), Path(place, 'a.wav')
        notes.write_bytes(solo.midi(1))
        subprocess.run(['fluidsynth', '-ni', '-q', '-g', '0.5', '-r', str(audio.RATE), '-F', str(sound), score.FONT, str(notes)], check=True)
        with wave.open(str(sound)) as file:
            return np.frombuffer(file.readframes(file.getnframes()), '<i2').reshape(-1, 2) / 32768


def show(song, name):
    print(f'\n{name}: {song.bars} bars, {song.bars * song.quarters * 60 / song.speed:.1f} s')
    channels = sorted({channel for channel, *_ in song.tune + song.others})
    with concurrent.futures.ThreadPoolExecutor(6) as pool:
        heard = dict(zip(channels, pool.map(lambda channel: alone(song, channel), channels)))
    print('bar   ' + ''.join(f'{channel:>8}' for channel in channels))
    eighths = 2 * song.quarters
    for first in range(0, song.bars, 8):
        start, end = (round(bar * song.quarters * 60 / song.speed * audio.RATE) for bar in (first, min(first + 8, song.bars)))
        stars = {channel for channel, at, *_ in song.tune if first <= at / eighths < first + 8}
        levels = {channel: audio.loudness(heard[channel][start:end]) if len(heard[channel]) > start else -99 for channel in channels}
        print(f'{first + 1:4}  ' + ''.join(f'{levels[c]:7.1f}{"*" if c in stars else " "}' if levels[c] > -70 else '       -' for c in channels))
    for _, at, tone, length in song.tune:
        rubs = {low for channel, start, low, held in song.others
                if channel != score.DRUMS and length >= 3 and held > 1 and start < at + length and at < start + held and tone - low in (1, 13, -1)}
        if rubs:
            print(f'bar {int(at // eighths) + 1}: {tone} over {sorted(rubs)}')


if __name__ == '__main__':
    score.Piece = Marked
    score.play = lambda song, path, *_, **__: pieces.append((song, path.stem))
    script, wanted = sys.argv[1], (sys.argv[2:] or [''])[0]
    sys.argv = [script, tempfile.gettempdir()]
    runpy.run_path(script, run_name='__main__')
    for song, name in pieces:
        if wanted in name:
            show(song, name)
