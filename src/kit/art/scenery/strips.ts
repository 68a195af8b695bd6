import type { Art } from '../Art.ts';
import { art, artAt } from '../Art.ts';
import { cloud } from '../backdrops/layers.ts';
import type { Circle } from '../billow.ts';
import { billow } from '../billow.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import { verticalGradientBetween } from '../paint.ts';
import { line, path } from '../shapes.ts';

// Layers that repeat seamlessly to both sides. As tiled pictures that move at different speeds, they create depth.

const STRIP_WIDTH_PX = 800;

export function waveStrip(color: Color = '#2fa3d6', height = 120): Art {
  const wavePath = (y: number) => `M-160 ${y} q40 -18 80 0${' t80 0'.repeat(13)}`;
  return art(
    STRIP_WIDTH_PX,
    height,
    path(
      `${wavePath(18)} V${height} H-160z`,
      verticalGradientBetween(10, height, lighter(color, 0.18), darker(color, 0.25)),
    ) +
      line(wavePath(18), '#ffffff', 6, 0.75) +
      line(wavePath(Math.round(height * 0.5)), '#ffffff', 4, 0.25),
  );
}

export function woodStrip(color: Color, height = 160, seed = 0): Art {
  const chance = new Chance(seed);
  const crownSize = height * 0.3;
  const count = Math.round(STRIP_WIDTH_PX / crownSize);
  const crowns = Array.from({ length: count }, (_, i): Circle => {
    const r = crownSize * chance.between(0.8, 1.05);
    return [
      (i * STRIP_WIDTH_PX) / count,
      crownSize * 1.1 + chance.between(0, 0.4) * crownSize,
      Math.round(r),
    ];
  });
  // Copies on both sides complete the treetops that are cut off at the edges of the tile.
  const crownsWithCopies = [-STRIP_WIDTH_PX, 0, STRIP_WIDTH_PX].flatMap((shift) =>
    crowns.map(([x, y, r]): Circle => [x + shift, y, r]),
  );
  const visibleCrowns = crownsWithCopies.filter(([x, , r]) => x > -r * 2 && x < STRIP_WIDTH_PX + r * 2);
  const shadeColor = darker(color, 0.14);
  return art(
    STRIP_WIDTH_PX,
    height,
    path(`M0 ${crownSize * 1.4} H${STRIP_WIDTH_PX} V${height} H0z`, shadeColor) +
      billow(visibleCrowns, color, {
        outlineWidth: 0,
        shadeColor,
        highlightColor: lighter(color, 0.14),
      }),
  );
}

export function firStrip(color: Color, height = 120, seed = 0): Art {
  const chance = new Chance(seed);
  const treeSpacing = STRIP_WIDTH_PX / Math.round(STRIP_WIDTH_PX / (height * 0.5));
  const trees = Array.from({ length: STRIP_WIDTH_PX / treeSpacing }, (_, i) => ({
    x: Math.round((i + chance.between(0.4, 0.6)) * treeSpacing),
    treeHeight: Math.round(height * chance.between(0.66, 0.98)),
    treeColor: mix(color, darker(color, 0.16), chance.next()),
  }));
  const drawFir = ({ x, treeHeight, treeColor }: (typeof trees)[number]) => {
    const tierPath = (bottomShare: number, halfWidthShare: number, topShare: number) =>
      `M${x - treeHeight * halfWidthShare} ${height - treeHeight * bottomShare} L${x} ${height - treeHeight * topShare} L${x + treeHeight * halfWidthShare} ${height - treeHeight * bottomShare}z`;
    return path(
      tierPath(-0.05, 0.36, 0.55) + tierPath(0.34, 0.28, 0.82) + tierPath(0.62, 0.19, 1),
      treeColor,
    );
  };
  // A tree that is cut off at one edge of the tile continues at the other one.
  const [first, last] = [trees[0]!, trees.at(-1)!];
  const treesWithCopies = [
    { ...last, x: last.x - STRIP_WIDTH_PX },
    ...trees,
    { ...first, x: first.x + STRIP_WIDTH_PX },
  ];
  return art(STRIP_WIDTH_PX, height, treesWithCopies.map(drawFir).join(''));
}

/** A single cloud that can drift across a scene. */
export function cloudPicture(size = 1, color: Color = '#ffffff'): Art {
  return artAt(-88 * size, -88 * size, 182 * size, 94 * size, cloud(0, 0, size, color));
}
