import { button, cover, hudPanel, picture, rimmed, slotFrame, text } from '#kit';
import { camp } from '../../palette.ts';

const [WIDTH, HEIGHT] = [164, 88];
const COUNT = { y: HEIGHT - 32, height: 30 } as const;

/** One of the cat's guns, with the bullets in it and those that are left. */
export const gunSlot = button('GunSlot', WIDTH, HEIGHT, {
  controllers: { chosen: ['no', 'yes'] },
  parts: [
    cover(hudPanel(camp), 0, 0, WIDTH, HEIGHT),
    cover(slotFrame(camp), 0, 0, WIDTH, HEIGHT, { only: { chosen: ['yes'] } }),
    picture(null, { name: 'icon', x: 14, y: 6, width: 136, height: 57, fit: 'contain' }),
    text('', { name: 'title', x: 12, width: 68, ...COUNT, ...rimmed(camp.hud, 26), align: 'right' }),
    text('', {
      name: 'reserveNum',
      index: 6,
      x: 82,
      width: 72,
      ...COUNT,
      ...rimmed(camp.hud, 22),
      color: '#ffe27a',
      align: 'left',
    }),
  ],
});
