/*
 * Defines the label for an event point: a nest or shrine standing above a plate with a title. The
 * `kind` page swaps the picture and makes room for the coin, while `c1` only changes the title's
 * color.
 */
import { cover, hudPanel, icon, label, picture, text, whiteTextOn } from '#kit';
import { sweets as p } from '../palette.ts';
import { eggNest, shrine } from '../places.ts';

const POINT = { width: 190, height: 168 } as const;
/**
 * Everything is measured up from the bottom: the plate starts at 168 - 42 = 126, and the picture
 * stands 8 px above it.
 */
const PLATE = 42;
/** "kind" says what it is for, "c1" whether that lasts now. */
export const EventPoint = label('EventPoint', POINT.width, POINT.height, {
  clickThrough: true,
  controllers: { c1: ['idle', 'running'], kind: ['egg', 'attack', 'life'] },
  parts: [
    picture(eggNest, {
      x: POINT.width / 2,
      y: POINT.height - PLATE - 8,
      pages: { kind: { attack: { art: shrine('attack') }, life: { art: shrine('life') } } },
    }),
    cover(hudPanel(p), 15, POINT.height - PLATE, POINT.width - 30, PLATE),
    picture(icon('noto:coin', 34), { x: 24, y: POINT.height - PLATE + 4, visibleOn: { kind: ['egg'] } }),
    text('', {
      name: 'title',
      x: 20,
      y: POINT.height - PLATE,
      width: POINT.width - 40,
      height: PLATE - 2,
      ...whiteTextOn(p.hud, 26),
      pages: { kind: { egg: { x: 56, width: POINT.width - 82 } }, c1: { running: { color: '#9dff8a' } } },
    }),
  ],
});
