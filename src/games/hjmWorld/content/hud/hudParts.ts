import type { Art, Color, ComponentSource, JoystickDirections } from '#kit';
import {
  art,
  button,
  cover,
  disc,
  hintLine,
  hpBar,
  hudPanel,
  icon,
  joystick,
  label,
  moved,
  picture,
  place,
  roundButton,
  roundButtonFace,
  stroke,
  text,
  uiIcon,
  whiteTextOn,
  withRenamedParts,
} from '#kit';
import { wild } from '../palette.ts';

export const whiteIcon = (name: string, size: number): Art => icon(`game-icons:${name}`, size, '#ffffff');

/** The level, and a bar for the experience towards the next one. */
const levelPanel = (name: string, width: number, id?: string): ComponentSource =>
  label(name, width, 34, {
    id,
    clickThrough: true,
    parts: [
      cover(hudPanel(wild), 0, 0, width, 34),
      place(hpBar(`${name}Bar`, wild, width - 96, 16, 'xp'), { name: 'levelBar', index: 1, x: 86, y: 9 }),
      text('Lv.1', { name: 'title', x: 8, y: -1, width: 74, height: 34, ...whiteTextOn(wild.hud, 22) }),
    ],
  });
export const soloLevelPanel = levelPanel('LevelLabel', 350, 'd6m6s9');
export const duoLevelPanel = levelPanel('LevelBar1', 262);

/** Marks boosts that cost a video. */
const videoBadge = art(
  38,
  38,
  disc(19, 19, 17, '#ffb02e', stroke('#ffffff', 3)) + moved(7, 7, uiIcon('video', 24).svg),
);

/** Starts a boost after a video. While the boost is running, the button shows the remaining time. */
export const videoBoostButton = button('StateBtn', 88, 88, {
  anchor: [0.5, 0.5],
  controllers: { c1: ['idle', 'active'] },
  parts: [
    picture(roundButtonFace('#7a6ad8', 88), {
      pages: { c1: { active: { art: roundButtonFace('#45b85a', 88) } } },
    }),
    picture(null, { name: 'icon', x: 18, y: 12, width: 52, height: 52, pages: { c1: { active: { y: 6 } } } }),
    text('', { name: 'title', x: -6, y: 54, width: 100, height: 30, ...whiteTextOn('#2a7a3a', 22) }),
    picture(videoBadge, { x: 56, y: -8, visibleOn: { c1: ['idle'] } }),
  ],
});
export const doubleAttackIcon = icon('noto:crossed-swords', 52);
export const doubleHealthIcon = icon('noto:heart-with-ribbon', 52);

export const hintPanel = hintLine('NextGoal', wild, 560);

/** A round button that shows the remaining seconds until it can be used again. */
export const cooldownButton = (name: string, color: Color, size: number, art: Art): ComponentSource => {
  const plainButton = roundButton(name, color, size, art);
  const remainingTime = text('', {
    name: 'title',
    y: size * 0.2,
    width: size,
    height: size * 0.56,
    ...whiteTextOn(color, 44),
  });
  return { ...plainButton, parts: [...plainButton.parts, remainingTime] };
};

/** A round button with its name below. It opens a window or another screen. */
export function menuButton(name: string, color: Color, art: Art, caption: string): ComponentSource {
  const size = 76;
  return button(name, 88, 96, {
    anchor: [0.5, 0.5],
    parts: [
      picture(roundButtonFace(color, size), { x: 6 }),
      picture(art, { name: 'icon', x: 20, y: 10, width: 48, height: 48 }),
      text(caption, { y: 64, width: 88, height: 30, ...whiteTextOn(wild.hud, 22) }),
    ],
  });
}

/** A joystick. Its background is called "panel" here. */
export const joystickComponent = (
  name: string,
  id?: string,
  directions?: JoystickDirections,
): ComponentSource => ({
  ...withRenamedParts(joystick(name, wild, directions), { base: 'panel' }),
  id,
});
export const firstJoystick = joystickComponent('ctrComp');
export const secondJoystick = joystickComponent('ctrComp1', 'pm4dte');
