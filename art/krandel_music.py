"""The music of Krandel's throne: a stately minuet, the same behind fans and feigned yawns, a drum while the cards turn, and the coronation.

Run: python3 art/krandel_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from chords import bass, tones
from score import DRUMS, PLUCKED, STRINGS, Piece, play

HARPSICHORD, HORN, TRUMPET, OBOE, FLUTE, CELLO, TREMOLO, KETTLE = 6, 60, 56, 68, 73, 42, 44, 47
VIOLINS = 48
TRIANGLE, TAMBOURINE = 81, 54

# A bar has six eighths.
OPENING = [
    ('C', 'C5:3 E5:1 D5:1 C5:1'), ('G/B', 'G5:4 -:2'), ('Am', 'C5:3 E5:1 D5:1 C5:1'), ('F', 'A5:4 -:2'),
    ('Dm', 'D5:3 F5:1 E5:1 D5:1'), ('C/E', 'C6:4 -:2'),
]
THEME = [*OPENING, ('Dm/F', 'A5:2 F5:2 D5:2'), ('G', 'B4:1 C5:1 D5:2 -:2')]
HOME = [*OPENING, ('G7', 'G5:2 F5:1 E5:1 D5:1 B4:1'), ('C', 'C5:4 -:2')]
GALLERY = [
    ('Am', 'E5:2 A5:2 G5:1 E5:1'), ('E7/G#', 'D5:4 B4:2'), ('Am', 'C5:2 E5:2 D5:1 C5:1'), ('F', 'A4:4 -:2'),
    ('Dm', 'F5:2 A5:2 G5:1 F5:1'), ('G', 'D5:4 B4:2'), ('D7/F#', 'C5:2 A4:2 F#5:2'), ('G', 'G5:4 -:2'),
]
GARDEN = [
    ('F', 'A4:2 C5:1 F5:1 A5:2'), ('C/E', 'G5:4 E5:2'), ('Dm', 'F5:2 D5:1 F5:1 A5:2'), ('Am', 'E5:4 -:2'),
    ('F', 'A4:2 C5:1 F5:1 A5:2'), ('C/E', 'G5:2 C6:2 G5:2'), ('D7/F#', 'F#5:2 E5:1 D5:1 C5:2'), ('G', 'B4:4 -:2'),
]
POND = [
    ('Em', 'G4:4 B4:2'), ('Am', 'C5:4 -:2'), ('Dm', 'F4:4 A4:2'), ('G', 'B4:4 -:2'),
    ('C/E', 'C5:4 G4:2'), ('F', 'A4:4 C5:2'), ('Dm7', 'A4:2 D5:2 C5:2'), ('G7', 'B4:4 -:2'),
]
# Behind fans: the minuet in A minor.
FAN = [
    ('Am', 'A4:3 C5:1 B4:1 A4:1'), ('E7/G#', 'E5:4 -:2'), ('Am', 'A4:3 C5:1 B4:1 A4:1'), ('Dm', 'F5:4 -:2'),
    ('Dm/F', 'D5:3 F5:1 E5:1 D5:1'), ('Am/E', 'A5:4 -:2'),
]
FEINT = [*FAN, ('Dm6/F', 'F5:2 D5:2 B4:2'), ('E7', 'G#4:1 A4:1 B4:2 -:2')]
CALL = [*FAN, ('E7', 'E5:2 D5:1 C5:1 B4:1 G#4:1'), ('Am', 'A4:4 -:2')]
RAISE = [
    ('C', 'E5:1 G5:1 E5:1 G5:1 C5:2'), ('Dm', 'F5:1 A5:1 F5:1 A5:1 D5:2'), ('Em', 'G5:1 B5:1 G5:1 B5:1 E5:2'), ('F', 'C6:4 -:2'),
    ('Dm', 'A5:1 F5:1 D5:1 F5:1 A4:2'), ('Am/E', 'C5:1 E5:1 A5:1 E5:1 C5:2'), ('F', 'A4:1 C5:1 F5:1 C5:1 A4:2'), ('E7', 'G#4:2 B4:2 D5:2'),
]
YAWN = [
    ('Am', 'A4:4 E4:2'), ('Am', 'C5:4 -:2'), ('Dm', 'D5:3 C5:1 A4:2'), ('Am/E', 'E4:4 -:2'),
    ('F', 'A4:4 F4:2'), ('C/E', 'G4:2 C5:2 E5:2'), ('Dm6/F', 'D5:4 B4:2'), ('E7', 'G#4:4 -:2'),
]
FEAST = [
    ('F', 'A5:2 A5:1 G5:1 F5:2'), ('C/E', 'G5:4 E5:2'), ('F', 'A5:2 A5:1 B5:1 C6:2'), ('G', 'B5:4 G5:2'),
    ('Am', 'C6:2 B5:1 A5:1 E5:2'), ('F', 'A5:2 G5:1 F5:1 C5:2'), ('D7/F#', 'D5:2 F#5:2 A5:2'), ('G', 'G5:4 -:2'),
]

FIRST, PLUCK, CHORUS, BRASS, LOW, WIRE, REST, SOLO, HIGH, BOOM, CROWN = 0, 1, 2, 3, 4, 5, 6, 7, 8, 10, 11


def court(speed, bars):
    song = Piece(speed=speed, bars=bars, swing=0, quarters=3)
    song.channel(FIRST, VIOLINS, 104, 50, 70)
    song.channel(PLUCK, PLUCKED, 100, 46, 60)
    song.channel(CHORUS, STRINGS, 84, 64, 80)
    song.channel(BRASS, HORN, 112, 84, 80)
    song.channel(LOW, CELLO, 127, 70, 50)
    song.channel(WIRE, HARPSICHORD, 108, 40, 50)
    song.channel(REST, TREMOLO, 70, 64, 90)
    song.channel(SOLO, OBOE, 84, 76, 70)
    song.channel(HIGH, FLUTE, 84, 54, 80)
    song.channel(BOOM, KETTLE, 116, 64, 70)
    song.channel(CROWN, TRUMPET, 92, 56, 80)
    song.channel(DRUMS, 0, 112, 90, 60)
    return song


def step(song, bar, chord, strength=1.0, low=LOW):
    """A step on one, the harpsichord's curtsey on two and three."""
    song.note(low, bar * 6, bass(chord), 2, 88 * strength)
    for at, loud in ((2, 66), (4, 58)):
        for tone in tones(chord, 55):
            song.note(WIRE, bar * 6 + at, tone, 1, loud * strength)


def ripple(song, bar, chord, strength=52):
    for at, which in enumerate((0, 1, 2, 1, 2, 1)):
        song.note(WIRE, bar * 6 + at, tones(chord, 55)[which], 1, strength + 6 * (at == 0))


def answer(song, bar, chord):
    """Where the tune takes a breath, a horn nods."""
    root = tones(chord.split('/')[0], 55)
    for at, tone in ((4, root[0]), (5, root[1])):
        song.note(BRASS, bar * 6 + at, tone, 1, 76)


def kettles(song, bar, places, chord='C'):
    for at, loud in places:
        song.note(BOOM, bar * 6 + at, key('C3') if chord[0] in 'CFA' else key('G2'), 1, loud)


def turns():
    """Everybody has time, and a straight back."""
    song = court(111, 56)
    form = [(THEME, FIRST), (HOME, FIRST), (GALLERY, SOLO), (HOME, FIRST), (GARDEN, WIRE), (POND, BRASS), (HOME, FIRST)]
    for part, (bars, lead) in enumerate(form):
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            song.line(lead, bar, tune, 96 if lead == WIRE else 70 if lead == BRASS else 88)
            if lead == WIRE:
                song.note(LOW, bar * 6, bass(chord), 5, 60)
                for tone in tones(chord, 52):
                    song.note(CHORUS, bar * 6, tone, 6, 44)
            elif lead == BRASS:
                ripple(song, bar, chord)
                song.note(LOW, bar * 6, bass(chord), 5, 64)
            else:
                step(song, bar, chord, 0.9 if lead == SOLO else 1)
            if part in (3, 6):
                song.line(HIGH, bar, tune, 66, up=12)
                for tone in tones(chord, 52):
                    song.note(CHORUS, bar * 6, tone, 6, 50)
            if part in (1, 3, 6):
                if number in (1, 3, 5):
                    answer(song, bar, chord)
                if number == 7:
                    kettles(song, bar, ((0, 108), (2, 84), (4, 96)))
    return song


def bets():
    """The same steps in minor, on tiptoe: nobody shows what they hold."""
    song = court(126, 48)
    form = [(FEINT, PLUCK), (CALL, PLUCK), (RAISE, WIRE), (CALL, FIRST), (YAWN, SOLO), (CALL, PLUCK)]
    for part, (bars, lead) in enumerate(form):
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            song.line(lead, bar, tune, 104 if lead == PLUCK else 86)
            if part in (1, 5):
                song.line(SOLO, bar, tune, 52)
            song.note(LOW, bar * 6, bass(chord), 1, 84)
            song.note(LOW, bar * 6 + 4, bass(chord), 1, 60)
            for at in (2, 4) if lead != SOLO else (4, ):
                for tone in tones(chord, 55)[:3]:
                    song.note(WIRE if lead != WIRE else PLUCK, bar * 6 + at, tone, 1, 52)
            if lead == FIRST:
                kettles(song, bar, ((0, 62), ), chord)
            if number % 2 and lead != SOLO:
                song.note(DRUMS, bar * 6 + 4, TRIANGLE, 1, 100)
    return song


def showdown():
    """A card turns with every bar: each is as long as it takes."""
    song = court(3 * 60 / 1.45, 16)
    climb = ['Am', 'Am', 'F/A', 'F/A', 'Dm/A', 'Dm/A', 'Bo/A', 'E7/G#', 'Am', 'Am/C', 'Dm', 'Dm/F', 'E7', 'E7/G#', 'Am', 'E7']
    for bar, chord in enumerate(climb):
        for tone in tones(chord, 52 + bar // 2):
            song.note(REST, bar * 6, tone, 6, 58 + bar)
        song.line(PLUCK, bar, ('A4:3 C5:1 B4:1 A4:1', 'E4:2 -:4')[bar % 2] if bar < 8 else ('E5:3 F5:1 E5:1 D5:1', 'E5:2 -:4')[bar % 2], 100 + bar)
        song.note(LOW, bar * 6, bass(chord), 2, 96)
        kettles(song, bar, ((0, 100), (1, 58), *(((4, 60), (5, 72)) if bar % 2 else ())), 'A' if chord[0] != 'E' else 'G')
        for at in range(6):
            song.note(WIRE, bar * 6 + at, tones(chord, 64)[(0, 2, 1)[at % 3]], 1, 46)
    return song


def crowned():
    """Trumpets for the winner, and all the others bow."""
    song = court(134, 24)
    for number, (chord, tune) in enumerate([*HOME, *FEAST, *HOME]):
        part = number // 8
        song.line(CROWN if part != 1 else FIRST, number, tune, 90)
        if part == 2:
            song.line(FIRST, number, tune, 74)
            song.line(HIGH, number, tune, 64, up=12)
        step(song, number, chord)
        for tone in tones(chord, 52):
            song.note(CHORUS, number * 6, tone, 6, 50)
        if number % 8 in (1, 3, 5) and part != 1:
            answer(song, number, chord)
        kettles(song, number, ((0, 80), ) if number % 8 != 7 else ((0, 90), (2, 66), (3, 60), (4, 80)), chord)
        song.note(DRUMS, number * 6, TAMBOURINE, 1, 84)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('r1', turns), ('r2', bets), ('battle', showdown), ('r_result', crowned)):
        play(make(), target / f'zabo_music_ingame_krandel_{name}.ogg')
