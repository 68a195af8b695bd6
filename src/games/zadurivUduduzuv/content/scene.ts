import type { Art } from '#kit';
import { component, icon, picture, place, shape } from '#kit';
import { mark } from './mark.ts';
import { props } from './props.ts';

/**
 * Four points of an outline, clockwise from the top left: what collides is what lies between them. The game counts them
 * from the first one, so they stand half of `inset` nearer to it.
 */
const corners = (width: number, height: number, first: number, inset = 0) =>
  (
    [
      [inset, inset],
      [width - inset, inset],
      [width - inset, height - inset],
      [inset, height - inset],
    ] as const
  ).map(([x, y], i) => shape('none', { name: `${i}`, index: first + i, x: x - inset / 2, y: y - inset / 2 }));

const [BODY_WIDTH, BODY_HEIGHT] = [140, 96];

/** Whoever flies: the hero and the one he chases. */
export const superhuman = component('superhuman', BODY_WIDTH, BODY_HEIGHT, {
  id: 'sm5uoj',
  parts: [
    shape('none', { name: 'Templet', index: 0, x: 68, y: 106 }),
    ...corners(BODY_WIDTH, BODY_HEIGHT, 1),
  ],
});

const PROP = 112;
/** Most are round: their outline has no corners that nobody sees. */
const ROUNDNESS = 10;
const pages = props.map((_, i) => `${i}`);
const artOf = (i: number): Art => icon(props[i]!.icon, PROP);

/** What comes flying. The picture gives way to the explosion. */
export const explosives = component('explosives', PROP, PROP, {
  controllers: { prop: pages, state: ['flying', 'exploding'] },
  parts: [
    picture(artOf(0), {
      name: 'icon',
      index: 0,
      pages: { prop: Object.fromEntries(pages.map((page, i) => [page, { art: artOf(i) }])) },
      only: { state: ['flying'] },
    }),
    shape('none', { name: 'Templet', index: 1, x: PROP / 2, y: PROP / 2 }),
    ...corners(PROP, PROP, 2, ROUNDNESS),
  ],
});

const layer = (name: string, index: number) =>
  place(component(`${name}Layer`, 1280, 720, { hollow: true, parts: [] }), { name, index });

/** From back to front: the city, what comes flying, the hero and the enemy. */
export const scene = component('scene', 1280, 720, {
  parts: [
    layer('skyScene', 0),
    layer('phantomMap', 1),
    layer('buildingMap', 2),
    layer('mapScene', 3),
    layer('explosivesScene', 4),
    place(superhuman, { name: 'superhuman1', index: 5, x: 128, y: 470 }),
    place(superhuman, { name: 'superhuman2', index: 6, x: 896, y: 210 }),
    place(mark, { name: 'mark' }),
  ],
});
