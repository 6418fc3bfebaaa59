"""What stands close beside the runner's roads and is painted along their edges: one model for each land, 200 units long. The runner's
eye looks down so steeply that it sees little else beside the road."""
import math

from kit import Shape, oval

KERB, EDGE = 15.3, 12.3  # middle of what stands there; outer end of the painted flags
STEP = 8  # from one thing to the next; the first stands at half of it, so that none meets the arch at 24
LIFT = 0.04
FLOWERS = "red", "yellow", "pink", "violet", "white", "orange"
LIGHTS = "pink", "lemon", "sky", "lime", "orange"


def _verge(name, flags, thing, look="matte"):
    """thing(shape, number, x, y) puts up one of those beside the road."""
    s = Shape(name)
    for side in (-1, 1):
        for n in range(200 // STEP):
            thing(s, n + (side > 0) * 2, side * (KERB + n % 2 * 0.5), (n + 0.5) * STEP)
        for n in range(50):
            edge = [(side * x, n * 4 + y, LIFT) for x, y in ((EDGE, 0.3), (EDGE - 1.3, 2), (EDGE, 3.7))]
            s.add(edge[::-side], [(0, 1, 2)], flags[n % len(flags)], look=look, flat=True)
    return s.make(crease=50)


def _patch(s, x, y, size, color="#241B52", dark=0.45):
    """Shade or light on the ground, that fades to its rim."""
    rim = oval(size, size, 9)
    s.add([(0, 0, 0), *((a, b, 0) for a, b in rim)], [(0, i + 1, (i + 1) % 9 + 1) for i in range(9)], color, at=(x, y, 0.05), look="shadow", flat=True, alpha=[dark] + [0] * 9)


def _flower(s, color, x, y, high, size):
    """It looks up at the runner."""
    s.lathe(("pine", "lime"), [(0.16, -0.2), (0.1, high)], 3, at=(x, y, 0))
    for way in (-1, 1):
        s.add([(0, 0, 0.3), (way * 0.9, -0.3, 0.9), (way * 0.5, 0.3, 1.1)], [(0, 1, 2)[::way]], "green", at=(x, y, 0))
    rim = [(math.sin(i * math.pi / 6) * size * (0.5, 0.36)[i % 2], math.cos(i * math.pi / 6) * size * (0.5, 0.36)[i % 2], 0.22) for i in range(12)]
    s.add([*rim, (0, 0, 0)], [((i + 1) % 12, i, 12) for i in range(12)], color, at=(x, y, high), turn=(38, 0, 0))
    s.lathe("orange" if color == "yellow" else "yellow", [(size * 0.16, 0.06), (0.02, 0.3)], 5, at=(x, y, high), turn=(38, 0, 0))


def verge_forest():
    def flower(s, n, x, y):
        _patch(s, x + 0.3, y + 0.4, 2.2)
        _flower(s, FLOWERS[n % 6], x, y, 1.7 + n * 7 % 3 * 0.3, 2.2)
        _flower(s, FLOWERS[(n + 2) % 6], x + 0.9, y + 1.3, 1.1, 1.5)

    return _verge("VergeForest", ("yellow", "coral", "sky", "pink"), flower)


def verge_desert():
    def plant(s, n, x, y):
        _patch(s, x + 0.3, y + 0.4, 2.4)
        if n % 2:
            s.lathe(("rust", "coral"), [(0.5, -0.1), (0.8, 0.6), (0.6, 1.0), (0.75, 1.15)], 7, at=(x, y, 0))
            _flower(s, FLOWERS[n % 6], x, y, 2.1, 1.9)
        else:
            s.lathe(["pine", "green", "lime"], [(0.7, -0.2), (1.05, 0.6), (0.85, 1.3), (0.05, 1.6)], 7, at=(x, y, 0))
            _flower(s, ("pink", "yellow")[n // 2 % 2], x, y - 0.2, 1.6, 1.2)

    return _verge("VergeDesert", ("teal", "yellow", "coral", "cream"), plant)


def verge_ice():
    def sweet(s, n, x, y):
        _patch(s, x + 0.3, y + 0.4, 2.2, "#3F7FD0")
        if n % 2:
            hook = [(0, 0, -0.3), (0, 0, 0.5), (0, 0, 1.1), (0, 0, 1.7), (0, 0, 2.3)] + [(0.7 - math.cos(a) * 0.7, 0, 2.3 + math.sin(a) * 0.7) for a in (0.8, 1.6, 2.4, 3.2)]
            s.tube(["red", "white"] * 6, [(x + a, y + b, c) for a, b, c in hook], 0.24, 4, look="gloss")
        else:
            for a, b, size in ((0, 0, 0.8), (0.9, 1.1, 0.55)):
                profile = [(math.sin(t) * size, size - math.cos(t) * size) for t in (0.4, 1.2, 2.1)] + [(0.03, size * 2)]
                s.lathe(LIGHTS[int(n + a * 3) % 5], profile, 7, at=(x + a, y + b, 0), look="gloss")

    return _verge("VergeIce", ("white", "pink", "white", "lemon"), sweet)


def verge_rain():
    """Mushrooms that light the way in the evening."""

    def lamp(s, n, x, y):
        color = LIGHTS[n % 5]
        _patch(s, x, y, 8.5, color, 0.6)
        for a, b, size in ((0, 0, 1), (0.9, 1.2, 0.6)):
            s.lathe("cream", [(0.34 * size, -0.1), (0.24 * size, 1.3 * size)], 4, at=(x + a, y + b, 0), look="glow")
            s.lathe([color, color, "white"], [(0.3 * size, 1.1 * size), (1.15 * size, 1.2 * size), (0.8 * size, 1.9 * size), (0.03, 2.2 * size)], 7, at=(x + a, y + b, 0), look="glow")

    return _verge("VergeRain", ("pink", "lemon", "sky", "lime"), lamp, look="glow")


def finish_line():
    """Chequers across the five lanes."""
    s, field = Shape("FinishLine"), 1.25
    for row in range(4):
        for column in range(20):
            x, y = (column - 10) * field, (row - 2) * field
            corners = [(x, y, LIFT + 0.02), (x + field, y, LIFT + 0.02), (x + field, y + field, LIFT + 0.02), (x, y + field, LIFT + 0.02)]
            s.add(corners, [(0, 1, 2, 3)], ("white", "ink")[(row + column) % 2], flat=True)
    return s.make()
