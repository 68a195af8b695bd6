/*
 * Builds a banner from two layers, turning rays and an award component holding the prize and its
 * ribbon. The transition brings both in, holds them while the rays turn, then fades them out
 * together.
 */
import type { Art } from '../art/Art.ts';
import type { Palette } from '../art/Palette.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture, place } from '../describe.ts';
import { celebrationRays } from './levelUpRays.ts';
import { ribbonTitle } from './windowFrame.ts';

const [WIDTH, HEIGHT] = [640, 300];
const CENTER = { x: WIDTH / 2, y: HEIGHT / 2 } as const;
/** The rays are blurred, so a small picture can be enlarged. */
const RAYS_SCALE = { scaleX: 2.8, scaleY: 2.8 } as const;
/**
 * Counts from the start to the fade-out, which adds 400 ms, so "show" ends at 4600. The rays turn
 * 190° in the 3800 ms after their fade-in, matching its 20° in 400 ms; another duration changes
 * their speed midway.
 */
const DISPLAY_DURATION_MS = 4200;

/**
 * A prize above a ribbon, with rays behind it. For players who have defeated the last enemy of a game that continues.
 * Play its transition "show".
 */
export function victoryBanner(name: string, palette: Palette, title: string, prizeArt: Art): ComponentSource {
  // One component lets a single step scale or fade prize, ribbon and title together. The prize
  // ends at y 204 and the ribbon starts at 190, so they overlap by 14 px whatever the prize's
  // height.
  const prizeOnRibbon = component(`${name}Award`, WIDTH, HEIGHT, {
    anchor: [0.5, 0.5],
    clickThrough: true,
    parts: [
      picture(prizeArt, { x: (WIDTH - prizeArt.width) / 2, y: HEIGHT - 96 - prizeArt.height }),
      ...ribbonTitle(palette, title, { x: 70, y: HEIGHT - 110, width: WIDTH - 140 }),
    ],
  });
  // The steps find their parts by the names "rays" and "award", so rename both places together.
  return component(name, WIDTH, HEIGHT, {
    anchor: [0.5, 0.5],
    clickThrough: true,
    parts: [
      picture(celebrationRays, { name: 'rays', ...CENTER, ...RAYS_SCALE }),
      place(prizeOnRibbon, { name: 'award', ...CENTER }),
    ],
    transitions: {
      show: {
        steps: [
          {
            part: 'rays',
            from: { angle: 0, alpha: 0 },
            to: { angle: 20, alpha: 1 },
            ms: 400,
            ease: 'linear',
          },
          { part: 'rays', at: 400, to: { angle: 210 }, ms: DISPLAY_DURATION_MS - 400, ease: 'linear' },
          {
            part: 'award',
            from: { scaleX: 0, scaleY: 0 },
            to: { scaleX: 1, scaleY: 1 },
            ms: 460,
            ease: 'backOut',
          },
          { part: 'rays', at: DISPLAY_DURATION_MS, to: { alpha: 0 }, ms: 400 },
          { part: 'award', at: DISPLAY_DURATION_MS, to: { alpha: 0, y: CENTER.y - 40 }, ms: 400 },
        ],
      },
    },
  });
}
