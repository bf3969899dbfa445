"""Cuts the game's Chinese fonts out of Noto Sans CJK: the characters of everyday Chinese (GB 2312), which all texts have to keep to.

    apt-get install fonts-noto-cjk python3-fonttools
    /usr/bin/python3 tools/fonts/chinese.py

Other characters, as in a player's name, come from the machine's own fonts.
"""
import os

from fontTools import subset
from fontTools.ttLib import TTCollection

FROM = '/usr/share/fonts/opentype/noto/NotoSansCJK-%s.ttc'
TO = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'resources', 'fonts', 'NotoSansSC-%s.otf')

characters = {bytes((row, column)).decode('gb2312', 'ignore') for row in range(0xa1, 0xf8) for column in range(0xa1, 0xff)}
characters |= set('“”‘’…—·～￥')
options = subset.Options(hinting=False, desubroutinize=False, layout_features=['ccmp', 'locl', 'kern'], name_IDs=[0, 1, 2, 3, 4, 5, 6, 13, 14], notdef_outline=True)
for weight in ('Regular', 'Bold'):
    font = next(f for f in TTCollection(FROM % weight).fonts if f['name'].getDebugName(1).endswith('CJK SC'))
    cutter = subset.Subsetter(options)
    cutter.populate(text=''.join(characters))
    cutter.subset(font)
    subset.save_font(font, TO % weight, options)
    print(os.path.normpath(TO % weight), os.path.getsize(TO % weight))
