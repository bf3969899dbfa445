"""Vururezo's grandmother down to the chest: as she speaks in her sleep, with one eye half open, and awake."""
from town_dragon import *


def portrait(awake, name):
    s = Svg(-112, -312, 224, 312)
    s.layer('chest')
    if awake:
        form(s, 'M-84 0C-98 -60 -66 -112 -36 -124H36C66 -112 98 -60 84 0V36H-84Z', HIDE, (-90, -124, 180, 124), 3, 5, lambda: scales(s, ((-70, -30), (-62, -52), (70, -30), (62, -52), (-76, -8), (76, -8)), HIDE))
        form(s, 'M-46 0C-56 -50 -40 -92 0 -96C40 -92 56 -50 46 0V36H-46Z', BELLY, (-52, -96, 104, 96), 2.4, 4, lambda: s.path('M-56 -20C-30 -8 30 -8 56 -20M-56 -46C-30 -34 30 -34 56 -46M-50 -70C-30 -60 30 -60 50 -70', stroke=BELLY[1], stroke_width=3))
    else:
        form(s, 'M-110 0C-108 -62 -60 -112 0 -114C60 -112 108 -62 110 0V36H-110Z', TURF, (-110, -114, 220, 114), 3, 5, lambda: terrace(s, (bow(-110, -30, 110, -30, 10, 8), bow(-88, -64, 88, -64, 9, 6)), TURF))
        flowers(s, [(-84, -18), (-60, -8), (78, -14)], '#ffffff', 3.4)
        flowers(s, [(58, -10), (-92, -4)], '#ffd84a', 3.4)
        sheep(s, 66, -36, 1.5, 1, True)
    s.layer('head')
    s.g(transform='translate(0 -158) rotate(-3) scale(1.02)')
    head(s, awake, 'oo' if awake else 'o-', 0 if awake else .5)
    wreath(s, not awake)
    s.end()
    s.save(f'Characters/{name}.svg')


portrait(False, 'SleepyGrandmother')
portrait(True, 'Grandmother')
