"""The music of Zentro's table: a small band on a market square, cheerful as long as nobody looks into their purse.

Run: python3 art/zentro_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from score import DRUMS, GUITAR, PLUCKED, Piece, play

ACCORDION, TRUMPET, TUBA, BELLS, DULCIMER = 21, 59, 58, 9, 15
TAMBOURINE, SIDE_STICK, BASS_DRUM = 54, 37, 36

CHORDS = {
    'G': 'G B D', 'Am': 'A C E', 'D7': 'D F# C', 'B7': 'B D# A', 'Em': 'E G B', 'C': 'C E G', 'A7': 'A C# G', 'Cm': 'C Eb G',
    'F': 'F A C',
}
THEME = [
    ('G', 'B4:1 D5:1 G5:2 F#5:1 G5:1 E5:2'), ('G', 'D5:3 B4:1 -:2 A4:1 B4:1'),
    ('Am', 'C5:2 E5:1 C5:1 A4:2 B4:1 C5:1'), ('D7', 'B4:1 A4:1 F#4:2 -:4'),
    ('G', 'B4:1 D5:1 G5:2 F#5:1 G5:1 A5:2'), ('B7', 'B5:3 F#5:1 -:2 F#5:1 G5:1'),
    ('C', 'G5:2 E5:1 C5:1 E5:2 D5:1 C5:1'), ('D7', 'A4:2 C5:1 F#4:1 -:4'),
]
HOME = [*THEME[:6], ('D7', 'A4:1 B4:1 C5:1 E5:1 D5:2 F#5:2'), ('G', 'G5:3 D5:1 G4:2 -:2')]
BARGAIN = [
    ('Em', 'E5:1 -:1 E5:1 F#5:1 G5:2 B4:2'), ('B7', 'D#5:1 -:1 D#5:1 E5:1 F#5:2 B4:2'),
    ('Em', 'E5:1 F#5:1 G5:1 A5:1 B5:2 G5:2'), ('B7', 'A5:2 F#5:1 D#5:1 -:4'),
    ('C', 'E5:1 -:1 E5:1 G5:1 C6:2 G5:2'), ('Cm', 'Eb5:1 -:1 Eb5:1 G5:1 C6:2 G5:2'),
    ('A7', 'C#5:1 E5:1 G5:1 A5:1 G5:2 E5:2'), ('D7', 'F#5:2 A5:2 C6:1 B5:1 A5:1 F#5:1'),
]
# Jugglers have come: a tune with F instead of F sharp, over a drone.
FAIR = [
    ('G', 'G5:1 F5:1 D5:2 B4:1 D5:1 G5:2'), ('F', 'F5:1 E5:1 C5:2 A4:4'), ('G', 'G5:1 F5:1 D5:2 F5:1 G5:1 A5:2'), ('C', 'G5:3 E5:1 C5:2 -:2'),
    ('G', 'G5:1 F5:1 D5:2 B4:1 D5:1 G5:2'), ('F', 'A5:1 G5:1 F5:2 C5:2 A4:2'), ('C', 'C5:1 D5:1 E5:2 G5:2 E5:2'), ('D7', 'D5:2 F#5:2 A5:2 -:2'),
]
# The lamps are lit, and somebody counts what is left.
EVENING = [
    ('C', 'E5:3 D5:1 C5:2 G4:2'), ('Am', 'A4:2 C5:2 E5:4'), ('D7', 'F#5:3 E5:1 D5:2 A4:2'), ('G', 'B4:4 D5:2 -:2'),
    ('C', 'E5:3 G5:1 C6:2 G5:2'), ('Cm', 'Eb5:3 G5:1 C6:2 G5:2'), ('G', 'B5:2 G5:2 D5:2 B4:2'), ('D7', 'A4:2 C5:2 F#5:2 -:2'),
]


def market():
    song = Piece(speed=116, bars=56, swing=0.12)
    song.channel(0, TRUMPET, 88, 74, 60)
    song.channel(1, ACCORDION, 84, 50, 70)
    song.channel(2, GUITAR, 92, 84, 50)
    song.channel(3, TUBA, 88, 60, 30)
    song.channel(4, BELLS, 84, 96, 90)
    song.channel(5, PLUCKED, 96, 40, 60)
    song.channel(6, DULCIMER, 127, 70, 70)
    song.channel(DRUMS, 0, 104, 62, 35)
    for part, (bars, lead) in enumerate(((THEME, 0), (HOME, 0), (BARGAIN, 1), (HOME, 0), (EVENING, 6), (FAIR, 1), (HOME, 0))):
        quiet, full = bars is EVENING, part in (3, 6)
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            names = CHORDS[chord].split()
            song.line(lead, bar, tune, (88, 110)[lead] if lead < 2 else 102)
            if part == 1:
                song.line(5, bar, tune, 74, up=-12)
            if full:
                song.line(1, bar, tune, 62)
                song.line(4, bar, tune, 52, up=12)
            root = key(names[0] + '2')
            low = key(names[2] + '2') if key(names[2] + '2') < root else key(names[2] + '1')
            song.note(3, bar * 8, root, 2, 96)
            if not quiet:
                song.note(3, bar * 8 + 4, low, 2, 88)
            for at in (2, 6, *((7, ) if number % 2 else ())):
                for name in names:
                    song.note(2, bar * 8 + at, (key(name + '4') - 55) % 12 + 55, 1, 74 if at != 7 else 54)
            if part == 1 or full:
                for name in names:
                    song.note(1, bar * 8 + 2, (key(name + '4') - 60) % 12 + 60, 1, 46)
                    song.note(1, bar * 8 + 6, (key(name + '4') - 60) % 12 + 60, 1, 46)
            if bars is FAIR and number < 7:
                for tone in (55, 62) if chord == 'G' else (55, 60):
                    song.note(1, bar * 8, tone, 8, 44)
            for at in () if quiet else (2, 6):
                song.note(DRUMS, bar * 8 + at, TAMBOURINE, 1, 66)
                song.note(DRUMS, bar * 8 + at, SIDE_STICK, 1, 58)
            if part and not quiet:
                song.note(DRUMS, bar * 8, BASS_DRUM, 1, 70)
            if number in (3, 7):
                # Coins fall into a purse.
                for step, name in enumerate(('D6', 'A6', 'D7') if chord == 'D7' else ('D6', 'G6', 'B6')):
                    song.note(4, bar * 8 + 5 + step, key(name), 1, 66)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    play(market(), target / 'zabo_music_ingame_znt.ogg')
