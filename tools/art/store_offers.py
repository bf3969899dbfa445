"""What the shop sells, in store/: containers of the town, filled with the finished pictures of what is in them."""
from artkit import *

SIZE = (-120, -100, 240, 200)


def put(s, picture, x, y, k=1., a=0, mirror=False):
    """Another finished picture, its anchor at (x, y), scaled by k and turned by a degrees."""
    text = open(os.path.join(OUT, f'{picture}.svg'), encoding='utf-8').read()
    own = re.sub(r'\W', '-', picture)
    text = re.sub(r'(id="|#)([a-z][a-z0-9]*(?:-[a-z0-9]+)*)(?=["\)])', lambda m: m.group(0) if re.fullmatch(r'[0-9a-f]{6}', m.group(2)) else f'{m.group(1)}{own}-{m.group(2)}', text)
    inner = text[text.index('>') + 1:text.rindex('</svg>')]

    def draw():
        for d in re.findall(r'<defs>(.*?)</defs>', inner, re.S):
            s.defs.append('    ' + d.strip())
        s.body.append(re.sub(r'\s*<defs>.*?</defs>', '', inner, flags=re.S).strip('\n'))
    s.part((own, 'whole'), draw)
    s.body[-1] = f'{"  " * s.ind}<use href="#{s.keys["part", (own, "whole")]}" transform="translate({n(x)} {n(y)}) rotate({n(a)}) scale({n2(-k if mirror else k)} {n2(k)})"/>'


def n2(v):
    return f'{v:.2f}'.rstrip('0').rstrip('.')


s = Svg(*SIZE)
s.layer('bag')
put(s, 'ui/icon_bag', 0, 0, 2.9)
s.save('store/default.svg')
