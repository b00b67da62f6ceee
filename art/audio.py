"""Names of notes, loudness as ears have it, and the writing of sound files; for sounds.py and music.py."""
import subprocess
import wave
from pathlib import Path

import numpy as np

RATE = 48000
STEPS = {'C': 0, 'D': 2, 'E': 4, 'F': 5, 'G': 7, 'A': 9, 'B': 11}


def key(name):
    """'Bb4' as a key number."""
    return STEPS[name[0]] + {'b': -1, '#': 1}.get(name[1], 0) + 12 * (int(name[-1]) + 1)


def hertz(name):
    return 440 * 2 ** ((key(name) - 69) / 12)


def weigh(sound):
    """Makes each pitch as strong as it seems (ITU-R BS.1770)."""
    size = len(sound) + RATE // 10
    z = np.exp(-2j * np.pi * np.fft.rfftfreq(size, 1 / RATE) / RATE)
    shelf = (1.53512486 - 2.69169619 * z + 1.19839281 * z ** 2) / (1 - 1.69065929 * z + 0.73248077 * z ** 2)
    low = (1 - 2 * z + z ** 2) / (1 - 1.99004745 * z + 0.99007225 * z ** 2)
    return np.fft.irfft(np.fft.rfft(sound, size, axis=0) * np.abs(shelf * low)[:, None], size, axis=0)[:len(sound)]


def loudness(sound, window=None):
    """In decibels: of the loudest moment that is as long as the window, or of the whole."""
    power = (weigh(sound) ** 2).sum(1)
    if window:
        size = int(window * RATE)
        power = np.convolve(power, np.ones(size) / size).max()
    return 10 * np.log10(np.mean(power) + 1e-12) - 0.691


def write(path, sound, target, window=None, quality=4):
    """Saves stereo samples as Ogg Vorbis at the loudness that all of their kind have, and looks at what came out."""
    sound = sound * 10 ** ((target - loudness(sound, window)) / 20)
    plain = path.with_suffix('.wav')
    with wave.open(str(plain), 'wb') as file:
        file.setnchannels(2)
        file.setsampwidth(2)
        file.setframerate(RATE)
        file.writeframes((np.clip(sound, -1, 1) * 32767).round().astype('<i2').tobytes())
    subprocess.run(['oggenc', '-Q', '-q', str(quality), '-s', '1', '-o', str(path), str(plain)], check=True)
    plain.unlink()
    heard = read(path)
    peak = np.abs(heard).max()
    print(f'{path.stem:36} {len(heard) / RATE:6.2f} s  peak {peak:.2f}  loudness {loudness(heard, window):6.1f}')
    assert peak < 0.95, f'{path.stem} is so uneven that it would be cut off.'


def read(path):
    plain = Path(str(path) + '.wav')
    subprocess.run(['oggdec', '-Q', '-o', str(plain), str(path)], check=True)
    with wave.open(str(plain)) as file:
        data = np.frombuffer(file.readframes(file.getnframes()), '<i2').reshape(-1, 2) / 32768
    plain.unlink()
    return data
