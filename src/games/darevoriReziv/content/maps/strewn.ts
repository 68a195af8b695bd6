import type { Art, Palette, PartSource } from '#kit';
import { art, box, Chance, darker, faded, lighter, line, picture, rock, tuft, verticalGradient } from '#kit';

/** Between two things on the ground. */
const SPACING = 118;
/** Rows in which they lie, behind one another. */
const ROWS = [60, 120, 178] as const;
const RUT = { y: 62, width: 320, height: 70 } as const;

/** Two ruts, worn by the carts that went to the fort. */
function ruts({ soil }: Palette): Art {
  const [deep, lit] = [darker(soil, 0.42), darker(soil, 0.02)];
  const rut = (y: number) =>
    line(`M-20 ${y} q50 -5 100 0 t100 0 h160`, deep, 11, 0.42) +
    line(`M-20 ${y + 8} q50 -5 100 0 t100 0 h160`, lit, 3, 0.5);
  return art(RUT.width, RUT.height, rut(14) + rut(52));
}

const dark = ({ hud }: Palette, height: number): Art =>
  art(80, height, box(0, 0, 80, height, 0, verticalGradient(faded(hud, 0), faded(hud, 0.6))));

/** What lies about on open ground, and how it grows dark towards the lower edge. */
export function strewn(palette: Palette, width: number, top: number, height: number): PartSource[] {
  const chance = new Chance(width);
  const stones = { ...palette, stone: darker(palette.stone, 0.2) };
  const blades = tuft({ ...palette, ground: lighter(palette.ground, 0.3) });
  const things = [rock(stones, 1), blades, blades, rock(stones, 4), blades];
  return [
    picture(ruts(palette), { y: top + RUT.y, width, tiled: true }),
    ...Array.from({ length: Math.floor(width / SPACING) }, (_, i) => {
      const size = chance.between(0.55, 0.85);
      const thing = things[i % things.length]!;
      const scale = thing.height < 40 ? size * 1.9 : size;
      const x = Math.round((i + chance.between(0.2, 0.8)) * SPACING);
      return picture(thing, { x, y: top + ROWS[(i * 2) % ROWS.length]!, scaleX: scale, scaleY: scale });
    }),
    picture(dark(palette, height), { y: top, width, tiled: true }),
  ];
}
