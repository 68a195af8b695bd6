/*
 * Draws the rocks as vector art. `draw` turns a form from the table into a picture: it rounds the
 * outline, shades the stone, hangs turf over the top corners and adds plants and guests. The
 * mountain is drawn by hand instead, in pale colours that fade out towards its foot.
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
  seaweed,
  silhouette,
  smooth,
  verticalGradient,
} from '#kit';

import type { Corner, Form, FormName } from './rockForms.ts';
import { forms } from './rockForms.ts';

export const STONE: Color = '#a9b4c6';
const TURF: Color = '#56c2a6';
/** So high above a rock reaches what grows on it. */
const GROWTH = 66;

/** Water has worn the corners: so far from each the outline begins to bend. */
const WORN_PX = 9;

/**
 * Each corner becomes the control point of a curve that starts and ends 9 px along its two sides.
 * On a side of 90 px that is a tenth of the way. Sides should be longer than 18 px, or
 * neighbouring bends overlap, and two equal corners in a row would divide by zero.
 */
function wayAround(corners: readonly Corner[]): string {
  const bends = corners.map((corner, i) => {
    const [before, after] = [corners.at(i - 1), corners[(i + 1) % corners.length]].map((other = corner) => {
      const [dx, dy] = [other[0] - corner[0], other[1] - corner[1]];
      const part = WORN_PX / Math.hypot(dx, dy);
      return `${corner[0] + dx * part} ${corner[1] + dy * part}`;
    });
    return `${before} Q${corner.join(' ')} ${after}`;
  });
  return `M${bends.join('L')}z`;
}

/** What covers the top of a rock, with tongues that hang down: `deep` px. */
function turf(top: readonly Corner[], deep: number): string {
  const hem = top.slice(1).flatMap(([x, y], i) => {
    const [fromX, fromY] = top[i]!;
    // About one tongue per 17 px: a side of 68 px gets 4, and a very short one still gets 1.
    const count = Math.max(1, Math.round(Math.hypot(x - fromX, y - fromY) / 17));
    return Array.from({ length: count }, (_, step): Corner => {
      const part = (step + 0.5) / count;
      const hang = (i + step) % 2 ? 0.62 : 1;
      return [fromX + (x - fromX) * part, fromY + (y - fromY) * part + deep * hang];
    });
  });
  const [first, last] = [top[0]!, top.at(-1)!];
  // The hem runs from the first corner to the last, and the top corners in reverse order close the
  // shape along the rock's edge.
  return `${smooth([first, ...hem, last])}${[...top]
    .reverse()
    .map((corner) => `L${corner.join(' ')}`)
    .join('')}z`;
}

/**
 * Plants come first, so the stone hides their feet, and guests come last, in front. The turf goes
 * from deepest to shallowest, so each layer leaves a rim of the one before. The outline is stroked
 * after the clipped part, so the clip doesn't cut its outer half.
 */
function draw(name: string, { width, height, corners, top, dark, layers, plants, guests }: Form): Art {
  const way = wayAround(corners);
  const covered = corners.slice(0, top);
  return artAt(
    0,
    -GROWTH,
    width,
    height + GROWTH,
    plants +
      path(way, verticalGradient(lighter(STONE, 0.12), STONE)) +
      clipped(
        `rock-${name}`,
        path(way, 'none'),
        dark.map((side) => path(side, darker(STONE, 0.2), ' opacity=".72"')).join('') +
          line(layers, darker(STONE, 0.36), 4) +
          path(turf(covered, 33), darker(TURF, 0.42)) +
          path(turf(covered, 27), TURF) +
          path(turf(covered, 13), lighter(TURF, 0.36)),
      ) +
      path(way, 'none', outlined) +
      guests,
  );
}

export const outcrops: Readonly<Record<FormName, Art>> = {
  ledge: draw('ledge', forms.ledge),
  pillar: draw('pillar', forms.pillar),
  boulder: draw('boulder', forms.boulder),
};

/**
 * Repeating the colour delays the fade until the third stop, so the upper part stays solid.
 */
const sinking = (color: Color) => verticalGradient(color, color, color, faded(color, 0));
/** What a rock is the peak of: as light as the water lets it be, and lost in the depth. Small, to be stretched. */
export const mountain = artAt(
  -104,
  -46,
  208,
  306,
  moved(-58, 62, silhouette('#f2f7fa', coral()).svg, -8, 0.5) +
    moved(70, 98, silhouette('#dfe8ef', seaweed('#ffffff', 3)).svg, 0, 0.42) +
    path(
      'M-42 12 L-30 2 L-8 5 L12 -2 L32 3 L44 14 L48 36 L64 46 L60 76 L78 98 L76 136 L96 170 L104 260 H-104 L-92 186 L-74 160 L-78 112 L-54 92 L-70 62 L-48 54 L-50 30z',
      sinking('#ffffff'),
    ) +
    path(
      'M12 -2 L32 3 L44 14 L48 36 L64 46 L60 76 L78 98 L76 136 L96 170 L104 260 H30 L44 190 L20 140 L34 84 L10 40z',
      sinking('#cddae6'),
    ) +
    path(
      'M-70 62 L-48 54 L-14 60 L-30 74 L-54 92z M-78 112 L-54 92 L-16 104 L-34 122z M-92 186 L-74 160 L-30 168 L-46 188z',
      sinking('#e4edf4'),
    ) +
    line('M-26 20 h14 M-34 40 h10 M2 66 h12 M-6 128 h16 M54 118 h9 M24 24 h9', '#bccbd9', 2.5),
);
