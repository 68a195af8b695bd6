import type { Art, Color, ComponentSource } from '#kit';
import { art, button, disc, picture, roundButtonFace, text, uiIcon, whiteTextOn } from '#kit';
import { jade as p } from '../palette.ts';

/** Size and position of the button that players press most. */
export const MAIN_BUTTON = { size: 190, placement: { x: 1160, y: 590, pin: ['end', 'end'] } } as const;

/** Returns a round button with a caption over its lower edge. */
export function roundButtonWithCaption(
  name: string,
  color: Color,
  size: number,
  iconArt: Art,
  title: string,
): ComponentSource {
  const fontSize = Math.max(22, Math.round(size * 0.2));
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, size)),
      picture(iconArt, {
        name: 'icon',
        x: size * 0.22,
        y: size * 0.07,
        width: size * 0.56,
        height: size * 0.56,
      }),
      text(title, {
        name: 'title',
        x: -size * 0.1,
        // On computers, the name of the keyboard key is at the lower edge.
        y: size - 14 - fontSize * 1.3,
        width: size * 1.2,
        height: fontSize * 1.3,
        ...whiteTextOn(color, fontSize),
      }),
    ],
  });
}

export const SKILL_ICON_SIZE = 88;
const cooldownShade = art(
  SKILL_ICON_SIZE,
  SKILL_ICON_SIZE,
  disc(SKILL_ICON_SIZE / 2, SKILL_ICON_SIZE / 2, SKILL_ICON_SIZE / 2 - 3, '#0d2224', ' opacity=".7"'),
);

/** Button for a skill, or for a type of skills. After each use, a shade covers it until the cooldown is over. */
export const SkillItem = button('SkillItem', SKILL_ICON_SIZE, SKILL_ICON_SIZE + 26, {
  parts: [
    picture(null, { name: 'bg', index: 0 }),
    picture(null, { name: 'icon', index: 1, width: SKILL_ICON_SIZE, height: SKILL_ICON_SIZE }),
    picture(cooldownShade, { name: 'mask', index: 2, fill: 'clockwise' }),
    text('', {
      name: 'title',
      index: 3,
      x: -8,
      y: SKILL_ICON_SIZE - 12,
      width: SKILL_ICON_SIZE + 16,
      height: 34,
      ...whiteTextOn(p.hud, 22),
    }),
  ],
});

const AUTO_BUTTON_SIZE = 92;
/** Lets the player watch a video, then pulls the line automatically. */
export const AutoBtn: ComponentSource = {
  ...button('AutoBtn', AUTO_BUTTON_SIZE, AUTO_BUTTON_SIZE, {
    anchor: [0.5, 0.5],
    controllers: { auto: ['locked', 'running', 'paused'] },
    parts: [
      picture(roundButtonFace('#8a6fd0', AUTO_BUTTON_SIZE), {
        pages: {
          auto: {
            running: { art: roundButtonFace('#4faf5a', AUTO_BUTTON_SIZE) },
            paused: { art: roundButtonFace('#7f8a94', AUTO_BUTTON_SIZE) },
          },
        },
      }),
      picture(uiIcon('video', 50), {
        x: 21,
        y: 14,
        pages: { auto: { running: { art: uiIcon('again', 50) }, paused: { art: uiIcon('pause', 50) } } },
      }),
      text('自动收线', {
        name: 'title',
        x: -14,
        y: AUTO_BUTTON_SIZE - 30,
        width: AUTO_BUTTON_SIZE + 28,
        height: 34,
        ...whiteTextOn('#3c2f66', 24),
      }),
    ],
  }),
  id: 'jf67od',
};
