import type { Art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import type { BarKind } from '../art/widgets/bars.ts';
import { barColors, barFill, barTrack, barTrackLight, grip } from '../art/widgets/bars.ts';
import { hudPanel } from '../art/widgets/panel.ts';
import type { ComponentSource } from '../describe.ts';
import { picture, progressBar, slider, text } from '../describe.ts';
import { cover } from './cover.ts';
import { whiteTextOn } from './textStyles.ts';

/** From this height on there is room for a number on a bar. */
const ROOM_FOR_NUMBER = 20;

function bar(name: string, ground: Color, color: Color, width: number, height: number): ComponentSource {
  const rim = height < 14 ? 2 : 3;
  const told = height >= ROOM_FOR_NUMBER;
  return progressBar(name, width, height, {
    ...(told ? { titleFormat: 'both' } : {}),
    parts: [
      picture(barTrack(ground, height), { width, pin: ['stretch', 'start'] }),
      picture(barFill(color, height - rim * 2), {
        name: 'bar',
        x: rim,
        y: rim,
        width: width - rim * 2,
      }),
      ...(told
        ? [
            text('', {
              name: 'title',
              y: -4,
              width,
              height: height + 8,
              pin: ['stretch', 'start'] as const,
              ...whiteTextOn(ground, height * 0.8),
              outlineColor: ground,
            }),
          ]
        : []),
    ],
  });
}

/** Hit points, magic, experience: over a head (12 px high) or in the corner of the screen (22 px). */
export const hpBar = (
  name: string,
  palette: Palette,
  width: number,
  height = 12,
  kind: BarKind = 'hp',
): ComponentSource => bar(name, palette.hud, barColors[kind], width, height);

/**
 * The player's own life in the corner of the screen, with a face or a heart to the left of its place. Its ground can be
 * higher, for what stands below it.
 */
export function lifeBar(name: string, palette: Palette, face: Art, height = 58): ComponentSource {
  const bar = hpBar(name, palette, 270, 34);
  return {
    ...bar,
    parts: [
      cover(hudPanel(palette), -66, -12, 350, height),
      picture(face, { x: -34, y: 17, anchor: [0.5, 0.5] }),
      ...bar.parts,
    ],
  };
}

/** How far a load or a task has come, on the colours of the game. */
export const loadingBar = (name: string, palette: Palette, width: number, height = 26): ComponentSource => ({
  ...bar(name, palette.hud, palette.primaryButton, width, height),
  titleFormat: 'percent',
});

/** Dragged to a value: the volume, an amount to buy. */
export function slideBar(name: string, palette: Palette, width: number, gripSize = 44): ComponentSource {
  const height = Math.round(gripSize * 0.25) * 2;
  const top = (gripSize - height) / 2;
  const start = gripSize / 2;
  return slider(name, width, gripSize, {
    parts: [
      picture(barTrackLight(palette, height), {
        x: start - height / 2,
        y: top,
        width: width - gripSize + height,
      }),
      picture(barFill(palette.main, height - 6), {
        name: 'bar',
        x: start,
        y: top + 3,
        width: width - gripSize,
      }),
      picture(grip(palette.main, gripSize), { name: 'grip', y: gripSize / 2, anchor: [0.5, 0.5] }),
    ],
  });
}
