"""People of the Far Meadows in nightshirt and nightcap. They stand about and ask for toast."""
from people_walkers import *

#            skin     hair      cloth    second   outfit  hair style  hat                           beard
GUESTS = (('fair',  'blond',  'rose',  'white', 'robe', 'braid',    ('pointed', 'rose', 'white'),  None),
          ('brown', 'black',  'white', 'blue',  'robe', 'short',    ('pointed', 'blue', 'white'),  'moustache'),
          ('tan',   'brown',  'gold',  'white', 'robe', 'long',     ('pointed', 'gold', 'white'),  None),
          ('fair',  'grey',   'white', 'red',   'robe', 'short',    ('pointed', 'red', 'white'),   'full'),
          ('dark',  'black',  'green', 'white', 'robe', 'bun',      None,                          None))

if __name__ == '__main__':
    for i, looks in enumerate(GUESTS, 1):
        for frame, how in enumerate((dict(straight=True), dict(talk=.35), dict(talk=1))):
            s = Walker(*looks)
            s.figure(**how)
            s.save(f'town/guest_{i}_{frame}.svg')
