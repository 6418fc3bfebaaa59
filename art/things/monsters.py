"""The monsters in the runner's way. Like the figures of the levels they move by clips; things.py writes them."""
from drivers import eyes, smile
from figures import STILL, arms, gallop
from kit import *


def _imp(dark, light, horn):
    """A small rascal with a big mouth. It faces ahead; its clips turn it to the player."""
    top = group("Imp")
    s = Shape("Body")
    s.ball((dark, light), (2.0, 1.75, 2.0), 4, at=(0, 0, 1.35), look="gloss")
    s.ball("cream", (1.3, 0.7, 1.1), 3, at=(0, 0.56, 1.0), look="gloss")
    eyes(s, 21, 24, 1.35, iris="#FF9226", at=(0, 0.1, 1.45), bone=None)
    smile(s, 0.9, 0.42, 2, at=(0, 0.16, 1.3), teeth=2, bone=None)
    s.tube([horn, "cream", horn], smooth_path([(0.5, 0, 2.1), (0.78, 0, 2.4), (0.74, 0, 2.85)], 2), [0.24, 0.08], 8, caps=1, pair=True)
    s.tube(dark, smooth_path([(0, -0.8, 0.9), (0, -1.5, 0.8), (0, -1.8, 1.4)], 2), [0.16, 0.1], 6, caps=1, look="gloss")
    s.ball(horn, 0.4, 2, at=(0, -1.8, 1.55), look="gloss")
    body = shade(s.make(top), reach=0.5)
    for name, side in (("ArmL", -1), ("ArmR", 1)):
        arm = Shape(name)
        arm.tube(dark, smooth_path([(0, 0, 0), (0.34 * side, 0.06, -0.3), (0.42 * side, 0.16, -0.7)], 2), [0.2, 0.17], 8, look="gloss")
        arm.ball("cream", (0.46, 0.42, 0.42), 2, at=(0.43 * side, 0.2, -0.82), look="gloss")
        arm.make(body, (0.86 * side, 0, 1.5))
    for name, side in (("LegL", -1), ("LegR", 1)):
        leg = Shape(name)
        leg.ball(dark, (0.62, 0.9, 0.44), 2, at=(0, 0.12, -0.28), look="gloss")
        leg.make(body, (0.44 * side, 0, 0.5))
    shadow(top, (2.2, 2.0), 0.5)
    return top


def imp_green():
    return _imp("#2FA24B", "#8FE05A", "violet")


def imp_red():
    return _imp("#E0353A", "#FF8A5E", "navy")


def imp_yellow():
    return _imp("#F0A81E", "#FFE25E", "berry")


def snow_king():
    """A snowman as high as a house."""
    top = group("SnowKing")
    s = Shape("Body", size=2.5)
    s.ball("white", (4.6, 4.2, 3.9), 4, at=(0, 0, 1.9))
    s.ball("white", (3.3, 3.1, 2.9), 4, at=(0, 0, 4.6))
    eyes(s, 21, 10, 2.5, iris="#2F77F5", at=(0, 0.1, 4.7), bone=None)
    smile(s, 1.5, 0.7, -14, at=(0, 0.1, 4.6), teeth=2, bone=None)
    s.lathe("orange", [(0.26, 0), (0.04, 1.3)], 10, at=(0, 1.5, 4.65), turn=(-86, 0, 0), look="gloss")
    s.lathe("red", [(1.1, 3.2), (1.55, 3.25), (1.55, 3.65), (1.1, 3.75)], 16)
    s.tube("red", smooth_path([(0.9, 1.2, 3.4), (1.0, 1.9, 2.8), (0.9, 2.1, 2.0)], 2), 0.36, 6, flatten=0.5)
    for z in (1.2, 2.1):
        s.sticker("ink", oval(0.42, 0.42, 10), at=(0, 0, z), rings=2)
    crown = [(1.1, 5.7), (1.2, 5.75), (1.25, 6.3), (1.1, 6.3)]
    s.lathe("yellow", crown, 16, look="gloss")
    for i in range(6):
        a = i / 6 * math.tau
        s.tube("yellow", [(math.cos(a) * 1.15, math.sin(a) * 1.15, 6.2), (math.cos(a) * 1.3, math.sin(a) * 1.3, 6.9)], [0.3, 0.12], 6, look="gloss")
        s.ball("red", 0.34, 1, at=(math.cos(a) * 1.32, math.sin(a) * 1.32, 7.05), look="gloss")
    body = shade(s.make(top), reach=0.8, tint="#3F7FD0")
    for name, side in (("ArmL", -1), ("ArmR", 1)):
        arm = Shape(name)
        arm.tube("bark", smooth_path([(0, 0, 0), (0.9 * side, 0.1, -0.3), (1.7 * side, 0.4, -1.1)], 2), [0.2, 0.15], 7, caps=0)
        arm.ball("red", (0.95, 0.85, 0.9), 2, at=(1.8 * side, 0.45, -1.25), look="gloss")
        arm.make(body, (1.9 * side, 0, 2.9))
    shadow(top, (5, 4.6), 0.5)
    return top


def popper():
    """A box out of which a face jumps on a spring."""
    top = group("Popper")
    s = Shape("Box")
    s.box("violet", (2.1, 2.1, 1.2), 0.18, 2, at=(0, 0, 0.6), look="gloss")
    s.box("yellow", (2.3, 2.3, 0.3), 0.12, 1, at=(0, 0, 1.1), look="gloss")
    for yaw in (0, 90, 180, 270):
        s.plate("yellow", star(0.42), 0.1, 0.03, at=tuple(1.04 * c for c in (math.sin(math.radians(yaw)), math.cos(math.radians(yaw)))) + (0.5,), turn=(0, 0, -yaw))
    s.make(top)
    j = Shape("Jack")
    coil = [(math.cos(i * 0.9) * 0.4, math.sin(i * 0.9) * 0.4, i * 0.09 - 2.1) for i in range(24)]
    j.tube("sky", coil, 0.09, 5, look="gloss")
    j.ball(("#E0353A", "#FF8A5E"), 1.5, 3, at=(0, 0, 0.5), look="gloss")
    eyes(j, 20, 10, 1.1, at=(0, 0, 0.55), bone=None)
    smile(j, 0.6, 0.3, -12, at=(0, 0, 0.5), bone=None)
    j.ball("yellow", 0.42, 2, at=(0, 0, 1.3), look="gloss")
    j.make(top, (0, 0, -0.2))
    shadow(top, (2.5, 2.5), 0.4)
    return top


def log():
    """A trunk that rolls across the lane."""
    top = group("Log")
    s = Shape("Trunk")
    s.lathe(["sand", "wood", "bark", "bark", "bark", "wood", "sand"], [(0.1, -2.2), (0.62, -2.2), (0.72, -2.0), (0.76, 0), (0.72, 2.0), (0.62, 2.2), (0.1, 2.2)], 12, turn=(0, 90, 0))
    for a, x in ((20, -1), (140, 0.4), (260, 1.3)):
        a = math.radians(a)
        s.ball("pine", (0.6, 0.5, 0.5), 1, at=(x, math.cos(a) * 0.7, math.sin(a) * 0.7))
    s.make(top)
    return top


def firework():
    s = Shape("Firework")
    s.lathe(["red", "white", "red", "white", "red"], [(0.42, -1.2), (0.42, -0.7), (0.42, -0.2), (0.42, 0.3), (0.42, 0.8), (0.42, 1.1)], 12, at=(0, 0, 0.6), turn=(-90, 0, 0), look="gloss")
    s.lathe("yellow", [(0.62, 1.0), (0.5, 1.3), (0.06, 2.1)], 12, at=(0, 0, 0.6), turn=(-90, 0, 0), look="gloss")
    s.tube("wood", [(0.3, 0.4, 0.2), (0.3, -3.4, 0.2)], 0.09, 6)
    return s.make()


BACK, LEFT = 180, 90  # to the player, and across the road


def hop(turn, height, lean=0, seconds=0.8):
    """Body and arms of a monster that hops from one foot to the other."""
    return dict(
        seconds=seconds,
        loop=True,
        Body={0: (0, lean, turn, 0, 0, 0), seconds / 4: (0, 0, turn, 0, 0, height), seconds / 2: (0, -lean, turn, 0, 0, 0), seconds * 3 / 4: (0, 0, turn, 0, 0, height)},
    )


def run(turn):
    return dict(hop(turn, 0.35, 5, 0.4), LegL=gallop(50), LegR=gallop(-50), **arms(both={0: (70, -20, 0, 0, 0, 0), 0.2: (-40, -20, 0, 0, 0, 0)}))


def turned(*keys):
    """(second, angle to the left, forward lean, height) each."""
    return {t: (lean, 0, turn, 0, 0, up) for t, turn, lean, up in keys}


def strike(turn):
    return dict(seconds=0.5, then="stand", Body=turned((0, turn, 0, 0), (0.2, turn, 14, 0.3), (0.32, turn, -22, 0), (0.5, turn, 0, 0)), **arms(both={0: STILL, 0.2: (170, -10, 0, 0, 0, 0), 0.32: (50, 0, 0, 0, 0, 0), 0.5: STILL}))


STAND = dict(hop(BACK, 0.05, 2, 1.6), **arms(both={0: (0, 6, 0, 0, 0, 0), 0.8: (0, -6, 0, 0, 0, 0)}))
WAVE = arms(both={0: (20, -110, 0, 0, 0, 0), 0.2: (20, -160, 0, 0, 0, 0), 0.4: (20, -110, 0, 0, 0, 0), 0.6: (20, -160, 0, 0, 0, 0)})
DEAD = dict(seconds=0.8, Body=turned((0, BACK, 0, 0), (0.3, BACK, 40, 0.5), (0.8, BACK, 88, 0.2)))

IMP = {
    "stand": STAND,
    "Idle": STAND,
    "Taunt": dict(hop(BACK, 0.45, 8), **WAVE),
    "Taunt1": dict(hop(BACK, 0.15, 24), **arms(both={0: (60, -60, 0, 0, 0, 0), 0.4: (60, -90, 0, 0, 0, 0)})),
    "Fear": dict(seconds=0.5, Body=turned((0, BACK, 0, 0), (0.2, BACK, 12, 1), (0.35, 90, 0, 0.3), (0.5, 0, 0, 0)), **arms(both={0: STILL, 0.2: (20, -165, 0, 0, 0, 0), 0.5: (20, -120, 0, 0, 0, 0)})),
    "Run": run(0),
    "Attack": dict(seconds=0.8, Body=turned((0, 0, 0, 0), (0.25, BACK, 0, 0.4), (0.55, BACK, -16, 0), (0.8, 0, 0, 0)), ArmR={0: STILL, 0.3: (170, 0, 0, 0, 0, 0), 0.5: (40, 0, 0, 0, 0, 0), 0.8: STILL}),
    "Atk": strike(BACK),
    "startrun": dict(seconds=0.25, Body=turned((0, BACK, 0, 0), (0.25, LEFT, 0, 0.2))),
    "run": run(LEFT),
    "atk": strike(LEFT),
    "atkback": dict(seconds=0.25, Body=turned((0, LEFT, 0, 0), (0.25, BACK, 0, 0))),
    "hitdown": dict(seconds=1, Body=turned((0, BACK, 0, 0), (0.25, BACK, 75, 0.2), (0.7, BACK, 75, 0.2), (1, BACK, 0, 0))),
    "dead": DEAD,
}

MONSTER_MOVES = {
    "imp_green": IMP,
    "imp_red": IMP,
    "imp_yellow": IMP,
    "snow_king": {
        "stand": dict(hop(BACK, 0.12, 4, 2), **arms(both={0: (0, 8, 0, 0, 0, 0), 1: (0, -14, 0, 0, 0, 0)})),
        "run": dict(hop(BACK, 0.5, 7, 1.2), **arms(both={0: (0, -30, 0, 0, 0, 0), 0.6: (0, -50, 0, 0, 0, 0)})),
        "sneer": dict(hop(BACK, 0.3, 9, 1.2), **arms(both={0: (20, -70, 0, 0, 0, 0), 0.3: (20, -120, 0, 0, 0, 0), 0.6: (20, -70, 0, 0, 0, 0), 0.9: (20, -120, 0, 0, 0, 0)})),
        "atk": strike(BACK),
        "dead": DEAD,
    },
    "popper": {
        "Spring": dict(
            seconds=1.2, Jack={0: STILL, 0.1: (0, 0, 0, 0, 0, 2.4), 0.25: (14, 0, 0, 0, 0, 1.7), 0.45: (-12, 8, 0, 0, 0, 2.2), 0.7: (8, -6, 0, 0, 0, 1.8), 1.2: (0, 0, 0, 0, 0, 2)}
        )
    },
}
