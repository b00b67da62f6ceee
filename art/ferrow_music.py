"""The music of Ferrow's table: one theme for a xylophone at noon. It races, it gasps for breath, and it strolls home.

Run: python3 art/ferrow_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from score import BASS, DRUMS, GUITAR, MARIMBA, PLUCKED, SHAKER, STICK, Piece, play

XYLOPHONE, WHISTLE, TUBA = 13, 78, 58
KICK, CLAP, CLOSED, TAMBOURINE = 36, 39, 42, 54
CHORDS = {
    'G': 'G B D', 'C': 'C E G', 'D': 'D F# A', 'Em': 'E G B', 'Am': 'A C E', 'D7': 'D F# C', 'Bm': 'B D F#', 'A7': 'A C# G', 'Cm': 'C Eb G',
}
THEME = [
    ('G', 'G5:1 G5:1 D5:1 G5:1 B5:2 G5:2'), ('Em', 'E5:1 E5:1 B4:1 E5:1 G5:2 E5:2'), ('C', 'C5:1 E5:1 G5:1 E5:1 A5:2 G5:2'), ('D7', 'F#5:2 A5:1 F#5:1 D5:4'),
    ('G', 'G5:1 G5:1 D5:1 G5:1 B5:2 D6:2'), ('Em', 'B5:1 B5:1 G5:1 B5:1 E5:2 G5:2'), ('Am', 'A5:1 G5:1 E5:1 C5:1 E5:2 F#5:2'), ('D7', 'A5:2 F#5:2 D5:2 -:2'),
]
HOME = [*THEME[:6], ('D7', 'A5:1 G5:1 F#5:1 E5:1 D5:2 F#5:2'), ('G', 'G5:2 B5:2 G5:2 -:2')]
MIDDLE = [
    ('C', 'E5:3 G5:1 C6:4'), ('D', 'A5:3 F#5:1 D5:4'), ('Bm', 'D5:3 F#5:1 B5:4'), ('Em', 'B5:2 G5:2 E5:4'),
    ('C', 'E5:1 G5:1 C6:2 B5:2 A5:2'), ('Cm', 'G5:1 Eb5:1 C5:2 Eb5:2 G5:2'), ('G', 'B5:2 D5:2 G5:2 B5:2'), ('A7', 'A5:2 G5:2 E5:2 C#5:2'),
]
RUSH = [
    ('Em', 'E5:1 -:1 E5:1 G5:1 F#5:1 E5:1 D5:1 E5:1'), ('C', 'C5:1 -:1 E5:1 G5:1 C6:1 G5:1 E5:1 G5:1'), ('Am', 'A4:1 C5:1 E5:1 A5:1 G5:1 E5:1 C5:1 E5:1'),
    ('D7', 'D5:1 F#5:1 A5:1 C6:1 A5:1 F#5:1 A5:2'),
]


def tones(chord):
    return [key(name + '4') + (12 if key(name + '4') < 62 else 0) - (12 if key(name + '4') > 71 else 0) for name in CHORDS[chord].split()]


def root(chord):
    deep = key(CHORDS[chord].split()[0] + '2')
    return deep - 12 if deep > 45 else deep


def band(speed, bars, swing=0.0):
    song = Piece(speed=speed, bars=bars, swing=swing)
    song.channel(0, XYLOPHONE, 127, 70, 50)
    song.channel(1, WHISTLE, 60, 50, 80)
    song.channel(2, GUITAR, 96, 84, 50)
    song.channel(3, BASS, 100, 60, 20)
    song.channel(4, PLUCKED, 100, 40, 60)
    song.channel(5, MARIMBA, 104, 54, 50)
    song.channel(6, TUBA, 84, 60, 30)
    song.channel(DRUMS, 0, 116, 62, 40)
    return song


def trot(song, bar, chord, strength=1.0):
    """Low, high, low, high: the bass and the strings of a guitar take turns."""
    low = root(chord)
    for at, tone in ((0, low), (4, low + 7 if chord != 'Bm' else low - 5)):
        song.note(3, bar * 8 + at, tone, 2, 94 * strength)
    for at in (2, 6):
        for tone in tones(chord):
            song.note(2, bar * 8 + at, tone, 1, 66 * strength)


def drums(song, bar, full):
    for at in range(8):
        song.note(DRUMS, bar * 8 + at, SHAKER, 1, 58 if at % 2 else 42)
    for at in (0, 4) if full else ():
        song.note(DRUMS, bar * 8 + at, KICK, 1, 84)
    for at in (2, 6) if full else (6,):
        song.note(DRUMS, bar * 8 + at, STICK if full < 2 else CLAP, 1, 60)


def main():
    """Everybody flips."""
    song = band(138, 32)
    for number, (chord, tune) in enumerate([*THEME, *HOME, *MIDDLE, *HOME]):
        part = number // 8
        song.line(5, number, tune, 84)
        if part != 2:
            song.line(0, number, tune, 110)
        if part in (1, 3):
            song.line(4, number, tune, 58, up=-12)
        if part == 2:
            song.line(1, number, tune, 52)
        trot(song, number, chord)
        drums(song, number, 2 if part == 3 else 1)
    return song


def countdown():
    """Somebody is done: a heart that beats, and no more rests."""
    song = band(168, 16)
    for number, (chord, tune) in enumerate([*RUSH, *RUSH, *THEME[:4], *RUSH]):
        song.line(5, number, tune, 90)
        song.line(0, number, tune, 114)
        low = root(chord)
        for at in range(8):
            song.note(3, number * 8 + at, low + (12 if at % 2 else 0), 1, 92 if at % 4 == 0 else 74)
            song.note(DRUMS, number * 8 + at, CLOSED, 1, 70 if at % 2 == 0 else 50)
        for at in (0, 1, 4, 5):
            song.note(DRUMS, number * 8 + at, KICK, 1, 96 if at % 4 == 0 else 70)
        for at in (2, 6):
            song.note(DRUMS, number * 8 + at, TAMBOURINE, 1, 66)
            for tone in tones(chord):
                song.note(2, number * 8 + at, tone, 1, 64)
    return song


def round_result():
    """A stroll with a tuba, for looking at what everybody has got."""
    song = band(112, 16, 0.22)
    for number, (chord, tune) in enumerate([*THEME, *HOME]):
        song.line(5, number, tune, 84)
        if number >= 8:
            song.line(0, number, tune, 100)
            song.line(1, number, tune, 46)
        low = root(chord)
        for at, tone in ((0, low), (4, low + 7 if chord != 'Bm' else low - 5)):
            song.note(6, number * 8 + at, tone, 2, 92)
        for at in (2, 6):
            for tone in tones(chord):
                song.note(2, number * 8 + at, tone, 1, 58)
        drums(song, number, 1 if number >= 8 else 0)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('main', main), ('countdown', countdown), ('roundresult', round_result)):
        play(make(), target / f'zabo_music_ingame_frw_{name}.ogg')
