/*
 * Paints the scenery in layers from back to front: sky, sun or moon, mountains, water, lake bed,
 * trees and banks. The controller "level" picks the look of a lake, either by tinting a shared
 * part or by showing a part on some pages only. Three transitions start by themselves and move the
 * far mountains, the ripples and the cranes, which they find by part name. The moving rows are
 * wider than the scene and start left of it, so their ends stay out of sight.
 */
import type { Art, Color, PartSource } from '#kit';
import { art, artAt, component, line, picture, pingPongSteps, shape, sun, times, tree } from '#kit';
import { crane } from './crane.ts';
import { farLandmarks, nearLandmarks, nightSky } from './landmarks.ts';
import { MOUNTAIN_PICTURE_WIDTH, mountainRange, snowCaps } from './mountains.ts';
import { ink } from './palette.ts';
import { SCENE_HEIGHT, SCENE_WIDTH, WATERLINE } from './sceneLayout.ts';
import { lakeBed, leftBank, reeds, waterPlants } from './shore.ts';
import { tiled } from './tiled.ts';

const WATER_COLORS = ['#c4d6cb', '#9dbcb1', '#76a097', '#55857f', '#3f6c6a'] as const;

/**
 * The width is divided by the scale because the part is enlarged afterwards; otherwise the row
 * would be longer than needed. One extra picture makes up for the start a quarter of a picture
 * left of the scene.
 */
const tiledRow = (art: Art, name: string, y: number, scale = 1): PartSource => ({
  ...tiled(art, SCENE_WIDTH / scale + MOUNTAIN_PICTURE_WIDTH),
  name,
  x: -MOUNTAIN_PICTURE_WIDTH * 0.25,
  y,
  scaleX: scale,
  scaleY: scale,
});

const ripples: Art = art(
  600,
  260,
  times(11, (i) => {
    // The remainder scatters the ripples but keeps them inside the tile, so none is cut at a seam.
    // Ripple 3 starts at x = 10 + 519 % 490 = 39 and y = 83.
    const [x, y] = [10 + ((i * 173) % 490), 20 + i * 21];
    // Lower ripples are longer and fainter: from 44 wide at an opacity of 0.26 to 84 wide at 0.1.
    return line(`M${x} ${y} q${20 + i * 2} -9 ${44 + i * 4} 0`, '#ffffff', 3.5, 0.26 - i * 0.016);
  }),
);

/**
 * The order matters: tints and trees are matched to these pages by position.
 */
const levelPages = ['1', '2', '3', '4', '5'] as const;
/**
 * Tints a part on each level: level 1 has the original colours, the others show morning, evening, snow and moonlight.
 */
const tintByLevel = (...tints: readonly [morning: Color, evening: Color, snow: Color, moonlight: Color]) => ({
  pages: { level: Object.fromEntries(tints.map((tint, i) => [levelPages[i + 1]!, { tint }])) },
});

/**
 * Shared by banks and reeds, so that they change colour together.
 */
const BANK_TINTS = tintByLevel('#eef8e4', '#f6d8c0', '#c8dcf0', '#7484c4');

/**
 * The mountains and their snow caps are made from the same values, so that the snow lies on the
 * right peaks. Both rows also need the same y and scale.
 */
const nearMountains = { seed: 9, height: 150, count: 4 } as const;
/**
 * One kind for each level, in the order of levelPages: the snowy tree belongs to level 4.
 */
const treeKinds = ['round', 'bamboo', 'autumn', 'snowy', 'bamboo'] as const;
/**
 * Levels 1 to 4 show it in red as the sun, level 5 in pale yellow as the moon.
 */
const sunOrMoon = (color: Color): Art => artAt(-80, -80, 160, 160, sun(0, 0, 30, color));
/**
 * Puts five trees on the same spot, of which each level shows one.
 */
const treesByLevel = (x: number, seed: number): PartSource[] =>
  treeKinds.map((kind, i) =>
    picture(tree(ink, kind, seed), { x, y: 190, visibleOn: { level: [levelPages[i]!] } }),
  );

/** The scenery of the lake: sky, mountains, water and banks. */
export const lakeView = component('LakeView', SCENE_WIDTH, SCENE_HEIGHT, {
  clickThrough: true,
  controllers: { level: levelPages },
  parts: [
    shape('rect', {
      width: SCENE_WIDTH,
      height: WATERLINE + 2,
      colors: [ink.sky, ink.haze],
      ...tintByLevel('#e8f4e4', '#ffdcb8', '#cfe2f2', '#5a6cb0'),
    }),
    nightSky,
    picture(sunOrMoon('#d9583f'), { x: 1310, y: 84, visibleOn: { level: levelPages.slice(0, -1) } }),
    picture(sunOrMoon('#fff6d0'), { x: 1310, y: 84, visibleOn: { level: levelPages.slice(-1) } }),
    {
      ...tiledRow(mountainRange({ seed: 4, height: 170, count: 5 }, '#b9b6a6'), 'far', 26),
      ...tintByLevel('#d4ecd4', '#f4cdb0', '#c4dcf8', '#7888c8'),
    },
    picture(crane, { name: 'crane1', x: 620, y: 96, scaleX: 0.68, scaleY: 0.68 }),
    picture(crane, { name: 'crane2', x: 690, y: 120, scaleX: 0.48, scaleY: 0.48 }),
    {
      ...tiledRow(mountainRange(nearMountains, '#7d8478'), 'near', 74, 1.15),
      ...tintByLevel('#bfe6c4', '#ecbf9c', '#b4d0fa', '#6878b8'),
    },
    { ...tiledRow(snowCaps(nearMountains), 'snow', 74, 1.15), visibleOn: { level: ['4'] } },
    ...farLandmarks,
    shape('rect', {
      y: WATERLINE,
      width: SCENE_WIDTH,
      height: SCENE_HEIGHT - WATERLINE,
      colors: WATER_COLORS,
      ...tintByLevel('#dcf4cc', '#dcdce8', '#a9cdf0', '#7c92d8'),
    }),
    { ...tiled(ripples, SCENE_WIDTH + 600), name: 'ripples', x: -300, y: WATERLINE + 8 },
    { ...tiled(lakeBed, SCENE_WIDTH), y: SCENE_HEIGHT - 78 },
    ...[520, 760, 1090, 1380, 1690, 1960, 2290, 2560, 2860].map((x, i) =>
      picture(waterPlants, { x, y: SCENE_HEIGHT - 34 - (i % 2) * 12, scaleX: i % 2 ? -1 : 1 }),
    ),
    ...nearLandmarks,
    ...treesByLevel(36, 2),
    ...treesByLevel(SCENE_WIDTH - 40, 5),
    picture(leftBank, { y: 130, ...BANK_TINTS }),
    picture(leftBank, { x: SCENE_WIDTH, y: 130, scaleX: -1, ...BANK_TINTS }),
    picture(reeds(3), { x: 130, y: 232, ...BANK_TINTS }),
    picture(reeds(7), { x: SCENE_WIDTH - 138, y: 232, scaleX: -1, ...BANK_TINTS }),
  ],
  transitions: {
    mist: {
      autoplay: -1,
      steps: pingPongSteps(
        'far',
        { x: -MOUNTAIN_PICTURE_WIDTH * 0.25 },
        { x: -MOUNTAIN_PICTURE_WIDTH * 0.25 + 26 },
        15_000,
      ),
    },
    light: { autoplay: -1, steps: pingPongSteps('ripples', { x: -300 }, { x: -240 }, 5200) },
    flight: {
      autoplay: -1,
      steps: [
        {
          part: 'crane1',
          from: { x: -60, y: 110 },
          to: { x: SCENE_WIDTH + 80, y: 60 },
          ms: 46_000,
          ease: 'linear',
        },
        {
          part: 'crane2',
          from: { x: -150, y: 130 },
          to: { x: SCENE_WIDTH - 10, y: 84 },
          ms: 46_000,
          ease: 'linear',
        },
      ],
    },
  },
});
