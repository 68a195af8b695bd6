import type { Art, ComponentSource } from '#kit';
import {
  art,
  coinCounterPill,
  component,
  cover,
  disc,
  hpBar,
  hudPanel,
  icon,
  outlined,
  picture,
  place,
  text,
  whiteTextOn,
} from '#kit';
import { temple } from './palette.ts';

/** The player's coins. */
export const coinLabel = coinCounterPill('CoinLabel', temple, 190);

const HUD_BAR_SIZE = { x: 44, width: 250 } as const;
const manaDrop = (color: `#${string}`): Art =>
  art(26, 26, disc(13, 13, 10, color, outlined) + disc(10, 9, 3, '#ffffff'));

/** The player's hit points, mana and energy. */
export const vitalsBars = component('SxBars', 310, 104, {
  clickThrough: true,
  parts: [
    // The panel is higher than this component, because it is also the background of the experience bar.
    cover(hudPanel(temple), 0, 0, 310, 142),
    place(hpBar('HpBar', temple, HUD_BAR_SIZE.width, 32), { name: 'barH', ...HUD_BAR_SIZE, y: 12 }),
    place(hpBar('ManaBar', temple, HUD_BAR_SIZE.width, 18, 'mp'), { name: 'barM', ...HUD_BAR_SIZE, y: 50 }),
    place(hpBar('EnergyBar', temple, HUD_BAR_SIZE.width, 18, 'xp'), { name: 'barQ', ...HUD_BAR_SIZE, y: 74 }),
    picture(icon('noto:red-heart', 32), { x: 8, y: 13 }),
    picture(manaDrop('#58b7ff'), { x: 11, y: 46 }),
    picture(icon('noto:high-voltage', 26), { x: 11, y: 70 }),
  ],
});

/** Level and experience. */
export const levelBar: ComponentSource = (() => {
  const bar = hpBar('LvBar', temple, 190, 16, 'xp');
  return {
    ...bar,
    parts: [
      ...bar.parts,
      text('', { name: 'lv', x: -110, y: -10, width: 104, height: 36, ...whiteTextOn(temple.hud, 26) }),
    ],
  };
})();
