import { arrowMarker, component, cover, hudPanel, label, picture, rimmed, swing, text, turned } from '#kit';
import { camp } from '../../palette.ts';

const arrow = (color: `#${string}`) => turned(-90, arrowMarker(color, 56));

/** Goes around the cat and shows where the nearest enemy or crate is. */
export const raidArrow = component('RaidArrow', 56, 56, {
  anchor: [0.5, 0.5],
  hollow: true,
  controllers: { to: ['enemy', 'crate'] },
  parts: [
    picture(arrow('#ff4f3d'), {
      name: 'arrow',
      x: 28,
      y: 28,
      anchor: [0.5, 0.5],
      pages: { to: { crate: { art: arrow('#ffc83d') } } },
    }),
  ],
  transitions: { sway: swing('arrow', { x: 24 }, { x: 36 }, 380) },
});

export const HINT_WIDTH = 430;

/** One line that says what to do now. */
export const raidHint = label('RaidHint', HINT_WIDTH, 50, {
  hollow: true,
  parts: [
    cover(hudPanel(camp), 0, 0, HINT_WIDTH, 50),
    text('', { name: 'title', x: 14, width: HINT_WIDTH - 28, height: 48, ...rimmed(camp.hud, 24) }),
  ],
});
