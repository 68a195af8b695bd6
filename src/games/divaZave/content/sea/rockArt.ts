/*
 * Turns the corner lists and detail strings of the rock forms into one finished picture per rock,
 * and draws one mountain that all rocks share. The corners become a rounded outline, which serves
 * as fill, clip and final stroke, while the corners along the top also shape the turf. All of it
 * is computed once, when the module loads.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  clipped,
  coral,
  darker,
  faded,
  lighter,
  line,
  moved,
  outlined,
  path,
  scaledAt,
  seaweed,
  silhouette,
  smoothPath,
  verticalGradient,
} from '#kit';

import type { Corner, RockForm, RockFormName } from './rockForms.ts';
import { rockForms } from './rockForms.ts';

export const STONE_COLOR: Color = '#a9b4c6';
const TURF_COLOR: Color = '#56c2a6';
/** Space above a rock for the plants on it, px. */
const PLANT_HEIGHT = 66;

/** Radius of the rounded corners, px. */
const CORNER_RADIUS = 9;

/**
 * Cuts 9 px off both ends of each side and bridges the gap with a curve through the corner. Sides
 * must therefore be longer than 18 px, and two equal neighbouring corners would divide by zero.
 */
function roundedPath(corners: readonly Corner[]): string {
  const bends = corners.map((corner, i) => {
    const [before, after] = [corners.at(i - 1), corners[(i + 1) % corners.length]].map((other = corner) => {
      const [dx, dy] = [other[0] - corner[0], other[1] - corner[1]];
      // From [28, 28] towards [96, 18] the distance is about 68.7, so the share is 0.131 and the
      // bend ends near [36.9, 26.7].
      const share = CORNER_RADIUS / Math.hypot(dx, dy);
      return `${corner[0] + dx * share} ${corner[1] + dy * share}`;
    });
    return `${before} Q${corner.join(' ')} ${after}`;
  });
  return `M${bends.join('L')}z`;
}

/** Returns the path of the plants that cover the top of a rock, with tongues up to `depth` px long. */
function turfPath(topCorners: readonly Corner[], depth: number): string {
  const lowerEdge = topCorners.slice(1).flatMap(([x, y], i) => {
    const [fromX, fromY] = topCorners[i]!;
    // About one tongue per 17 px, and at least one on a short section: 68.7 px gives 4.
    const count = Math.max(1, Math.round(Math.hypot(x - fromX, y - fromY) / 17));
    return Array.from({ length: count }, (_, step): Corner => {
      const share = (step + 0.5) / count;
      // Adding `i` shifts the long and short pattern by one tongue per section.
      const lengthFactor = (i + step) % 2 ? 0.62 : 1;
      return [fromX + (x - fromX) * share, fromY + (y - fromY) * share + depth * lengthFactor];
    });
  });
  const [first, last] = [topCorners[0]!, topCorners.at(-1)!];
  // The copy matters: `reverse` works in place, and `drawRock` passes the same array three times.
  return `${smoothPath([first, ...lowerEdge, last])}${[...topCorners]
    .reverse()
    .map((corner) => `L${corner.join(' ')}`)
    .join('')}z`;
}

/**
 * Plants are painted first so that the stone hides their feet, and animals last so that they sit
 * on top of the outline. Shade, layer lines and turf are clipped to the stone.
 */
function drawRock(
  name: string,
  { width, height, corners, topCornerCount, shadedSides, layerLines, plants, animals }: RockForm,
): Art {
  const outline = roundedPath(corners);
  const topCorners = corners.slice(0, topCornerCount);
  return artAt(
    0,
    -PLANT_HEIGHT,
    width,
    height + PLANT_HEIGHT,
    plants +
      path(outline, verticalGradient(lighter(STONE_COLOR, 0.12), STONE_COLOR)) +
      clipped(
        `rock-${name}`,
        path(outline, 'none'),
        shadedSides
          .map((shadedSide) => path(shadedSide, darker(STONE_COLOR, 0.2), ' opacity=".72"'))
          .join('') +
          line(layerLines, darker(STONE_COLOR, 0.36), 4) +
          path(turfPath(topCorners, 33), darker(TURF_COLOR, 0.42)) +
          path(turfPath(topCorners, 27), TURF_COLOR) +
          path(turfPath(topCorners, 13), lighter(TURF_COLOR, 0.36)),
      ) +
      path(outline, 'none', outlined) +
      animals,
  );
}

export const rockArt: Readonly<Record<RockFormName, Art>> = {
  ledge: drawRock('ledge', rockForms.ledge),
  pillar: drawRock('pillar', rockForms.pillar),
  boulder: drawRock('boulder', rockForms.boulder),
};

const fadingDown = (color: Color) => verticalGradient(color, color, color, faded(color, 0));
/**
 * The mountain behind a rock: a pale silhouette that fades out at the bottom. It is drawn
 * small, to be enlarged later.
 */
export const mountainArt = artAt(
  -104,
  -46,
  208,
  306,
  moved(-58, 62, silhouette('#f2f7fa', coral()).svg, -8, 0.5) +
    scaledAt(70, 98, 0.42, silhouette('#dfe8ef', seaweed('#ffffff', 3)).svg) +
    path(
      'M-42 12 L-30 2 L-8 5 L12 -2 L32 3 L44 14 L48 36 L64 46 L60 76 L78 98 L76 136 L96 170 L104 260 H-104 L-92 186 L-74 160 L-78 112 L-54 92 L-70 62 L-48 54 L-50 30z',
      fadingDown('#ffffff'),
    ) +
    path(
      'M12 -2 L32 3 L44 14 L48 36 L64 46 L60 76 L78 98 L76 136 L96 170 L104 260 H30 L44 190 L20 140 L34 84 L10 40z',
      fadingDown('#cddae6'),
    ) +
    path(
      'M-70 62 L-48 54 L-14 60 L-30 74 L-54 92z M-78 112 L-54 92 L-16 104 L-34 122z M-92 186 L-74 160 L-30 168 L-46 188z',
      fadingDown('#e4edf4'),
    ) +
    line('M-26 20 h14 M-34 40 h10 M2 66 h12 M-6 128 h16 M54 118 h9 M24 24 h9', '#bccbd9', 2.5),
);
