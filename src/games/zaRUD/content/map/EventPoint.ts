/*
 * Defines an event point whose art stands above a name plate. The nest is the default picture and
 * the other two kinds replace it with a shrine, so the egg page needs no art of its own.
 */
import { cover, hudPanel, icon, label, picture, text, whiteTextOn } from '#kit';
import { eggNest, shrine } from '../eventPointArt.ts';
import { sweets as p } from '../palette.ts';

const EVENT_POINT_SIZE = { width: 190, height: 168 } as const;
/**
 * The plate fills the lowest 42 pixels and the art stands 8 above it, at y 118. On the egg page
 * the title starts at x 56 instead of 20, to make room for the coin.
 */
const LABEL_HEIGHT = 42;
/** The controller "kind" selects the purpose of the event point. "c1" shows whether its boost is running. */
export const EventPoint = label('EventPoint', EVENT_POINT_SIZE.width, EVENT_POINT_SIZE.height, {
  clickThrough: true,
  controllers: { c1: ['idle', 'running'], kind: ['egg', 'attack', 'life'] },
  parts: [
    picture(eggNest, {
      x: EVENT_POINT_SIZE.width / 2,
      y: EVENT_POINT_SIZE.height - LABEL_HEIGHT - 8,
      pages: { kind: { attack: { art: shrine('attack') }, life: { art: shrine('life') } } },
    }),
    cover(hudPanel(p), 15, EVENT_POINT_SIZE.height - LABEL_HEIGHT, EVENT_POINT_SIZE.width - 30, LABEL_HEIGHT),
    picture(icon('noto:coin', 34), {
      x: 24,
      y: EVENT_POINT_SIZE.height - LABEL_HEIGHT + 4,
      visibleOn: { kind: ['egg'] },
    }),
    text('', {
      name: 'title',
      x: 20,
      y: EVENT_POINT_SIZE.height - LABEL_HEIGHT,
      width: EVENT_POINT_SIZE.width - 40,
      height: LABEL_HEIGHT - 2,
      ...whiteTextOn(p.hud, 26),
      pages: {
        kind: { egg: { x: 56, width: EVENT_POINT_SIZE.width - 82 } },
        c1: { running: { color: '#9dff8a' } },
      },
    }),
  ],
});
