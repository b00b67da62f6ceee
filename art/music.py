"""Writes the music as notes and has it played.

Run: python3 art/music.py assets/Sound/Bgm
(Debian: fluidsynth fluid-soundfont-gm vorbis-tools python3-numpy)
"""
import random
import struct
import subprocess
import sys
import wave
from pathlib import Path

import numpy as np

FONT = '/usr/share/sounds/sf2/FluidR3_GM.sf2'
RATE = 48000
TICKS = 480
STEPS = {'C': 0, 'D': 2, 'E': 4, 'F': 5, 'G': 7, 'A': 9, 'B': 11}


def pitch(name):
    """'Bb4' as a key number."""
    return STEPS[name[0]] + {'b': -1, '#': 1}.get(name[1], 0) + 12 * (int(name[-1]) + 1)


class Piece:
    """Notes by channel, timed in eighths of a bar."""

    def __init__(self, speed, bars, swing=0.08):
        self.speed, self.bars, self.swing = speed, bars, swing
        self.events = []
        self.draw = random.Random(3)

    def channel(self, number, program, volume, pan=64, echo=50):
        self.events.append((0, 0, bytes([0xC0 | number, program])))
        for control, value in ((7, volume), (10, pan), (91, echo)):
            self.events.append((0, 0, bytes([0xB0 | number, control, value])))

    def note(self, channel, at, key, length, strength):
        late = self.swing if at % 2 == 1 else 0
        start = int((at + late) * TICKS / 2) + self.draw.randint(0, 6)
        strength = max(1, min(127, strength + self.draw.randint(-6, 6)))
        self.events.append((start, 2, bytes([0x90 | channel, key, strength])))
        self.events.append((start + int(length * TICKS / 2 * 0.95), 1, bytes([0x80 | channel, key, 0])))

    def line(self, channel, bar, notes, strength, up=0):
        """'A4:2 -:1 C5:1': names with their lengths in eighths."""
        at = bar * 8
        for one in notes.split():
            name, length = one.split(':')
            if name != '-':
                self.note(channel, at, pitch(name) + up, int(length), strength + (8 if at % 8 == 0 else 0))
            at += int(length)

    def midi(self):
        track, now = b'', 0
        tempo = b'\xff\x51\x03' + int(60_000_000 / self.speed).to_bytes(3, 'big')
        for start, _, message in sorted([(0, -1, tempo), *self.events], key=lambda event: event[:2]):
            wait, bytes_ = start - now, b''
            now = start
            while True:
                bytes_ = bytes([(wait & 127) | (128 if bytes_ else 0)]) + bytes_
                wait >>= 7
                if not wait:
                    break
            track += bytes_ + message
        track += b'\x00\xff\x2f\x00'
        return b'MThd' + struct.pack('>IHHH', 6, 0, 1, TICKS) + b'MTrk' + struct.pack('>I', len(track)) + track


CHORDS = {
    'F': 'F A C', 'Dm': 'D F A', 'Bb': 'Bb D F', 'C': 'C E G', 'C7': 'C E Bb', 'Gm': 'G Bb D', 'Am': 'A C E', 'F7': 'F A Eb', 'Bbm': 'Bb Db F',
}
THEME = [
    ('F', 'A4:2 C5:1 D5:1 C5:2 A4:2'), ('Dm', 'G4:1 A4:1 F4:2 -:2 D4:1 F4:1'),
    ('Bb', 'G4:2 Bb4:1 D5:1 C5:2 Bb4:2'), ('C', 'A4:1 G4:1 E4:2 -:4'),
    ('F', 'A4:2 C5:1 D5:1 F5:2 E5:1 D5:1'), ('Dm', 'C5:2 A4:2 D5:2 -:2'),
    ('Gm', 'Bb4:1 D5:1 C5:1 Bb4:1 A4:2 G4:2'), ('C7', 'G4:2 E4:1 G4:1 F4:3 -:1'),
]
MIDDLE = [
    ('Bb', 'D5:3 F5:1 D5:2 Bb4:2'), ('C', 'E5:3 G5:1 E5:2 C5:2'), ('Am', 'C5:2 E5:2 A5:2 G5:2'), ('Dm', 'F5:4 -:2 D5:1 E5:1'),
    ('Bb', 'F5:2 D5:1 Bb4:1 D5:2 F5:2'), ('Bbm', 'F5:2 Db5:1 Bb4:1 Db5:2 F5:2'), ('F', 'E5:2 C5:2 A4:2 C5:2'), ('C7', 'Bb4:2 C5:1 D5:1 E5:2 G5:2'),
]


def diving():
    """Unhurried, a little curious: what plays at Morvane's table."""
    song = Piece(speed=106, bars=32)
    song.channel(0, 12, 104, 70)          # marimba
    song.channel(1, 11, 82, 50, 80)       # vibraphone
    song.channel(2, 45, 84, 44)           # plucked strings
    song.channel(3, 32, 108, 64, 20)      # bass
    song.channel(4, 89, 46, 64, 90)       # warm pad
    song.channel(9, 0, 74, 60, 30)
    parts = [(THEME, 0, 0), (THEME, 0, 1), (MIDDLE, 1, 1), (THEME, 0, 1)]
    for part, (bars, lead, full) in enumerate(parts):
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            names = CHORDS[chord].split()
            keys = [pitch(name + '3') + (12 if pitch(name + '3') < 53 else 0) for name in names]
            song.line(lead, bar, tune, 92)
            if full and lead == 0:
                song.line(1, bar, tune, 44, up=12)
            root = pitch(names[0] + '2')
            root -= 12 if root > 45 else 0
            for at, key, length, strength in ((0, root, 3, 98), (3, root + 12, 1, 70), (4, root + 7, 2, 88), (6, root, 1, 72), (7, root + 7, 1, 66)):
                song.note(3, bar * 8 + at, key, length, strength)
            for step, which in enumerate((0, 1, 2, 1, 0, 2, 1, 2)):
                if step or full:
                    song.note(2, bar * 8 + step, keys[which] + 12, 1, 50 + (10 if step % 4 == 2 else 0))
            if full:
                for key in keys:
                    song.note(4, bar * 8, key, 8, 50)
            for step in range(8):
                song.note(9, bar * 8 + step, 70, 1, 62 if step % 2 else 40)
            song.note(9, bar * 8 + 4, 37, 1, 58)
            if number == 7:
                song.note(9, bar * 8 + 6, 76, 1, 60)
                song.note(9, bar * 8 + 7, 77, 1, 66)
    return song


def play(song, path):
    """Plays it three times and keeps the second, which begins with the echo of the first: it loops without a seam."""
    seconds = song.bars * 4 * 60 / song.speed
    once = list(song.events)
    ticks = song.bars * 4 * TICKS
    for turn in (1, 2):
        song.events += [(start + turn * ticks, order, message) for start, order, message in once if order]
    notes, sound = path.with_suffix('.mid'), path.with_suffix('.wav')
    notes.write_bytes(song.midi())
    subprocess.run(['fluidsynth', '-ni', '-q', '-g', '0.6', '-r', str(RATE), '-F', str(sound), FONT, str(notes)], check=True)
    with wave.open(str(sound)) as file:
        data = np.frombuffer(file.readframes(file.getnframes()), '<i2').reshape(-1, 2).astype(float)
    loop = data[int(seconds * RATE):int(seconds * 2 * RATE)]
    loop = loop / np.abs(loop).max() * 0.8
    with wave.open(str(sound), 'wb') as file:
        file.setnchannels(2)
        file.setsampwidth(2)
        file.setframerate(RATE)
        file.writeframes((loop * 32767).astype('<i2').tobytes())
    subprocess.run(['oggenc', '-Q', '-q', '3', '-s', '1', '-o', str(path), str(sound)], check=True)
    notes.unlink()
    sound.unlink()


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    play(diving(), target / 'zabo_music_ingame_mrv.ogg')
