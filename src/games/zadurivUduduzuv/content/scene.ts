import type { Art } from '#kit';
import { at, component, picture, place, sceneIcon, shape } from '#kit';
import { enemyMark } from './mark.ts';
import { obstacleLooks } from './obstacleLooks.ts';

/**
 * Invisible markers at the corners of the area that collides, clockwise from the top left. `QuadCollision` adds the
 * position of the first marker to all corners, so the markers have only half of the inset.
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

/** The body is so tall that players who don't move are almost always hit. */
const [WIDTH, BODY_HEIGHT] = [140, 190];
/** Space above and below the body. It keeps the hero away from the edges of the scene, where obstacles are rare. */
const BODY_MARGIN = 60;
const HEIGHT = BODY_HEIGHT + BODY_MARGIN * 2;

/** Used for the hero and for the enemy. */
export const flyingCharacter = component('superhuman', WIDTH, HEIGHT, {
  id: 'sm5uoj',
  parts: [
    shape('none', { name: 'Templet', index: 0, x: 68, y: BODY_MARGIN + 196 }),
    ...cornerMarkers(WIDTH, HEIGHT, 1, 0, BODY_MARGIN),
  ],
});

const OBSTACLE_SIZE = 112;
/** Most obstacles are round, so the corners of their square don't collide. */
const CORNER_INSET = 10;
const obstaclePages = obstacleLooks.map((_, i) => `${i}`);
/** The dark outline is drawn inside the obstacle's square. */
const OUTLINE_WIDTH = 4;
const obstacleArt = (i: number): Art =>
  at(
    OUTLINE_WIDTH,
    OUTLINE_WIDTH,
    sceneIcon(obstacleLooks[i]!.icon, OBSTACLE_SIZE - 2 * OUTLINE_WIDTH, OUTLINE_WIDTH),
  );

/** An obstacle. Its picture is hidden when it explodes. */
export const obstacle = component('explosives', OBSTACLE_SIZE, OBSTACLE_SIZE, {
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

/** The parts are listed from back to front: the city, the obstacles, the hero and the enemy. */
export const scene = component('scene', 1280, 720, {
  parts: [
    emptyLayer('skyScene', 0),
    emptyLayer('phantomMap', 1),
    emptyLayer('buildingMap', 2),
    emptyLayer('mapScene', 3),
    emptyLayer('explosivesScene', 4),
    place(flyingCharacter, { name: 'superhuman1', index: 5, x: 128, y: 720 - HEIGHT }),
    place(flyingCharacter, { name: 'superhuman2', index: 6, x: 896, y: 360 - HEIGHT / 2 }),
    place(enemyMark, { name: 'mark' }),
  ],
});
