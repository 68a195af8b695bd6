import type { Art, Color, ComponentSource } from '#kit';
import { art, component, darker, faded, lighter, line, path, picture, verticalGradientBetween } from '#kit';
import { islands } from './palette.ts';

/** The surface of the sea, in all levels. */
export const SEA_Y = 668;

const WAVE = 160;
/** Down to where the screen may sink. */
const HEIGHT = 300;

/** Goes on to both sides without a seam. */
export function waves(color: Color, rise: number, alpha: number): Art {
  const crest = `M0 ${rise + 8} q${WAVE / 4} -16 ${WAVE / 2} 0 t${WAVE / 2} 0`;
  return art(
    WAVE,
    HEIGHT,
    path(
      `${crest} V${HEIGHT} H0z`,
      verticalGradientBetween(0, 90, faded(color, alpha), faded(darker(color, 0.25), alpha)),
    ) +
      line(crest, '#ffffff', 4.5, 0.8) +
      line(`M22 ${rise + 34} q14 -7 28 0 M98 ${rise + 52} q14 -7 28 0`, lighter(color, 0.5), 4, 0.6),
  );
}

const endless = (part: string, from: number, to: number, ms: number) =>
  ({ part, from: { x: from }, to: { x: to }, ms, ease: 'linear' }) as const;

/** The sea before a level: two rows of waves that run against each other. */
export function water(width: number): ComponentSource {
  const row = { width: width + WAVE * 2, height: HEIGHT, tiled: true };
  return component(`water${width}`, width, HEIGHT, {
    clickThrough: true,
    parts: [
      picture(waves(lighter(islands.water, 0.25), 4, 0.5), { name: 'back', x: -WAVE, ...row }),
      picture(waves(islands.water, 16, 0.55), { name: 'front', x: -WAVE, ...row }),
    ],
    transitions: {
      flow: { autoplay: -1, steps: [endless('back', -WAVE, 0, 5200)] },
      flowBack: { autoplay: -1, steps: [endless('front', 0, -WAVE, 3600)] },
    },
  });
}
