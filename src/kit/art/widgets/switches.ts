import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { darker, darkerShade, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { verticalGradientBetween } from '../paint.ts';
import { box, disc, line } from '../shapes.ts';

const SWITCHED_ON_COLOR = '#55c04a';

export function checkBoxFace(palette: Palette, size: number, isOn: boolean): Art {
  const borderColor = mix(palette.frame, palette.ink, 0.25);
  const r = size * (0.14 + 0.14 * palette.round);
  const unit = size / 48;
  return art(
    size,
    size,
    box(0, 0, size, size, r, isOn ? darkerShade(SWITCHED_ON_COLOR) : borderColor) +
      box(
        3,
        3,
        size - 6,
        size - 6,
        r - 3,
        isOn
          ? verticalGradientBetween(0, size, lighter(SWITCHED_ON_COLOR, 0.25), SWITCHED_ON_COLOR)
          : mix(palette.card, borderColor, 0.12),
      ) +
      (isOn
        ? line(
            `M${12 * unit} ${25 * unit} L${21 * unit} ${34 * unit} L${37 * unit} ${15 * unit}`,
            '#ffffff',
            7 * unit,
          )
        : box(3, 3, size - 6, 4, 2, mix(palette.card, borderColor, 0.35))),
  );
}

/** An on/off switch, almost twice as wide as high. */
export function switchFace(palette: Palette, height: number, isOn: boolean): Art {
  const width = height * 1.9;
  const r = height / 2;
  const trackColor = isOn ? SWITCHED_ON_COLOR : mix(palette.paper, palette.frame, 0.55);
  return art(
    width,
    height,
    box(0, 0, width, height, r, darker(trackColor, 0.26)) +
      box(2, 4, width - 4, height - 6, r - 3, trackColor) +
      disc(isOn ? width - r : r, r + 1.5, r - 4, darker(trackColor, 0.4)) +
      disc(
        isOn ? width - r : r,
        r - 0.5,
        r - 4,
        verticalGradientBetween(3, height - 6, '#ffffff', '#e4e9ee'),
      ),
  );
}
