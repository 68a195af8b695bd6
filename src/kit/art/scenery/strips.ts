import type { Art } from '../Art.ts';
import { art, artAt } from '../Art.ts';
import { cloud } from '../backdrops/layers.ts';
import type { Round } from '../billow.ts';
import { billow } from '../billow.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { verticalGradientBetween } from '../paint.ts';
import { line, path } from '../shapes.ts';

// Layers that go on seamlessly to both sides: as tiled pictures that move at different speeds they give depth.

const WIDTH = 800;

export function waveStrip(color: Color = '#2fa3d6', height = 120): Art {
  const surface = (y: number) => `M-160 ${y} q40 -18 80 0${' t80 0'.repeat(13)}`;
  return art(
    WIDTH,
    height,
    path(
      `${surface(18)} V${height} H-160z`,
      verticalGradientBetween(10, height, lighter(color, 0.18), darker(color, 0.25)),
    ) +
      line(surface(18), '#ffffff', 6, 0.75) +
      line(surface(Math.round(height * 0.5)), '#ffffff', 4, 0.25),
  );
}

export function woodStrip(color: Color, height = 160, seed = 0): Art {
  const chance = new Chance(seed);
  const size = height * 0.3;
  const count = Math.round(WIDTH / size);
  const crowns = Array.from({ length: count }, (_, i): Round => {
    const r = size * chance.between(0.8, 1.05);
    return [(i * WIDTH) / count, size * 1.1 + chance.between(0, 0.4) * size, Math.round(r)];
  });
  // Once more on either side, so that a crown goes on in the next tile.
  const all = [-WIDTH, 0, WIDTH].flatMap((shift) => crowns.map(([x, y, r]): Round => [x + shift, y, r]));
  const near = all.filter(([x, , r]) => x > -r * 2 && x < WIDTH + r * 2);
  const shade = darker(color, 0.14);
  return art(
    WIDTH,
    height,
    path(`M0 ${size * 1.4} H${WIDTH} V${height} H0z`, shade) +
      billow(near, color, { line: 0, shade, light: lighter(color, 0.14) }),
  );
}

export function firStrip(color: Color, height = 120, seed = 0): Art {
  const chance = new Chance(seed);
  const step = WIDTH / Math.round(WIDTH / (height * 0.5));
  const trees = Array.from({ length: WIDTH / step }, (_, i) => ({
    x: Math.round((i + chance.between(0.4, 0.6)) * step),
    tall: Math.round(height * chance.between(0.66, 0.98)),
    own: mix(color, darker(color, 0.16), chance.next()),
  }));
  const fir = ({ x, tall, own }: (typeof trees)[number]) => {
    const tier = (foot: number, half: number, top: number) =>
      `M${x - tall * half} ${height - tall * foot} L${x} ${height - tall * top} L${x + tall * half} ${height - tall * foot}z`;
    return path(tier(-0.05, 0.36, 0.55) + tier(0.34, 0.28, 0.82) + tier(0.62, 0.19, 1), own);
  };
  // The first one goes on in the next tile, and the last one in the one before.
  const [first, last] = [trees[0]!, trees.at(-1)!];
  const all = [{ ...last, x: last.x - WIDTH }, ...trees, { ...first, x: first.x + WIDTH }];
  return art(WIDTH, height, all.map(fir).join(''));
}

/** A cloud of its own, to drift over a scene. */
export function cloudPicture(size = 1, color: Color = '#ffffff'): Art {
  return artAt(-88 * size, -88 * size, 182 * size, 94 * size, cloud(0, 0, size, color));
}
