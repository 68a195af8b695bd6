/*
 * Draws vehicles from the side as SVG strings, joined from back to front and passed to `artAt`
 * with a frame. The order hides what lies inside or behind: the load of the cart goes under its
 * body, and the cabin of the car goes under the bodywork. The wheels come last and reach down to y
 * = 2, while the hull of the boat extends below the origin into the water.
 */
import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, fineline, groundShadow, line, outlined, oval, path, times } from '../shapes.ts';

/** A boat whose waterline is at the origin. If `sailColor` is null, it has neither sails nor a mast. */
export function boat(palette: Palette, sailColor: Color | null = '#fff6e6'): Art {
  const hullColor = palette.main;
  const shadowOnWater = oval(0, 18, 92, 10, '#0d2f4a', ' opacity=".25"');
  // Without sails the frame keeps its full height, so both versions of a boat line up.
  const mastAndSails = sailColor ? drawMastAndSails(palette, sailColor) : '';
  const hull = path('M-96 -36 Q0 -22 98 -42 Q88 6 56 20 H-58 Q-86 8 -96 -36z', hullColor, outlined);
  const lowerHull = path('M-88 -8 Q0 4 90 -12 Q80 10 55 18 H-57 Q-78 10 -88 -8z', darker(hullColor, 0.24));
  // The rail repeats the upper curve of the hull, from (-96, -36) to (98, -42), and covers that
  // edge. Change both paths together.
  const rail = path('M-96 -36 Q0 -22 98 -42 L96 -28 Q0 -9 -92 -23z', '#fff6e6', outlined);
  return artAt(-104, -172, 208, 206, shadowOnWater + mastAndSails + hull + lowerHull + rail);
}

function drawMastAndSails({ wood, secondary }: Palette, sailColor: Color): string {
  const mainSailPath = 'M10 -156 Q64 -112 70 -54 Q40 -46 10 -50z';
  const mast = box(-5, -162, 9, 130, 3, wood, outlined);
  const mainSail = path(mainSailPath, sailColor, outlined);
  // The stripe ends with the same curve as the sail, from (70, -54) to (10, -50), so that it is
  // flush with the lower edge.
  const stripe = path('M12 -66 Q42 -62 68 -68 Q70 -58 70 -54 Q40 -46 10 -50z', secondary);
  // The stripe covers a part of the sail's outline, so draw it again.
  const outlineOverStripe = path(mainSailPath, 'none', outlined);
  const foresail = path('M-12 -146 Q-50 -104 -56 -56 Q-34 -48 -12 -52z', darker(sailColor, 0.07), outlined);
  return mast + mainSail + stripe + outlineOverStripe + foresail;
}

/** A mine cart on wheels, empty or loaded. */
export function mineCart(palette: Palette, loadColor: Color | null = null): Art {
  const steelColor = darker(palette.stone, 0.24);
  const drawWheel = (x: number) =>
    disc(x, -12, 14, '#4a4f5c', outlined) + disc(x, -12, 5, '#c3ced9', fineline);
  const load = loadColor ? drawCartLoad(loadColor) : '';
  const body = path('M-56 -66 H56 L44 -16 H-44z', steelColor, outlined);
  const lowerBody = path('M-50 -40 H50 L43.5 -18 H-43.500z', darker(steelColor, 0.2));
  const rim = box(-60, -72, 120, 13, 6, lighter(steelColor, 0.24), outlined);
  const rivets = times(3, (i) => disc(-30 + i * 30, -46, 3.5, lighter(steelColor, 0.5)));
  const wheels = drawWheel(-28) + drawWheel(28);
  const cart = body + lowerBody + rim + rivets + wheels;
  // The load is drawn before the cart, so that the body and the rim cover the lower parts of the
  // lumps. The highest lump reaches -76 - 18 = -94, which still fits below the top of the frame at
  // -100.
  return artAt(-66, -100, 132, 110, groundShadow(58, 9) + load + cart);
}

/** Draws round lumps whose lower half is hidden in the cart. */
function drawCartLoad(color: Color): string {
  const drawLump = (x: number, y: number, r: number) => {
    // The highlight scales with the lump. A radius of 15 at (-26, -68) gives a start at (-33.5,
    // -72.5) and an arc that is 9 px wide.
    const highlight = `M${x - r * 0.5} ${y - r * 0.3} q${r * 0.3} -${r * 0.4} ${r * 0.6} -${r * 0.3}`;
    return disc(x, y, r, color, outlined) + line(highlight, lighter(color, 0.6), 4);
  };
  const backLumps = drawLump(-26, -68, 15) + drawLump(24, -68, 15) + drawLump(0, -76, 18);
  const frontLumps = drawLump(-12, -64, 14) + drawLump(14, -64, 14);
  return backLumps + frontLumps;
}

/** A car from the side. */
export function car(color: Color = '#e8503f'): Art {
  const drawWheel = (x: number) =>
    disc(x, -16, 18, '#33363f', outlined) + disc(x, -16, 8, '#dfe6ee', fineline);
  const cabin = path('M-54 -50 Q-44 -86 -20 -86 H22 Q42 -86 58 -50z', lighter(color, 0.14), outlined);
  const windows = path(
    'M-42 -52 Q-34 -76 -18 -76 H-4 V-52z M6 -52 V-76 H20 Q34 -76 46 -52z',
    '#bfe8fa',
    fineline,
  );
  // The upper edge at -53 lies above the lower edges of the cabin at -50 and the windows at -52,
  // so the body has to be drawn after them to hide both.
  const body = path(
    'M-94 -18 V-36 Q-92 -52 -70 -53 H60 Q92 -50 94 -28 V-18 Q94 -14 88 -14 H-88 Q-94 -14 -94 -18z',
    color,
    outlined,
  );
  // This shape stays 2 px inside the body at the sides and the bottom, which leaves the outline
  // visible.
  const lowerBody = path('M-92 -28 H92 V-18 Q92 -16 88 -16 H-88 Q-92 -16 -92 -18z', darker(color, 0.2));
  const highlight = line('M-72 -45 H-20', lighter(color, 0.5), 5);
  // The headlight is on the right and the rear light on the left, so the car faces right.
  const headlight = box(80, -42, 13, 11, 4, '#ffe27a', fineline);
  const rearLight = box(-94, -42, 9, 11, 4, '#ff9d8a', fineline);
  const wheels = drawWheel(-52) + drawWheel(52);
  const vehicle = cabin + windows + body + lowerBody + highlight + headlight + rearLight + wheels;
  return artAt(-100, -92, 200, 104, groundShadow(94, 10) + vehicle);
}
