"""Synthesises the sound effects from short waves and noise.

Run: python3 art/sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import subprocess
import sys
import wave
from pathlib import Path

import numpy as np

RATE = 48000
draw = np.random.default_rng(7)


def time(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def tone(pitch, seconds, decay, bend=0.0, overtones=(1.0, 0.35, 0.12)):
    t = time(seconds)
    phase = 2 * np.pi * pitch * (t + bend * t * t)
    sound = sum(strength * np.sin(phase * (n + 1)) for n, strength in enumerate(overtones))
    return sound * np.exp(-t * decay) * np.minimum(t / 0.002, 1)


def hiss(seconds, decay, low, high):
    """Noise between two pitches."""
    spectrum = np.fft.rfft(draw.standard_normal(int(seconds * RATE)))
    pitches = np.fft.rfftfreq(int(seconds * RATE), 1 / RATE)
    spectrum *= np.exp(-((np.log(np.maximum(pitches, 1)) - np.log((low * high) ** 0.5)) / np.log(high / low)) ** 2 * 4)
    sound = np.fft.irfft(spectrum, int(seconds * RATE))
    t = time(seconds)
    return sound / np.abs(sound).max() * np.exp(-t * decay) * np.minimum(t / 0.001, 1)


def mix(*parts):
    """Parts are (start in seconds, strength, sound)."""
    length = max(int(start * RATE) + len(sound) for start, _, sound in parts)
    result = np.zeros(length)
    for start, strength, sound in parts:
        result[int(start * RATE):int(start * RATE) + len(sound)] += strength * sound
    return result


def knock(pitch, hardness=1.0):
    """Something small of wood or plastic that hits a table."""
    return mix((0, 0.7, tone(pitch, 0.16, 42, -0.6, (1, 0.5, 0.3))), (0, 0.5 * hardness, hiss(0.05, 130, 1800, 6500)))


def dice():
    parts = []
    for start, strength in ((0.0, 1), (0.045, 0.75), (0.13, 0.6), (0.155, 0.5), (0.23, 0.4), (0.26, 0.35), (0.32, 0.22), (0.36, 0.15)):
        parts.append((start, strength, knock(draw.uniform(620, 980), 1.4)))
    return mix(*parts)


SOUNDS = {
    'szabo_com_exe': lambda: mix((0, 0.8, tone(740, 0.22, 18)), (0.055, 0.9, tone(1110, 0.34, 13))),
    'szabo_com_cansel': lambda: mix((0, 0.8, tone(620, 0.2, 20)), (0.06, 0.8, tone(415, 0.3, 15))),
    'szabo_com_cursol': lambda: mix((0, 0.7, tone(980, 0.09, 55)), (0, 0.12, hiss(0.02, 200, 3000, 9000))),
    'szabo_com_turn_me': lambda: mix((0, 0.7, tone(660, 0.5, 8)), (0.09, 0.7, tone(880, 0.5, 8)), (0.18, 0.8, tone(1320, 0.8, 6))),
    'szabo_mrv_dice_ready': lambda: mix(*((i * 0.075, 0.5, knock(draw.uniform(500, 900), 1.2)) for i in range(8))),
    'szabo_mrv_dice_throw': dice,
    'szabo_mrv_ex_dice_normal': lambda: mix((0, 0.8, tone(523, 0.3, 12, 0.4)), (0.05, 0.7, tone(784, 0.4, 10))),
    'szabo_mrv_chip_pick': lambda: mix((0, 0.6, knock(1400)), (0.03, 0.7, tone(1175, 0.3, 14, 0.5))),
    'szabo_mrv_chip_throw': lambda: mix((0, 1, knock(760)), (0.07, 0.35, knock(980))),
    'szabo_mrv_air_spend2': lambda: mix(*((i * 0.05, 0.5, tone(300 + 90 * i, 0.14, 26, 2.5, (1, 0.1))) for i in range(4))),
    'szabo_mrv_return_to_submarine': lambda: mix(
        (0, 0.7, tone(392, 0.4, 9)), (0.08, 0.7, tone(523, 0.4, 9)), (0.16, 0.7, tone(659, 0.4, 9)), (0.24, 0.8, tone(784, 0.9, 5))),
    **{f'szabo_mrv_footstep_{i + 1}': lambda pitch=pitch: mix((0, 1, knock(pitch, 0.7)), (0, 0.3, tone(pitch / 3, 0.1, 40)))
       for i, pitch in enumerate((560, 620, 690, 740))},
}


def save(path, sound, loudness=0.7):
    data = np.clip(sound / np.abs(sound).max() * loudness, -1, 1)
    fade = min(int(0.004 * RATE), len(data))
    data[-fade:] *= np.linspace(1, 0, fade)
    with wave.open(str(path.with_suffix('.wav')), 'wb') as file:
        file.setnchannels(1)
        file.setsampwidth(2)
        file.setframerate(RATE)
        file.writeframes((data * 32767).astype('<i2').tobytes())
    subprocess.run(['oggenc', '-Q', '-q', '4', '-s', '1', '-o', str(path), str(path.with_suffix('.wav'))], check=True)
    path.with_suffix('.wav').unlink()


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in SOUNDS.items():
        save(target / f'{name}.ogg', make())
