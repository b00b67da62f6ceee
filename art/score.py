"""Notes by channel, played with sampled instruments into a loop without a seam; for music.py and the games' music.

(Debian: fluidsynth fluid-soundfont-gm vorbis-tools python3-numpy)
"""
import random
import struct
import subprocess
import wave

import numpy as np

import audio

FONT = '/usr/share/sounds/sf2/FluidR3_GM.sf2'
TICKS = 480

MARIMBA, VIBRAPHONE, CELESTA, KALIMBA = 12, 11, 8, 108
GUITAR, BASS, PLUCKED, STRINGS, PAD = 24, 32, 45, 49, 89
CLARINET, FLUTE = 71, 73
DRUMS, SHAKER, STICK, BLOCK_HIGH, BLOCK_LOW = 9, 70, 37, 76, 77


class Piece:
    """Times are eighths. A bar has four quarters, and in a waltz three."""

    def __init__(self, speed, bars, swing=0.08, quarters=4):
        self.speed, self.bars, self.swing, self.quarters = speed, bars, swing, quarters
        self.events = []
        self.draw = random.Random(3)

    def channel(self, number, program, volume, pan=64, echo=50):
        self.events.append((0, 0, bytes([0xC0 | number, program])))
        for control, value in ((7, volume), (10, pan), (91, echo)):
            self.events.append((0, 0, bytes([0xB0 | number, control, value])))

    def note(self, channel, at, key, length, strength):
        late = self.swing if at % 2 == 1 else 0
        start = int((at + late) * TICKS / 2) + self.draw.randint(0, 6)
        strength = max(1, min(127, int(strength) + self.draw.randint(-6, 6)))
        self.events.append((start, 2, bytes([0x90 | channel, key, strength])))
        self.events.append((start + int(length * TICKS / 2 * 0.95), 1, bytes([0x80 | channel, key, 0])))

    def line(self, channel, bar, notes, strength, up=0):
        """'A4:2 -:1 C5:1': names with their lengths in eighths."""
        at, last = bar * 2 * self.quarters, None
        for one in notes.split():
            name, length = one.split(':')
            if name != '-':
                tone = audio.key(name) + up
                # As one sings it: the bar's first note and a leap upwards are louder, what lies between the beats is softer.
                accent = 8 if at % (2 * self.quarters) == 0 else -6 if at % 2 else 0
                self.note(channel, at, tone, int(length), strength + accent + (6 if last and tone - last > 4 else 0))
                last = tone
            at += int(length)

    def midi(self, times):
        """The notes that many times over, as a MIDI file."""
        ticks = self.bars * self.quarters * TICKS
        tempo = (0, -1, b'\xff\x51\x03' + int(60_000_000 / self.speed).to_bytes(3, 'big'))
        events = [(start + turn * ticks, order, message) for turn in range(times) for start, order, message in self.events if order or not turn]
        track, now = b'', 0
        for start, _, message in sorted([tempo, *events], key=lambda event: event[:2]):
            wait, packed = start - now, b''
            now = start
            while True:
                packed = bytes([(wait & 127) | (128 if packed else 0)]) + packed
                wait >>= 7
                if not wait:
                    break
            track += packed + message
        track += b'\x00\xff\x2f\x00'
        return b'MThd' + struct.pack('>IHHH', 6, 0, 1, TICKS) + b'MTrk' + struct.pack('>I', len(track)) + track


def play(song, path, loudness=-19, quality=1):
    """Plays it three times and keeps the second, which begins with the echo of the first and with what followed on its own end."""
    notes, sound = path.with_suffix('.mid'), path.with_suffix('.wav')
    notes.write_bytes(song.midi(3))
    subprocess.run(['fluidsynth', '-ni', '-q', '-g', '0.5', '-r', str(audio.RATE), '-F', str(sound), FONT, str(notes)], check=True)
    with wave.open(str(sound)) as file:
        data = np.frombuffer(file.readframes(file.getnframes()), '<i2').reshape(-1, 2) / 32768
    notes.unlink()
    sound.unlink()
    size = round(song.bars * song.quarters * 60 / song.speed * audio.RATE)
    loop = data[size:size * 2].copy()
    blend = np.linspace(1, 0, audio.RATE // 20)[:, None]
    loop[:len(blend)] += (data[size * 2:size * 2 + len(blend)] - loop[:len(blend)]) * blend
    audio.write(path, warm(loop), loudness, quality=quality)


def warm(loop):
    """Takes off the sharpest highs, and what lies too deep to be heard."""
    pitches = np.fft.rfftfreq(len(loop), 1 / audio.RATE)
    spectrum = np.fft.rfft(loop, axis=0) / np.sqrt(1 + (pitches / 8000) ** 4)[:, None]
    return np.fft.irfft(spectrum * (pitches > 25)[:, None], len(loop), axis=0)
