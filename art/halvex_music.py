"""The music of Halvex's circus: a galop for trombones and a steam organ; before it the ring is swept, after it the elephant bows.

Run: python3 art/halvex_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from chords import bass, fifth, tones
from score import CLARINET, DRUMS, PLUCKED, Piece, play

ORGAN, TROMBONE, TRUMPETS, BASSOON, PICCOLO, BELLS, DOUBLE_BASS, SAX = 82, 57, 61, 70, 72, 9, 32, 66
HEART, SNARE, CLOSED, CRASH, STICK = 36, 38, 42, 49, 37

OPENING = [
    ('F', 'C5:1 D5:1 C5:1 A4:1 F5:2 F5:2'), ('C7/E', 'E5:1 F5:1 G5:1 E5:1 C5:2 -:2'),
    ('Gm', 'D5:1 Eb5:1 D5:1 Bb4:1 G5:2 G5:2'), ('C7', 'G5:1 F5:1 E5:1 D5:1 C5:2 -:2'),
    ('F/A', 'C5:1 D5:1 C5:1 A4:1 A5:2 A5:2'), ('Bb', 'Bb5:1 A5:1 Bb5:1 D6:3 -:2'),
]
THEME = [*OPENING, ('G7', 'B5:1 A5:1 G5:1 F5:1 D5:2 B4:2'), ('C7', 'C5:2 G5:2 C5:2 -:2')]
HOME = [*OPENING, ('C7', 'Bb5:1 A5:1 G5:1 F5:1 E5:1 C5:1 D5:1 E5:1'), ('F', 'F5:2 C5:2 F5:2 -:2')]
STRONGMAN = [
    ('Bb', 'D4:3 F4:1 Bb4:4'), ('Bbm', 'Bb4:2 F4:2 Db4:4'), ('F/C', 'C4:3 F4:1 A4:4'), ('D7', 'F#4:2 A4:2 C5:4'),
    ('Gm', 'Bb4:3 A4:1 G4:2 D4:2'), ('C7', 'E4:2 G4:2 Bb4:4'), ('F', 'A4:2 G4:1 F4:1 C4:4'), ('C7', 'E4:2 G4:2 C5:2 -:2'),
]
JUGGLERS = [
    ('Dm', 'A5:1 F5:1 A5:1 D6:1 A5:2 -:2'), ('A7', 'G5:1 E5:1 G5:1 A5:1 C#5:2 -:2'),
    ('Dm', 'F5:1 D5:1 F5:1 A5:1 D5:2 -:2'), ('A7', 'C#5:1 E5:1 G5:1 E5:1 A4:2 -:2'),
    ('Bb', 'D5:1 F5:1 Bb5:1 F5:1 D5:2 -:2'), ('F/A', 'C5:1 F5:1 A5:1 F5:1 C5:2 -:2'),
    ('G7', 'D5:1 F5:1 G5:1 B5:1 D6:2 B5:2'), ('C7', 'C6:2 G5:2 E5:2 -:2'),
]
ELEPHANT = [
    ('F', 'F4:2 A4:2 C5:4'), ('C7', 'Bb4:4 G4:2 -:2'), ('Dm', 'F4:2 A4:2 D5:4'), ('Am', 'C5:4 A4:2 -:2'),
    ('Bb', 'D5:2 C5:2 Bb4:2 F4:2'), ('F/A', 'A4:4 C5:4'), ('G7', 'B4:2 D5:2 F5:4'), ('C7', 'E5:4 -:4'),
]
# The ring is swept, and everybody looks into their cards.
BROOM = [
    ('F', 'A4:2 C5:1 D5:1 C5:2 A4:2'), ('F', 'F5:2 C5:2 -:4'), ('Gm', 'Bb4:2 D5:1 E5:1 D5:2 Bb4:2'), ('C7', 'G5:2 E5:2 -:4'),
    ('F/A', 'A4:2 C5:1 D5:1 C5:2 F5:2'), ('Bb', 'G5:2 F5:1 D5:1 Bb4:2 -:2'), ('G7', 'D5:2 B4:2 F5:2 D5:2'), ('C7', 'E5:2 C5:2 -:4'),
]
SWEPT = [*BROOM[:6], ('C7', 'G5:2 E5:2 D5:2 E5:2'), ('F', 'F5:4 -:4')]

STEAM, BONE, LOW, OFF, DEEP, WHISTLE, BAND, CHIME, REED, TIP = 0, 1, 2, 3, 4, 5, 6, 7, 8, 10


def ring(speed, bars, swing=0.0):
    song = Piece(speed=speed, bars=bars, swing=swing)
    song.channel(STEAM, ORGAN, 50, 74, 60)
    song.channel(BONE, TROMBONE, 96, 50, 60)
    song.channel(LOW, DOUBLE_BASS, 108, 62, 30)
    song.channel(OFF, CLARINET, 112, 90, 50)
    song.channel(DEEP, BASSOON, 102, 44, 60)
    song.channel(WHISTLE, PICCOLO, 112, 84, 70)
    song.channel(BAND, TRUMPETS, 104, 56, 70)
    song.channel(CHIME, BELLS, 112, 96, 90)
    song.channel(REED, SAX, 112, 38, 50)
    song.channel(TIP, PLUCKED, 112, 46, 60)
    song.channel(DRUMS, 0, 127, 60, 40)
    return song


def gallop(song, bar, chord, strength=1.0):
    """Bass, and after every beat the reeds."""
    low, other = bass(chord), fifth(chord) if '/' not in chord else bass(chord)
    for at, tone in ((0, low), (2, other), (4, low), (6, other)):
        song.note(LOW, bar * 8 + at, tone, 1, (94 if at % 4 == 0 else 80) * strength)
    for at in (1, 3, 5, 7):
        for which, tone in enumerate(tones(chord, 55)[:3]):
            song.note(OFF if which else REED, bar * 8 + at, tone, 1, 66 * strength)


def drums(song, bar, full=True):
    for at in (1, 3, 5, 7):
        song.note(DRUMS, bar * 8 + at, SNARE if full else CLOSED, 1, 60 if full else 62)
    for at in (0, 4):
        song.note(DRUMS, bar * 8 + at, HEART, 1, 90)
    if bar % 8 == 0 and full:
        song.note(DRUMS, bar * 8, CRASH, 1, 58)
    if bar % 8 == 7:
        for at in (5, 6, 7):
            song.note(DRUMS, bar * 8 + at, SNARE, 1, 52 + 8 * (at - 4))


def galop():
    """Round and round, and nobody may fall off."""
    song = ring(148, 56)
    form = [(THEME, STEAM), (HOME, STEAM), (STRONGMAN, BONE), (HOME, STEAM), (ELEPHANT, DEEP), (JUGGLERS, WHISTLE), (HOME, STEAM)]
    for part, (bars, lead) in enumerate(form):
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            song.line(lead, bar, tune, 92)
            if part in (3, 6):
                song.line(BONE, bar, tune, 70, up=-12)
                song.line(CHIME, bar, tune, 54, up=12)
            if bars is ELEPHANT:
                for at, tone in ((0, bass(chord)), (4, fifth(chord) if '/' not in chord else bass(chord))):
                    song.note(LOW, bar * 8 + at, tone, 2, 90)
                for at in (2, 6):
                    for tone in tones(chord, 57)[:3]:
                        song.note(TIP, bar * 8 + at, tone, 1, 62)
                continue
            gallop(song, bar, chord, 0.9 if part == 0 else 1)
            drums(song, bar, part != 0 and lead != WHISTLE)
            if part in (1, 3, 6) and number in (1, 3):
                # The trombones laugh.
                for at, tone in zip((6, 7), tones(chord, 53)[1:]):
                    song.note(BONE, bar * 8 + at, tone, 1, 88)
    return song


def sweeping():
    """Everybody holds their hand this way up, and then that way."""
    song = ring(116, 24, 0.14)
    for number, (chord, tune) in enumerate([*BROOM, *SWEPT, *SWEPT]):
        part = number // 8
        song.line((TIP, STEAM, DEEP)[part], number, tune, (104, 84, 92)[part], up=(0, 0, -12)[part])
        if part == 2:
            song.line(TIP, number, tune, 92)
        song.note(LOW, number * 8, bass(chord), 2, 90)
        song.note(LOW, number * 8 + 4, fifth(chord) if '/' not in chord else bass(chord), 2, 76)
        for at in (2, 6):
            for tone in tones(chord, 55)[:3]:
                song.note(OFF, number * 8 + at, tone, 1, 58)
            song.note(DRUMS, number * 8 + at, CLOSED, 1, 60)
        song.note(DRUMS, number * 8 + 5, STICK, 1, 46)
    return song


def bowing():
    """The cards are counted, and the elephant takes a bow."""
    song = ring(126, 24, 0.1)
    for number, (chord, tune) in enumerate([*HOME, *STRONGMAN, *HOME]):
        part = number // 8
        song.line(BAND if part != 1 else BONE, number, tune, 88)
        if part == 2:
            song.line(STEAM, number, tune, 70)
        song.note(LOW, number * 8, bass(chord), 2, 94)
        song.note(LOW, number * 8 + 4, fifth(chord) if '/' not in chord else bass(chord), 2, 82)
        for at in (2, 6):
            for which, tone in enumerate(tones(chord, 55)[:3]):
                song.note(OFF if which else REED, number * 8 + at, tone, 1, 66)
        drums(song, number, part == 2)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('preparation', sweeping), ('gameplay', galop), ('round_result', bowing)):
        play(make(), target / f'zabo_music_ingame_halvex_{name}.ogg')
