/*
 * Shows a banner with an icon, a headline and a title, which its transition show brings in and
 * takes away again. It pops up within 320 ms, fades from 1400 ms on and is gone at 1700 ms, just
 * when the rays stop turning. The first step sets alpha back to 1, as the previous run left it at
 * 0.
 */
import { component, cover, hudPanel, picture, rays, text, whiteTextOn } from '#kit';
import { openSea as p } from '../palette.ts';

const [BANNER_WIDTH, BANNER_HEIGHT] = [560, 190];
/** The rays are blurred, so a small picture is enough. */
const raysArt = rays(130);
/**
 * The rays are placed at 112, 95, the middle of the icon's frame.
 */
const RAYS_SIZE = { width: 300, height: 300 } as const;

/** Announces a big catch for a moment. */
export const catchBanner = component('CatchBanner', BANNER_WIDTH, BANNER_HEIGHT, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(raysArt, { name: 'rays', ...RAYS_SIZE, x: 112, y: BANNER_HEIGHT / 2 }),
    cover(hudPanel(p), 190, 36, BANNER_WIDTH - 190, 118),
    picture(null, { name: 'icon', x: 12, y: 15, width: 200, height: 160, fit: 'contain' }),
    text('大鱼上钩！', {
      x: 216,
      y: 44,
      width: 320,
      height: 54,
      ...whiteTextOn('#d9622b', 40),
      color: '#ffe27a',
    }),
    text('', { name: 'title', x: 216, y: 98, width: 320, height: 46, ...whiteTextOn(p.hud, 32) }),
  ],
  transitions: {
    show: {
      steps: [
        {
          part: '',
          from: { scaleX: 0.3, scaleY: 0.3, alpha: 1 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 320,
          ease: 'backOut',
        },
        { part: 'rays', from: { angle: 0 }, to: { angle: 60 }, ms: 1700, ease: 'linear' },
        { part: '', at: 1400, to: { alpha: 0 }, ms: 300 },
      ],
    },
  },
});
