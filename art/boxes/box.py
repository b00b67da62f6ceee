"""Makes the box of a game: its lid with a picture all around, the tray, the flat view for lists, its emblem and its medals."""
import sys
from dataclasses import dataclass, field
from pathlib import Path

import stage as s
from back import back
from backdrop import under
from facts import facts
from layout import BACK, FLAT, FRONT, INNER, INSIDE, OUTER, SIDE
from logo import letters, outlined
from medal import emblem, medal, take
from paper import put, save, write
from PIL import Image


@dataclass
class Box:
    stem: str
    names: dict
    players: str
    minutes: int
    age: int
    colour: str
    """The ground of the sides and the back."""
    letters: tuple
    edge: str
    cover: object
    """Builds the scene of the front and returns the ground behind it; 6.33 wide, the front from -2 to 2 and about 0 to 4.7."""
    contents: object
    """Lays the pieces into the tray, 4 wide and 5 deep."""
    texts: dict = field(default_factory=dict)
    """By language: the claim, a few sentences, three steps and what is in the box."""
    hero: object = None
    """Builds what stands on the game's emblem, about one unit around the middle."""
    frame: tuple = (0, None)
    """The outline of its medals: corners, or the number and depth of waves."""
    medals: tuple = ()
    """Metal and motif of each, in the order of the game's achievements."""
    logo_at: float = 0.14
    tilt: float = 0.06

    def make(self):
        """Renders what both editions share, then prints each: all of it, or the steps that the command line names."""
        out, draft, *steps = sys.argv[sys.argv.index('--') + 1:]
        out, draft = Path(out), Path(draft)
        steps = steps or ['cover', 'inside', 'back', 'emblem', 'medals', 'logo', 'print']
        draft.mkdir(parents=True, exist_ok=True)
        if 'cover' in steps:
            s.fresh()
            ground = self.cover(OUTER)
            s.camera(OUTER[0] / FRONT[0] * 4, (0, 0, OUTER[1] / FRONT[1] * 2.5 - 0.28))
            save(draft / f'{self.stem}-cover.png', under(ground, s.render(OUTER)))
        if 'inside' in steps:
            s.fresh()
            tray(self.colour)
            self.contents()
            s.camera(4, (0, 0, 0), 90, distance=22)
            s.lights(ambient=0.9)
            save(draft / f'{self.stem}-inside.png', s.render(INSIDE)[..., :3])
        if 'back' in steps:
            s.fresh()
            self.contents()
            s.lights(strength=0.8, ambient=0.7)
            s.camera(5.4, (0, 0.1, 0.2), 48)
            save(draft / f'{self.stem}-pieces.png', s.render((880, 780), shadows_on=s.box((30, 30, 0.02), (0, 0, -0.02), 'FFFFFF', 0)))
        name = self.names['En'].capitalize()
        if 'emblem' in steps:
            save(draft / f'emblem-{name.lower()}.png', emblem(self))
        for number, (metal, motif) in enumerate(self.medals if 'medals' in steps else ()):
            save(draft / f'medal-{name}{number + 1}.png', take(lambda: medal(self, metal, motif, number == 0)))  # noqa: B023
        for language in self.texts:
            if 'logo' in steps:
                save(draft / f'{self.stem}-{language}.png', letters(self.names[language], self.letters, self.tilt))
            if 'print' in steps:
                self.print(out, draft, language)

    def print(self, out, draft, language):
        logo = outlined(Image.open(draft / f'{self.stem}-{language}.png'), self.edge)
        lid = Image.open(draft / f'{self.stem}-cover.png').convert('RGB')
        front = lid.crop((SIDE, SIDE, SIDE + FRONT[0], SIDE + FRONT[1]))
        put(front, logo, (FRONT[0] / 2, FRONT[1] * self.logo_at), (FRONT[0] * 0.94, FRONT[1] * 0.25))
        facts(front, self, language)
        lid.paste(front, (SIDE, SIDE))
        shade = Image.new('RGB', lid.size, f'#{self.colour}')
        for area in ((0, SIDE, SIDE, OUTER[1]), (OUTER[0] - SIDE, SIDE, *OUTER), (SIDE, 0, OUTER[0] - SIDE, SIDE)):
            lid.paste(Image.blend(lid.crop(area), shade.crop(area), 0.25), area)
        for turn, x in ((90, SIDE / 2), (-90, OUTER[0] - SIDE / 2)):
            put(lid, logo.rotate(turn, expand=True), (x, SIDE + FRONT[1] * 0.35), (SIDE * 0.62, FRONT[1] * 0.6))
        put(lid, logo, (OUTER[0] / 2, SIDE / 2), (FRONT[0] * 0.7, SIDE * 0.62))
        lid.paste(shade.crop((0, 0, SIDE, SIDE)), (0, 0))
        lid.paste(shade.crop((0, 0, SIDE, SIDE)), (OUTER[0] - SIDE, 0))
        write(lid, out / 'GameBox' / f'{self.stem}{language}Outer')
        write(front.resize(FLAT, Image.LANCZOS), out / 'GameFlatview' / f'{self.stem}{language}')

        tray_print = Image.new('RGB', INNER, f'#{self.colour}')
        tray_print.paste(back(self, draft, logo, language), (0, 0))
        tray_print.paste(Image.open(draft / f'{self.stem}-inside.png').convert('RGB'), (BACK[0], 0))
        write(tray_print, out / 'GameBox' / f'{self.stem}{language}Inner')


def tray(colour):
    """The inside of the box, seen from above: a floor and four walls."""
    s.box((4.4, 5.4, 0.2), (0, 0, -0.1), colour, 0)
    for x, y, width, depth in ((0, 2.56, 4.4, 0.2), (0, -2.56, 4.4, 0.2), (2.06, 0, 0.2, 5.4), (-2.06, 0, 0.2, 5.4)):
        s.box((width, depth, 0.8), (x, y, 0.4), 'FFFDF6', 0.03)
