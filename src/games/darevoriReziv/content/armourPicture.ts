/*
 * Builds the picture of an armour as one string of vector shapes in a 96 by 96 square. The
 * `clothes` value picks between two drawings, plates or an open vest, and both reuse the same
 * upper-body outline. Pieces that are joined later lie on top of earlier ones, so the order of
 * each concatenation matters.
 */
import type { Art, Color } from '#kit';
import { art, darker, fineline, line, path, shadedPath } from '#kit';
import type { Armour } from './armours.ts';

const SIZE = 96;
/** From the neckline down to the waist. */
const UPPER_BODY = 'M35 13 Q48 32 61 13 L75 19 Q69 34 71 48 L67 62';
/**
 * Picks up at the right waist (67, 62), where `UPPER_BODY` ends, and mirrors the right side around
 * x = 48: the hem corners are at 73 and 23.
 */
const VEST_PATH = `${UPPER_BODY} L73 84 Q48 92 23 84 L29 62 L25 48 Q27 34 21 19 Z`;
const PLATES_PATH = `${UPPER_BODY} L79 82 Q48 95 17 82 L29 62 L25 48 Q27 34 21 19 Z`;
const SHOULDERS = [
  { plate: 'M35 10 Q9 6 7 34 Q19 41 30 35 Q29 21 35 10 Z', edge: 'M5 27 Q18 34 32 27' },
  { plate: 'M61 10 Q87 6 89 34 Q77 41 66 35 Q67 21 61 10 Z', edge: 'M91 27 Q78 34 64 27' },
];

/** Draws an armour from the front, for the shop and the bag. */
export function armourPicture({ clothes, coatColor, trimColor }: Armour): Art {
  return art(SIZE, SIZE, clothes === 'armour' ? plates(coatColor, trimColor) : vest(coatColor, trimColor));
}

function vest(color: Color, trimColor: Color): string {
  const shirt = path('M34 0 H62 L54 36 V96 H42 V36 Z', trimColor);
  // Follows the slanted sides of the shirt, so it has to come after it to outline the opening.
  const edges = line('M35 12 L42 36 V96 M61 12 L54 36 V96', darker(color, 0.35), 3.5);
  const pockets = line('M27 66 h9 M60 66 h9', darker(color, 0.35), 3.5);
  return shadedPath(VEST_PATH, color, { inside: shirt + edges + pockets });
}

function plates(color: Color, trimColor: Color): string {
  // The belt goes over the plate edges and hides the upper ends of the lower two, which start at y
  // = 66. There, the belt covers about 61 to 68.
  const belt = line('M20 60 Q48 70 76 60', trimColor, 7);
  const plateEdges = line('M48 46 V60 M39 66 L33 96 M57 66 L63 96', darker(color, 0.35), 3.5);
  const gleam = line('M33 45 q0 -9 5 -13', '#ffffff', 4, 0.65);
  const body = shadedPath(PLATES_PATH, color, { inside: plateEdges + belt + gleam });
  const crest = path('M48 33 L56 37 L54 47 L48 52 L42 47 L40 37 Z', trimColor, fineline);
  const shoulders = SHOULDERS.map(({ plate, edge }) =>
    shadedPath(plate, color, { inside: line(edge, trimColor, 5) }),
  );
  return body + crest + shoulders.join('');
}
