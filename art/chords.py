"""Chords by their names ('Am7', 'G/B'), as keys; for the games' music."""
import re

from audio import key

KINDS = {
    '': (0, 4, 7), 'm': (0, 3, 7), '6': (0, 4, 7, 9), 'm6': (0, 3, 7, 9), '7': (0, 4, 7, 10), 'm7': (0, 3, 7, 10), 'maj7': (0, 4, 7, 11), 'add9': (0, 2, 4, 7),
    'sus': (0, 5, 7), '5': (0, 7), 'o': (0, 3, 6), 'o7': (0, 3, 6, 9), 'm7b5': (0, 3, 6, 10), '+': (0, 4, 8),
}


def parts(chord):
    root, kind, low = re.fullmatch(r'([A-G][b#]?)([^/]*)(?:/(.+))?', chord).groups()
    return key(root + '1'), KINDS[kind], key((low or root) + '1')


def tones(chord, low):
    """All of them, in the octave that begins with the key `low`."""
    root, steps, _ = parts(chord)
    return sorted((root + step - low) % 12 + low for step in steps)


def bass(chord, low=36):
    """The deepest tone: what stands after the stroke, or the root."""
    return (parts(chord)[2] - low) % 12 + low


def fifth(chord, low=36):
    """What a bass alternates with."""
    root, steps, _ = parts(chord)
    return (root + next(step for step in steps if step in (6, 7, 8)) - low) % 12 + low
