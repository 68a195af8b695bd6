import type { PartSource } from '#kit';
import { art, component, picture, place, shape } from '#kit';
import { MONSTER } from '../actors.ts';
import { EventPoint } from './eventPoint.ts';
import { MapGround } from './ground.ts';
import { MAP, monsters, places } from './plan.ts';

const event = (tag: keyof typeof places, index: number, kind: string, title: string): PartSource => {
  const [x, y] = places[tag];
  return place(EventPoint, { name: `event_${tag}`, index, x, y, initialPages: { kind }, title });
};

/** The children lie in the order that code relies on. */
export const SweetLand = component('Map', MAP.width, MAP.height, {
  clickThrough: true,
  parts: [
    place(MapGround, { name: 'ground', index: 0 }),
    ...Object.entries(monsters)
      .sort(([, [a]], [, [b]]) => a - b)
      .map(([name, [index, x, y]]) => shape('none', { name, index, x, y, ...MONSTER })),
    // Where everybody begins.
    picture(art(170, 60, ''), { name: 'm', index: 24, x: 855, y: 1190 }),
    event('KnockEgg', 25, 'egg', '免费'),
    event('Atk', 26, 'attack', '攻击翻倍'),
    event('Hp', 27, 'life', '生命翻倍'),
  ],
});
