/*
 * Builds one background component per sea, layered from the sky through sun, clouds and coast to
 * the water and three rows of waves. The position of a sea in `seas` also selects its coast, so
 * both lists must keep the same order and length. The pictures of cloud, glow and sun are shared
 * by all seas and get their colours from tints. Clouds and waves are moved by transitions that
 * find them by part name.
 */
import type { Art, ComponentSource, PartSource } from '#kit';
import {
  art,
  artAt,
  box,
  cloudPicture,
  component,
  darker,
  disc,
  faded,
  glow,
  lighter,
  line,
  mix,
  moved,
  oval,
  palettes,
  path,
  picture,
  pinnedCenter,
  scaledAt,
  shape,
  templeGate,
  tree,
  verticalGradient,
} from '#kit';
import { HORIZON_Y, WATERLINE_Y } from './sceneLayout.ts';
import type { Sea } from './seas.ts';
import { seas } from './seas.ts';
import { waveMotion, waveRow } from './waves.ts';

const SKY_WIDTH = 1600;
/** Size of the pictures on the horizon, px. */
const [COAST_WIDTH, COAST_HEIGHT] = [900, 230];

/**
 * Every coast has the same size and stands on its bottom edge, so one y position suits them all.
 * It ends 4 px below the horizon, where the water, painted later, covers the seam.
 */
const coastArt = (svg: string): Art => art(COAST_WIDTH, COAST_HEIGHT, svg);
/** Y position of the horizon in these pictures. */
const BASE_Y = COAST_HEIGHT;

/**
 * The steps across add up to the full width and those up and down to zero, so the outline ends on
 * the base line. The second path shades the right side by repeating the last three steps from the
 * peak; change them in both. For `iceberg(20, 130, 260)` the peak is at x 118.8, y 100.
 */
const iceberg = (x: number, height: number, width: number) =>
  path(
    `M${x} ${BASE_Y} l${width * 0.18} ${-height * 0.6} l${width * 0.2} ${-height * 0.4} l${width * 0.24} ${height * 0.3} l${width * 0.2} ${height * 0.1} l${width * 0.18} ${height * 0.6}z`,
    verticalGradient('#ffffff', '#a9d8f0'),
  ) +
  path(
    `M${x + width * 0.38} ${BASE_Y - height} l${width * 0.24} ${height * 0.3} l${width * 0.2} ${height * 0.1} l${width * 0.18} ${height * 0.6} h${-width * 0.5}z`,
    faded('#6fb4dc', 0.55),
  );

/**
 * `T` mirrors the first control point, so the hill passes its top smoothly: `island(40, 90, 420)`
 * goes through x 229, y 140 and is back on the base line at x 460.
 */
const island = (x: number, height: number, width: number, color: `#${string}`) =>
  path(
    `M${x} ${BASE_Y} Q${x + width * 0.2} ${BASE_Y - height * 1.05} ${x + width * 0.45} ${BASE_Y - height} T${x + width} ${BASE_Y}z`,
    verticalGradient(lighter(color, 0.2), color),
  );

/** Draws an island with a tree that floats in the sky. */
const floatingIsland = (x: number, y: number, islandScale: number) =>
  scaledAt(
    x,
    y,
    islandScale,
    path('M-80 0 Q-50 44 -22 60 L0 92 L20 62 Q56 40 82 0z', verticalGradient('#8d7ac4', '#c8a0dc')) +
      oval(0, 0, 82, 15, '#8fd0b0') +
      scaledAt(-26, 2, 0.5, tree(palettes.ink, 'blossom', 2).svg),
  );

/** A pagoda with three roofs, for the river mouth. */
function pagoda(): string {
  const storey = (y: number, halfWidth: number) =>
    box(-halfWidth * 0.6, y - 26, halfWidth * 1.2, 28, 2, '#e8b088') +
    path(
      `M${-halfWidth - 8} ${y - 22} Q${-halfWidth * 0.6} ${y - 30} ${-halfWidth * 0.4} ${y - 46} H${halfWidth * 0.4} Q${halfWidth * 0.6} ${y - 30} ${halfWidth + 8} ${y - 22}z`,
      '#8a4a3c',
    );
  // Built from the bottom up, so that each storey overlaps the roof below: the first roof ends at
  // y -42 and the next wall reaches down to -36. The spire starts inside the top roof, which ends
  // at -122.
  return storey(4, 44) + storey(-38, 34) + storey(-76, 24) + line('M0 -120 V-146', '#8a4a3c', 5);
}

/** The coast on the horizon, by map id. */
const coastArts: readonly Art[] = [
  coastArt(iceberg(20, 130, 260) + iceberg(330, 70, 150) + iceberg(560, 175, 310)),
  coastArt(
    island(40, 90, 420, '#5fb98a') +
      island(470, 54, 330, '#7cc8a0') +
      moved(190, BASE_Y - 78, tree(palettes.sea, 'palm', 1).svg, -6, 0.8) +
      moved(270, BASE_Y - 80, tree(palettes.sea, 'palm', 3).svg, 8, 0.62),
  ),
  coastArt(
    island(0, 150, 380, '#b0805e') +
      island(250, 110, 420, '#94705a') +
      island(590, 70, 300, '#a98468') +
      moved(600, BASE_Y - 72, pagoda()),
  ),
  coastArt(
    floatingIsland(130, 90, 1) +
      floatingIsland(700, 60, 0.8) +
      island(260, 60, 380, '#9a7fcc') +
      scaledAt(450, BASE_Y - 48, 0.55, templeGate(palettes.dojo).svg),
  ),
  coastArt(
    path(
      `M180 ${BASE_Y} Q330 ${BASE_Y - 40} 400 30 H480 Q560 ${BASE_Y - 40} 720 ${BASE_Y}z`,
      verticalGradient('#4a3c50', '#2a2840'),
    ) +
      path('M398 34 Q440 52 484 32 L476 64 L462 46 L452 110 L436 52 L418 82z', '#ff7a3c') +
      path('M404 34 Q440 48 478 32 Q470 22 440 26 Q410 22 404 34z', '#ffd26a') +
      island(0, 44, 240, '#383650') +
      line(`M700 20 l-18 46 l22 -4 l-20 52`, '#fff0b0', 5, 0.9),
  ),
];

const cloud = cloudPicture();
/**
 * Glow and disc are white so that the tint alone decides the sun's colour.
 */
const sunGlow = glow(80, '#ffffff');
const sunDisc = artAt(-48, -48, 96, 96, disc(0, 0, 46, '#ffffff'));
const sunPosition = { x: 1130, y: 130, ...pinnedCenter } as const;

function createSky(sea: Sea, map: number): ComponentSource {
  const { sky, sun, clouds, surface } = sea;
  const fullWidth = { x: 0, width: SKY_WIDTH, pin: ['stretch', 'start'] } as const;
  // Each row is x, y and scale. In `t0` a cloud drifts 60 px to the right and back to where it
  // began, so the loop doesn't jump. The way out takes 10 ms longer per cloud, at most 16 030 ms
  // with four clouds, and so ends before the way back starts at 16 040 ms.
  const driftingClouds: PartSource[] = [
    [120, 130, 1],
    [560, 84, 0.7],
    [930, 170, 0.85],
    [1350, 110, 1.15],
  ].map(([x = 0, y = 0, scale = 1], i) =>
    picture(cloud, { name: `cloud${i}`, x, y, scaleX: scale, scaleY: scale, tint: clouds }),
  );
  const waveColor = mix(surface[0], surface[1], 0.5);
  // Wave rows are 2240 px wide, 640 more than the sky, which leaves spare width while they shift
  // sideways. Nearer rows are lower, more opaque and quicker. The scale of a row is repeated in
  // its `waveMotion` call, so change both together.
  return component(`bg${map}`, SKY_WIDTH, 720, {
    clickThrough: true,
    parts: [
      shape('rect', { ...fullWidth, height: HORIZON_Y + 2, colors: sky }),
      picture(sunGlow, { ...sunPosition, scaleX: 4, scaleY: 4, tint: sun }),
      picture(sunDisc, { ...sunPosition, tint: sun }),
      ...driftingClouds,
      picture(coastArts[map]!, { x: 240, y: HORIZON_Y - COAST_HEIGHT + 4, ...pinnedCenter }),
      shape('rect', {
        ...fullWidth,
        y: HORIZON_Y,
        height: WATERLINE_Y + 30 - HORIZON_Y,
        colors: [...surface, darker(surface[1], 0.14)],
      }),
      waveRow(waveColor, SKY_WIDTH * 1.4, {
        name: 'far',
        y: HORIZON_Y + 20,
        height: 60,
        alpha: 0.1,
        foam: 0.4,
        scale: 0.5,
      }),
      waveRow(waveColor, SKY_WIDTH * 1.4, {
        name: 'middle',
        y: HORIZON_Y + 66,
        height: 70,
        alpha: 0.16,
        foam: 0.4,
        scale: 0.75,
      }),
      waveRow(surface[1], SKY_WIDTH * 1.4, {
        name: 'near',
        y: HORIZON_Y + 128,
        height: 90,
        alpha: 0.3,
        foam: 0.45,
      }),
    ],
    transitions: {
      t0: {
        autoplay: -1,
        steps: driftingClouds.flatMap(({ name, x = 0 }, i) => [
          { part: name!, from: { x }, to: { x: x + 60 }, ms: 16_000 + i * 10, ease: 'sineInOut' as const },
          { part: name!, at: 16_040, to: { x }, ms: 16_000, ease: 'sineInOut' as const },
        ]),
      },
      flowFar: waveMotion('far', 9000, 'left', 0.5),
      flowMiddle: waveMotion('middle', 7600, 'right', 0.75),
      flowNear: waveMotion('near', 6000, 'left'),
    },
  });
}

/** The sky, the coast and the open water behind the boat, for each sea. */
export const skies: readonly ComponentSource[] = seas.map(createSky);
