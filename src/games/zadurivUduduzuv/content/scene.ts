import type { Art } from '#kit';
import { at, component, picture, place, sceneIcon, shape } from '#kit';
import { mark } from './mark.ts';
import { obstacleLooks } from './obstacleLooks.ts';

/**
 * Four points of an outline, clockwise from the top left: what collides is what lies between them. The game counts them
 * from the first one, so they stand half of `inset` nearer to it.
 */
const cornerMarkers = (width: number, height: number, firstIndex: number, insetX = 0, insetY = insetX) =>
  (
    [
      [insetX, insetY],
      [width - insetX, insetY],
      [width - insetX, height - insetY],
      [insetX, height - insetY],
    ] as const
  ).map(([x, y], i) =>
    shape('none', { name: `${i}`, index: firstIndex + i, x: x - insetX / 2, y: y - insetY / 2 }),
  );

/** So tall that hardly anybody who only waits gets through what comes. */
const [WIDTH, BODY_HEIGHT] = [140, 190];
/** Above and below the body, so that no edge of the scene is a place where hardly anything comes. */
const BODY_MARGIN = 60;
const HEIGHT = BODY_HEIGHT + BODY_MARGIN * 2;

/** Whoever flies: the hero and the one he chases. */
export const superhuman = component('superhuman', WIDTH, HEIGHT, {
  id: 'sm5uoj',
  parts: [
    shape('none', { name: 'Templet', index: 0, x: 68, y: BODY_MARGIN + 196 }),
    ...cornerMarkers(WIDTH, HEIGHT, 1, 0, BODY_MARGIN),
  ],
});

const OBSTACLE_SIZE = 112;
/** Most are round: their outline has no corners that nobody sees. */
const CORNER_INSET = 10;
const obstaclePages = obstacleLooks.map((_, i) => `${i}`);
/** So wide is the dark line around them, inside their box. */
const OUTLINE_WIDTH = 4;
const obstacleArt = (i: number): Art =>
  at(
    OUTLINE_WIDTH,
    OUTLINE_WIDTH,
    sceneIcon(obstacleLooks[i]!.icon, OBSTACLE_SIZE - 2 * OUTLINE_WIDTH, OUTLINE_WIDTH),
  );

/** What comes flying. The picture gives way to the explosion. */
export const explosives = component('explosives', OBSTACLE_SIZE, OBSTACLE_SIZE, {
  controllers: { prop: obstaclePages, state: ['flying', 'exploding'] },
  parts: [
    picture(obstacleArt(0), {
      name: 'icon',
      index: 0,
      pages: { prop: Object.fromEntries(obstaclePages.map((page, i) => [page, { art: obstacleArt(i) }])) },
      visibleOn: { state: ['flying'] },
    }),
    shape('none', { name: 'Templet', index: 1, x: OBSTACLE_SIZE / 2, y: OBSTACLE_SIZE / 2 }),
    ...cornerMarkers(OBSTACLE_SIZE, OBSTACLE_SIZE, 2, CORNER_INSET),
  ],
});

const emptyLayer = (name: string, index: number) =>
  place(component(`${name}Layer`, 1280, 720, { clickThrough: true, parts: [] }), { name, index });

/** From back to front: the city, what comes flying, the hero and the enemy. */
export const scene = component('scene', 1280, 720, {
  parts: [
    emptyLayer('skyScene', 0),
    emptyLayer('phantomMap', 1),
    emptyLayer('buildingMap', 2),
    emptyLayer('mapScene', 3),
    emptyLayer('explosivesScene', 4),
    place(superhuman, { name: 'superhuman1', index: 5, x: 128, y: 720 - HEIGHT }),
    place(superhuman, { name: 'superhuman2', index: 6, x: 896, y: 360 - HEIGHT / 2 }),
    place(mark, { name: 'mark' }),
  ],
});
