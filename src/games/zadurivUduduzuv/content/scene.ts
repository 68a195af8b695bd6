import type { Art } from '#kit';
import { at, component, picture, place, sceneIcon, shape } from '#kit';
import { mark } from './mark.ts';
import { props } from './props.ts';

/**
 * Four points of an outline, clockwise from the top left: what collides is what lies between them. The game counts them
 * from the first one, so they stand half of `inset` nearer to it.
 */
const corners = (width: number, height: number, first: number, insetX = 0, insetY = insetX) =>
  (
    [
      [insetX, insetY],
      [width - insetX, insetY],
      [width - insetX, height - insetY],
      [insetX, height - insetY],
    ] as const
  ).map(([x, y], i) =>
    shape('none', { name: `${i}`, index: first + i, x: x - insetX / 2, y: y - insetY / 2 }),
  );

/** So tall that hardly anybody who only waits gets through what comes. */
const [WIDTH, BODY_HEIGHT] = [140, 190];
/** Above and below the body, so that no edge of the scene is a place where hardly anything comes. */
const ROOM = 60;
const HEIGHT = BODY_HEIGHT + ROOM * 2;

/** Whoever flies: the hero and the one he chases. */
export const superhuman = component('superhuman', WIDTH, HEIGHT, {
  id: 'sm5uoj',
  parts: [
    shape('none', { name: 'Templet', index: 0, x: 68, y: ROOM + 196 }),
    ...corners(WIDTH, HEIGHT, 1, 0, ROOM),
  ],
});

const PROP = 112;
/** Most are round: their outline has no corners that nobody sees. */
const ROUNDNESS = 10;
const pages = props.map((_, i) => `${i}`);
/** So wide is the dark line around them, inside their box. */
const RIM = 4;
const artOf = (i: number): Art => at(RIM, RIM, sceneIcon(props[i]!.icon, PROP - 2 * RIM, RIM));

/** What comes flying. The picture gives way to the explosion. */
export const explosives = component('explosives', PROP, PROP, {
  controllers: { prop: pages, state: ['flying', 'exploding'] },
  parts: [
    picture(artOf(0), {
      name: 'icon',
      index: 0,
      pages: { prop: Object.fromEntries(pages.map((page, i) => [page, { art: artOf(i) }])) },
      visibleOn: { state: ['flying'] },
    }),
    shape('none', { name: 'Templet', index: 1, x: PROP / 2, y: PROP / 2 }),
    ...corners(PROP, PROP, 2, ROUNDNESS),
  ],
});

const layer = (name: string, index: number) =>
  place(component(`${name}Layer`, 1280, 720, { clickThrough: true, parts: [] }), { name, index });

/** From back to front: the city, what comes flying, the hero and the enemy. */
export const scene = component('scene', 1280, 720, {
  parts: [
    layer('skyScene', 0),
    layer('phantomMap', 1),
    layer('buildingMap', 2),
    layer('mapScene', 3),
    layer('explosivesScene', 4),
    place(superhuman, { name: 'superhuman1', index: 5, x: 128, y: 720 - HEIGHT }),
    place(superhuman, { name: 'superhuman2', index: 6, x: 896, y: 360 - HEIGHT / 2 }),
    place(mark, { name: 'mark' }),
  ],
});
