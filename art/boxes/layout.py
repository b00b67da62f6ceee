"""The measures of a box and of the pictures that are printed on it; model.py and box.py share them."""

# Metres. The lid's sides reach as deep as the box but for a rim of the tray.
WIDTH, HEIGHT, DEPTH = 0.120, 0.150, 0.035
# Pixels. The picture of the lid: the front with its left, right and upper sides around it, as the paper is cut.
FRONT, SIDE = (768, 960), 224
OUTER = (FRONT[0] + 2 * SIDE, FRONT[1] + SIDE)
# The picture of the tray: its back on the left; the look inside and the plain walls on the right.
BACK, INSIDE = (960, 1200), (480, 600)
INNER = (BACK[0] + INSIDE[0], BACK[1])
FLAT = (320, 400)
