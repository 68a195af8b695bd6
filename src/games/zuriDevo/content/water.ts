import type { Art, Color, ComponentSource } from '#kit';
import { art, component, darker, faded, lighter, line, path, picture, verticalGradientBetween } from '#kit';
import { islands } from './palette.ts';

/** Surface of the sea in all levels. */
export const SEA_Y = 668;

const WAVE_LENGTH = 160;
/** Goes down to the lowest camera position. */
const WATER_HEIGHT = 300;

/** A strip of waves that can be tiled horizontally. */
export function waveTile(color: Color, crestY: number, alpha: number): Art {
  const crest = `M0 ${crestY + 8} q${WAVE_LENGTH / 4} -16 ${WAVE_LENGTH / 2} 0 t${WAVE_LENGTH / 2} 0`;
  return art(
    WAVE_LENGTH,
    WATER_HEIGHT,
    path(
      `${crest} V${WATER_HEIGHT} H0z`,
      verticalGradientBetween(0, 90, faded(color, alpha), faded(darker(color, 0.25), alpha)),
    ) +
      line(crest, '#ffffff', 4.5, 0.8) +
      line(`M22 ${crestY + 34} q14 -7 28 0 M98 ${crestY + 52} q14 -7 28 0`, lighter(color, 0.5), 4, 0.6),
  );
}

const endlessScroll = (part: string, from: number, to: number, ms: number) =>
  ({ part, from: { x: from }, to: { x: to }, ms, ease: 'linear' }) as const;

/** The sea in front of a level: two rows of waves that move in opposite directions. */
export function water(width: number): ComponentSource {
  const row = { width: width + WAVE_LENGTH * 2, height: WATER_HEIGHT, tiled: true };
  return component(`water${width}`, width, WATER_HEIGHT, {
    clickThrough: true,
    parts: [
      picture(waveTile(lighter(islands.water, 0.25), 4, 0.5), { name: 'back', x: -WAVE_LENGTH, ...row }),
      picture(waveTile(islands.water, 16, 0.55), { name: 'front', x: -WAVE_LENGTH, ...row }),
    ],
    transitions: {
      flow: { autoplay: -1, steps: [endlessScroll('back', -WAVE_LENGTH, 0, 5200)] },
      flowBack: { autoplay: -1, steps: [endlessScroll('front', 0, -WAVE_LENGTH, 3600)] },
    },
  });
}
