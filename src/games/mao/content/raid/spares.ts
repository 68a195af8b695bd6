/*
 * Builds a gun picture item and a 1280 by 720 map that holds nothing but 37 named empty shapes.
 */
import { component, label, picture, shape } from '#kit';
import { GUN_SIZE, gunPictures } from '../goods/guns.ts';

/** A gun that lies about. */
const mapGunItem = label('MapGunItem', ...GUN_SIZE, {
  clickThrough: true,
  parts: [shape('none', { name: 'bg', index: 0 }), picture(gunPictures['qx0-1-0']!, { name: 'icon' })],
});

/**
 * Makes `bx0` to `bx18` at indexes 47 to 65 and `h0` to `h17` at 66 to 83, so a longer first run
 * must also move the second.
 */
const marks = (word: string, count: number, from: number) =>
  Array.from({ length: count }, (_, i) =>
    shape('none', { name: `${word}${i}`, index: from + i, width: 200, height: 200 }),
  );

/** A map of marks alone. */
const boxMap = component('BoxMap', 1280, 720, { parts: [...marks('bx', 19, 47), ...marks('h', 18, 66)] });

export const spares = [mapGunItem, boxMap];
