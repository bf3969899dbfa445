"""Reads a level's text file, and says of every mistake in which line it stands."""
import contextlib

MAPS = ["board", "carpets", "ice", "catchers", "path", "chains", "fences", "walls", "portals", "sources", "water"]


class Mistake(Exception):
    """Something that a map can't say. The line is added where it is known."""
    line = None


class Row(str):
    """A row of a map that knows its line."""
    line = None


@contextlib.contextmanager
def at(line):
    """Says of every mistake made within where it stands."""
    try:
        yield
    except (Mistake, KeyError, ValueError, IndexError, TypeError) as error:
        mistake = error if isinstance(error, Mistake) else Mistake(f"this can't be read ({type(error).__name__}: {error})")
        mistake.line = mistake.line or line
        raise mistake from error


def read(path):
    """The lines "key: value" in their order with their numbers, and the maps."""
    settings, maps, rows = [], {}, None
    for number, line in enumerate(path.read_text(encoding="utf-8").splitlines(), 1):
        line = line.split("//")[0].rstrip()
        if not line:
            continue
        with at(number):
            if line[0].isspace():
                if rows is None:
                    raise Mistake(f'"{line.strip()}" belongs to no map')
                rows.append(Row(line.strip()))
                rows[-1].line = number
                continue
            key, _, value = (part.strip() for part in line.partition(":"))
            if value:
                rows = None
                settings.append((number, key, value))
            elif key in MAPS:
                rows = maps.setdefault(key, [])
            else:
                raise Mistake(f'"{key}" has no value, and the maps are {", ".join(MAPS)}')
    return settings, maps
