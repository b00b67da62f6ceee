"""The family that all short sounds belong to: bars and blocks of wood, felt, paper and breath, in one small room."""
import zlib

import numpy as np

from audio import RATE, hertz

draw = np.random.default_rng(7)


def begin(name):
    """Each sound has chance of its own, so that a new one changes no other."""
    global draw
    draw = np.random.default_rng(zlib.crc32(name.encode()))


def time(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def swell(seconds, attack, length):
    """Comes softly and dies away: to a thousandth after `length` seconds."""
    t = time(seconds)
    return np.sin(np.minimum(t / attack, 1) * np.pi / 2) ** 2 * 10 ** (-3 * t / length)


def ring(partials, attack=0.003):
    """Partials are (pitch in hertz, strength, seconds until nothing is heard)."""
    seconds = max(length for _, _, length in partials)
    result = np.zeros(int(seconds * RATE))
    for pitch, strength, length in partials:
        if pitch < 14000:
            t = time(length)
            result[:len(t)] += strength * np.sin(2 * np.pi * pitch * t) * swell(length, attack, length)
    return result


def noise(seconds, low, high):
    """Noise between two pitches, with soft edges."""
    size = int(seconds * RATE)
    pitches = np.maximum(np.fft.rfftfreq(size, 1 / RATE), 1)
    band = np.exp(-(np.log(pitches / (low * high) ** 0.5) / np.log(high / low) * 2) ** 2)
    sound = np.fft.irfft(np.fft.rfft(draw.standard_normal(size)) * band, size)
    return sound / np.abs(sound).max()


def marimba(name, hard=0.5, damp=1.0):
    """A bar over its tube, struck with a mallet of felt (0) to wood (1)."""
    pitch = hertz(name)
    length = 1.1 * (440 / pitch) ** 0.7 / damp
    bar = ring([
        (pitch, 1, length), (pitch * 2, 0.04, length * 0.5), (pitch * 3.98, 0.26 * hard, length * 0.25), (pitch * 9.7, 0.1 * hard, length * 0.08)])
    return mix((0, 1, bar), (0, 0.1 + 0.08 * hard, felt(0.6)), (0, 0.1 * hard, noise(0.03, 700, 2400) * swell(0.03, 0.002, 0.03)))


def kalimba(name):
    """A tongue of metal on a box of wood."""
    pitch = hertz(name)
    length = 1.5 * (440 / pitch) ** 0.5
    return mix((0, 1, ring([(pitch, 1, length), (pitch * 2, 0.12, length * 0.5), (pitch * 5.9, 0.09, 0.07)], 0.002)), (0, 0.1, felt(0.8)))


def bell(name, length=1.6):
    """A small plate of steel under a soft hammer."""
    pitch = hertz(name)
    overtones = ((2, 0.1, 0.6), (2.76, 0.12, 0.35), (5.4, 0.04, 0.12))
    return ring([(pitch, 1, length), *((pitch * ratio, strength, length * part) for ratio, strength, part in overtones)], 0.004)


def block(pitch, hard=0.5):
    """Something small of wood that meets the table."""
    wood = ring([(pitch, 1, 0.11), (pitch * 1.53, 0.4, 0.07), (pitch * 2.62, 0.3 * hard, 0.045), (pitch * 4.1, 0.15 * hard, 0.025)], 0.0012)
    return mix((0, 1, wood), (0, 0.5, felt(1)), (0, 0.25 * hard, noise(0.03, 1500, 5000) * swell(0.03, 0.001, 0.03)))


def string(name, length=0.9, dull=1.4):
    """A string under a finger, or of wire, as a harpsichord has them, when it is less dull."""
    pitch = hertz(name)
    length *= (330 / pitch) ** 0.4
    wire = ring([(pitch * n * (1 + 0.0003 * n * n), 1 / n ** dull, length / n ** 0.7) for n in range(1, 11)], 0.002)
    return mix((0, 1, wire), (0, 0.1, felt(0.6)))


def blown(name, length=0.5, tones=(1, 0.5, 0.3, 0.15), attack=0.04, apart=0.0):
    """Held by breath or bellows: a horn, a pipe, or two tongues a little apart. The tones are its partials."""
    pitch, t = hertz(name), time(length)
    scoop = 1 - 0.03 * np.exp(-t / 0.02)
    sound = sum(strength * np.sin(2 * np.pi * np.cumsum(pitch * (1 + side) * scoop) / RATE * (n + 1))
                for side in ((-apart, apart) if apart else (0, )) for n, strength in enumerate(tones) if strength)
    ways = np.minimum(t / attack, (length - t) / min(0.4 * length, 0.3))
    return sound / sum(tones) * (1 - 0.4 * t / length) * np.sin(np.minimum(ways, 1) * np.pi / 2) ** 2


def clink(pitch=2350, length=0.35):
    """A coin meets another."""
    return ring([(pitch, 1, length), (pitch * 1.52, 0.6, length * 0.7), (pitch * 2.31, 0.35, length * 0.4), (pitch * 0.51, 0.2, 0.05)], 0.001)


def card(pitch=620):
    """A card comes to lie on something soft."""
    return mix((0, 0.5, noise(0.05, 900, 3200) * swell(0.05, 0.001, 0.05)), (0, 0.6, felt(0.7)), (0, 0.2, block(pitch, 0.2)))


def flick(strength=1.0):
    """The edge of a card jumps off a thumb."""
    return strength * noise(0.03, 1400, 4200) * swell(0.03, 0.001, 0.025)


def riffle(cards, gap=0.015):
    """Two halves of a deck run into each other."""
    return mix(*((gap * i, 0.35 + 0.3 * (i % 3 == 0), flick()) for i in range(cards)), (gap * cards, 0.5, card(420)))


def felt(size=1.0):
    """A soft thump, of a fingertip (small) or a cushion."""
    pitch = 150 / size
    thump = ring([(pitch, 1, 0.16 * size), (pitch * 1.7, 0.4, 0.09 * size)], 0.004)
    return mix((0, 1, thump), (0, 0.35, noise(0.06, 180, 900) * swell(0.06, 0.003, 0.05)))


def air(seconds, low, high, peak=0.5):
    """Something that moves past: its noise rises from `low` to `high`, strongest at `peak` of the way."""
    t = time(seconds) / seconds
    result = np.zeros(len(t))
    for place in np.linspace(0, 1, 7):
        pitch = low * (high / low) ** place
        result += noise(seconds, pitch * 0.7, pitch * 1.4) * np.exp(-((t - place) / 0.17) ** 2)
    way = np.where(t < peak, t / peak, (1 - t) / (1 - peak))
    return result / np.abs(result).max() * np.sin(way * np.pi / 2) ** 2


def glide(points, tones=(1, 0.1, 0.06), breath=0.05, tremble=0.0):
    """A slide whistle. Points are (seconds, hertz); the last one ends the sound."""
    times, pitches = zip(*points)
    t = time(times[-1])
    pitch = np.exp(np.interp(t, times, np.log(pitches)))
    smooth = np.hanning(int(0.03 * RATE))
    pitch = np.convolve(np.pad(pitch, len(smooth) // 2, 'edge'), smooth / smooth.sum(), 'same')[len(smooth) // 2:][:len(t)]
    pitch *= 1 + tremble * np.sin(2 * np.pi * 6.5 * t)
    phase = 2 * np.pi * np.cumsum(pitch) / RATE
    sound = sum(strength * np.sin(phase * (n + 1)) for n, strength in enumerate(tones))
    sound += breath * noise(times[-1], min(pitches) * 1.5, max(pitches) * 4)[:len(t)]
    return sound * np.sin(np.minimum(np.minimum(t / 0.015, (times[-1] - t) / 0.05), 1) * np.pi / 2) ** 2


def mix(*parts):
    """Parts are (start in seconds, strength, sound)."""
    result = np.zeros(max(int(start * RATE) + len(sound) for start, _, sound in parts))
    for start, strength, sound in parts:
        result[int(start * RATE):int(start * RATE) + len(sound)] += strength * sound
    return result


def tune(names, gap, voice=marimba, swell_to=1.0):
    """Notes one after the other, growing or falling to `swell_to` times their strength."""
    names = names.split()
    return mix(*((i * gap, swell_to ** (i / max(len(names) - 1, 1)), voice(name)) for i, name in enumerate(names)))


def chord(names, voice=marimba, spread=0.012):
    return tune(names, spread, voice) / len(names.split()) ** 0.5


def in_room(sound, wet=0.16, length=0.32):
    """What two ears hear of it: the sound, and the same soft echo for all of them."""
    echo_draw = np.random.default_rng(1)
    t = time(length)
    size = len(sound) + len(t)
    ears = []
    for _ in range(2):
        echo = echo_draw.standard_normal(len(t)) * 10 ** (-3 * t / length) * np.minimum(t / 0.012, 1)
        spectrum = np.fft.rfft(echo, size)
        pitches = np.fft.rfftfreq(size, 1 / RATE)
        spectrum *= (pitches / (pitches + 250)) / (1 + (pitches / 3200) ** 2) / np.sqrt((echo ** 2).sum())
        ears.append(np.pad(sound, (0, len(t))) + wet * np.fft.irfft(np.fft.rfft(sound, size) * spectrum, size))
    return trim(np.stack(ears, 1))


def trim(sound):
    """Ends where nothing is heard any more, and at nothing."""
    loud = np.nonzero(np.abs(sound).max(1) > np.abs(sound).max() * 0.0015)[0]
    sound = sound[:loud[-1] + 1].copy()
    fade = min(int(0.03 * RATE), len(sound))
    sound[-fade:] *= np.cos(np.linspace(0, np.pi / 2, fade))[:, None] ** 2
    return sound
