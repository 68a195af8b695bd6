import type { Art } from '../art/Art.ts';
import type { Color } from '../art/color.ts';
import type { Palette } from '../art/Palette.ts';
import type { BarKind } from '../art/widgets/bars.ts';
import { barColors, barFill, barTrack, lightBarTrack, sliderKnob } from '../art/widgets/bars.ts';
import { hudPanel } from '../art/widgets/panel.ts';
import type { ComponentSource } from '../describe.ts';
import { picture, progressBar, slider, text } from '../describe.ts';
import { cover } from './cover.ts';
import { whiteTextOn } from './textStyles.ts';

/** Smaller bars have no space for a readable number. */
const MIN_HEIGHT_WITH_NUMBER_PX = 20;

/** A progress bar. Its part "bar" is the filled length. If it is high enough, its part "title" shows the number. */
function progressBarOf(
  name: string,
  trackColor: Color,
  fillColor: Color,
  width: number,
  height: number,
): ComponentSource {
  const borderWidth = height < 14 ? 2 : 3;
  const track = picture(barTrack(trackColor, height), { width, pin: ['stretch', 'start'] });
  const fill = picture(barFill(fillColor, height - borderWidth * 2), {
    name: 'bar',
    x: borderWidth,
    y: borderWidth,
    width: width - borderWidth * 2,
  });
  if (height < MIN_HEIGHT_WITH_NUMBER_PX) return progressBar(name, width, height, { parts: [track, fill] });

  const number = text('', {
    name: 'title',
    y: -4,
    width,
    height: height + 8,
    pin: ['stretch', 'start'],
    ...whiteTextOn(trackColor, height * 0.8),
    outlineColor: trackColor,
  });
  return progressBar(name, width, height, { titleFormat: 'both', parts: [track, fill, number] });
}

/** Shows hit points, magic or experience: above a figure (12 px high) or in the corner of the screen (22 px). */
export const hpBar = (
  name: string,
  palette: Palette,
  width: number,
  height = 12,
  kind: BarKind = 'hp',
): ComponentSource => progressBarOf(name, palette.hud, barColors[kind], width, height);

/**
 * The player's hit points in the corner of the screen, with a portrait or a heart to the left of the bar. The
 * background can be higher than the bar to hold more parts below it.
 */
export function lifeBar(
  name: string,
  palette: Palette,
  iconArt: Art,
  backgroundHeight = 58,
): ComponentSource {
  const hitPointBar = hpBar(name, palette, 270, 34);
  return {
    ...hitPointBar,
    parts: [
      cover(hudPanel(palette), -66, -12, 350, backgroundHeight),
      picture(iconArt, { x: -34, y: 17, anchor: [0.5, 0.5] }),
      ...hitPointBar.parts,
    ],
  };
}

/** Shows the progress of a load or a task in percent. */
export const loadingBar = (name: string, palette: Palette, width: number, height = 26): ComponentSource => ({
  ...progressBarOf(name, palette.hud, palette.primaryButton, width, height),
  titleFormat: 'percent',
});

/** A slider for a value such as the volume or the number of items to buy. */
export function slideBar(name: string, palette: Palette, width: number, gripSize = 44): ComponentSource {
  const gripRadius = gripSize / 2;
  const trackHeight = 2 * Math.round(gripSize * 0.25);
  const trackMargin = gripRadius - trackHeight / 2;
  const track = picture(lightBarTrack(palette, trackHeight), {
    x: trackMargin,
    y: trackMargin,
    width: width - 2 * trackMargin,
  });
  const fillHeight = trackHeight - 6;
  const fill = picture(barFill(palette.main, fillHeight), {
    name: 'bar',
    // The fill ends at the centre of the grip.
    x: gripRadius,
    y: gripRadius - fillHeight / 2,
    width: width - 2 * gripRadius,
  });
  const grip = picture(sliderKnob(palette.main, gripSize), {
    name: 'grip',
    y: gripRadius,
    anchor: [0.5, 0.5],
  });
  return slider(name, width, gripSize, { parts: [track, fill, grip] });
}
