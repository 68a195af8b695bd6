import type { Art } from '#kit';
import { art, box, line, mix, oval, path, times, withOpacity } from '#kit';
import { harbour } from './environments.ts';

const { palette: sea, fireColor } = harbour;
const [DOCKS_WIDTH, DOCKS_HEIGHT] = [1280, 450];
const wallColor = mix(sea.leaf, sea.haze, 0.25);
const steelColor = mix(sea.hud, sea.haze, 0.42);
const smokeColor = mix(sea.hud, sea.sky, 0.45);
const lightColor = '#ffd98a';

/** A shed with a pitched roof and lit windows. */
function shed(x: number, width: number, height: number, windows: number): string {
  const top = DOCKS_HEIGHT - height;
  const windowSpacing = width / windows;
  return (
    path(`M${x - 10} ${top} L${x + width / 2} ${top - 36} L${x + width + 10} ${top}z`, steelColor) +
    box(x, top, width, height, 0, wallColor) +
    times(windows, (i) =>
      box(x + windowSpacing * (i + 0.5) - 9, top + 22, 18, 24, 3, lightColor, ' opacity=".8"'),
    )
  );
}

/** A crane with a load. It is so high that it is visible above the hills of the level. */
function crane(x: number, height: number, armLength: number): string {
  const top = DOCKS_HEIGHT - height;
  return (
    line(
      `M${x - 34} ${DOCKS_HEIGHT} L${x - 12} ${top} M${x + 34} ${DOCKS_HEIGHT} L${x + 12} ${top}`,
      steelColor,
      12,
    ) +
    line(`M${x - 24} ${DOCKS_HEIGHT - height * 0.42} H${x + 24}`, steelColor, 8) +
    line(`M${x - armLength * 0.4} ${top} H${x + armLength}`, steelColor, 14) +
    line(`M${x - armLength * 0.4} ${top} L${x} ${top - 56} L${x + armLength * 0.9} ${top}`, steelColor, 5) +
    line(`M${x + armLength * 0.8} ${top} V${top + 64}`, steelColor, 4) +
    box(x + armLength * 0.8 - 24, top + 64, 48, 32, 3, mix(sea.main, sea.haze, 0.3))
  );
}

/** Flames and smoke on a roof. The smoke drifts with the wind. */
function burningRoof(x: number, roofHeight: number): string {
  const roofY = DOCKS_HEIGHT - roofHeight;
  return (
    withOpacity(
      0.5,
      times(5, (i) => oval(x + i * i * 7, roofY - 36 - i * 34, 28 + i * 8, 28 + i * 4, smokeColor)),
    ) +
    path(
      `M${x - 56} ${roofY + 8} q4 -46 24 -60 q2 26 14 30 q-2 -52 26 -78 q2 42 20 54 q10 -12 10 -26 q22 34 16 80z`,
      fireColor,
    ) +
    path(`M${x - 26} ${roofY + 8} q2 -28 14 -36 q6 14 12 14 q2 -22 12 -34 q16 28 14 56z`, lightColor)
  );
}

/** A row of sheds and cranes, one of them on fire. It can be repeated side by side. */
export const docks: Art = art(
  DOCKS_WIDTH,
  DOCKS_HEIGHT,
  burningRoof(806, 214) +
    crane(250, 390, 170) +
    shed(20, 150, 166, 3) +
    shed(440, 190, 176, 4) +
    shed(700, 200, 196, 4) +
    crane(1010, 360, 140) +
    shed(1110, 140, 160, 3),
);
