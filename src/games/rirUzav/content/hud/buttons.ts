import type { Art, Color, ComponentSource } from '#kit';
import { art, button, disc, picture, roundButtonFace, text, uiIcon, whiteTextOn } from '#kit';
import { jade as p } from '../palette.ts';

/** What the thumb presses most: the largest ones are so large. */
export const MAIN_BUTTON = { size: 190, place: { x: 1160, y: 590, pin: ['end', 'end'] } } as const;

/** A round button with its word on its lower edge. */
export function round(name: string, color: Color, size: number, what: Art, title: string): ComponentSource {
  const letters = Math.max(22, Math.round(size * 0.2));
  return button(name, size, size, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, size)),
      picture(what, {
        name: 'icon',
        x: size * 0.22,
        y: size * 0.07,
        width: size * 0.56,
        height: size * 0.56,
      }),
      text(title, {
        name: 'title',
        x: -size * 0.1,
        // Above the key that stands on the lower edge where there is a mouse
        y: size - 14 - letters * 1.3,
        width: size * 1.2,
        height: letters * 1.3,
        ...whiteTextOn(color, letters),
      }),
    ],
  });
}

export const SKILL = 88;
const shade = art(SKILL, SKILL, disc(SKILL / 2, SKILL / 2, SKILL / 2 - 3, '#0d2224', ' opacity=".7"'));

/** A type of skill, or a skill that cools down beneath its shade. */
export const SkillItem = button('SkillItem', SKILL, SKILL + 26, {
  parts: [
    picture(null, { name: 'bg', index: 0 }),
    picture(null, { name: 'icon', index: 1, width: SKILL, height: SKILL }),
    picture(shade, { name: 'mask', index: 2, fill: 'clockwise' }),
    text('', {
      name: 'title',
      index: 3,
      x: -8,
      y: SKILL - 12,
      width: SKILL + 16,
      height: 34,
      ...whiteTextOn(p.hud, 22),
    }),
  ],
});

const AUTO = 92;
/** Pulls by itself for a while: locked, at work, or told to wait. */
export const AutoBtn: ComponentSource = {
  ...button('AutoBtn', AUTO, AUTO, {
    anchor: [0.5, 0.5],
    controllers: { auto: ['locked', 'running', 'paused'] },
    parts: [
      picture(roundButtonFace('#8a6fd0', AUTO), {
        pages: {
          auto: {
            running: { art: roundButtonFace('#4faf5a', AUTO) },
            paused: { art: roundButtonFace('#7f8a94', AUTO) },
          },
        },
      }),
      picture(uiIcon('video', 50), {
        x: 21,
        y: 14,
        pages: { auto: { running: { art: uiIcon('again', 50) }, paused: { art: uiIcon('pause', 50) } } },
      }),
      text('自动', {
        name: 'title',
        x: -14,
        y: AUTO - 30,
        width: AUTO + 28,
        height: 34,
        ...whiteTextOn('#3c2f66', 24),
      }),
    ],
  }),
  id: 'jf67od',
};
