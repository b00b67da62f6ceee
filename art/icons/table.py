"""Which function draws which picture. To add one, write its function in any file of pictures/ or emotes/ and name it here."""

# The user icons. A name with several pictures counts them: the third fish is fish03, the first animal avt001.
ICONS = {
    'bird': 'bluebird flamingo toucan',
    'ghost': 'sheet_ghost wisp boo gentle_ghost',
    'robot': 'red_robot round_robot tv_robot tin_robot wheel_robot flying_robot',
    'fish': 'clownfish pufferfish shark anglerfish seahorse ray sunfish',
    'dino': 'rex triceratops longneck stegosaurus',
    'monster': 'cyclops shaggy slime imp fluff tentacle golem yeti gobbler',
    'crown': 'crown',
    'fruit': 'strawberry watermelon pineapple banana grapes',
    'rocket': 'rocket',
    'flower': 'sunflower tulip blossom cornflower',
    'gem': 'diamond emerald',
    'chest': 'chest',
    'planet': 'earth ringed_planet crescent red_planet',
    'a': '''
        diver captain painter masked merchant clown jester detective burglar auctioneer racing_driver medalist twins builder
        astronaut scientist director magician''',
    'anchor': 'anchor',
    'lantern': 'lantern',
    'frog': 'tree_frog red_eyed_frog dart_frog bullfrog frog_prince tomato_frog',
    'lighthouse': 'lighthouse',
    'drum': 'drum djembe',
    'cake': 'cake_slice birthday_cake cupcake',
    'balloon': 'round_balloon hot_air_balloon',
    'snowman': 'snowman',
    'cactus': 'cactus',
    'mushroom': 'boletus blue_mushrooms',
    'teapot': 'teapot',
    'kite': 'kite',
    'submarine': 'submarine',
    'insect': 'ladybird bee butterfly caterpillar beetle dragonfly',
    'magnet': 'magnet',
    'trophy': 'trophy',
    'cloud': 'rainbow_cloud thundercloud tornado',
    'car': 'racer taxi bus tractor fire_engine digger',
    'shell': 'spiral_shell scallop clam',
    'hat': 'top_hat wizard_hat',
    'star': 'star shooting_star sun twinkle starfish',
    'avt': '''
        fox bear bunny dog dragon polarbear calico black_cat siamese husky dalmatian poodle pug terrier hamster mouse lop
        pig cow highland sheep goat horse zebra unicorn donkey chick rooster duck
        panda red_panda koala hedgehog raccoon squirrel beaver deer moose wolf bat skunk
        lion tiger leopard elephant giraffe monkey gorilla sloth hippo rhino alpaca
        owl penguin parrot peacock
        seal walrus whale octopus otter crab turtle crocodile chameleon snake axolotl
        parted bob afro turban hijab braids grandma grandpa bearded wavy mohawk space_buns dreads baby baseball beanie straw_hat
        headphones headwrap man_bun ponytail red_curls beret quiff bowl fringe flower_crown ringlets sunhat cornrows silver_long kufi
        ushanka hood bucket_hat bandana flat_cap long_braid platinum puffs shaved spiky toddler''',
    'unknown': 'pawn',
}

# The emotes of the chat by number, ten in a line. Some have a sound of their own: 31, 33, 34, 59, 69, 70, 74 to 77, 98 (somebody joins)
# and 99 (somebody leaves). Computer players use 22 (sure of it), 25 (all is lost), 38 (unsure) and 49 (a last hope).
EMOTES = '''
    tea pizza spiral_shell bunny sick chick owl sheet_ghost dice clover
    six_thrown one_thrown coin cards trophy first second third crown diamond
    idea puzzle cool smug scheming despairing dizzy facepalm poker secret
    teasing bomb fire shocked screaming freezing mind_blown relieved thinking confused
    suspicious shy hungry starry clever rich sad pleading happy hopeful
    laughing in_love winking crying angry surprised sleepy - hello applauding
    thumb_up thumb_down thankful sorry handshake my_turn your_turn hurrying stop cracker
    blessing okay victory strong double_exclamation double_question question_mark exclamation waiting red_heart
    popcorn cheers birthday_cake yes no up right down left one
    two three four five_digit six seven eight clock joining leaving
    sun crescent rainbow_cloud thundercloud snowflake tulip gift music hourglass crossed
    good_game'''


def icons():
    """The function of every icon by the icon's own name, in order."""
    made = {}
    for name, functions in ICONS.items():
        digits = 3 if name in ('a', 'avt') else 2
        several = functions.split()
        made |= {name if len(several) == 1 else f'{name}{i:0{digits}}': function for i, function in enumerate(several, 1)}
    return made


# What can be made, and the size of its pictures in pixels.
TABLES = {'icons': (icons(), 128), 'emotes': ({str(i): function for i, function in enumerate(EMOTES.split()) if function != '-'}, 96)}
