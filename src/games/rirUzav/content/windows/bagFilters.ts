import type { ComponentSource } from '#kit';
import { art, button, component, darkText, disc, fineline, picture, place, tab, text } from '#kit';
import { jade as p } from '../palette.ts';
import { qualities, qualityColors } from './frames.ts';

// Over the list of the bag: what is to be seen of it.

const DOT = 50;
/** As far apart as the list beneath is wide: a finger needs the room. */
const DOT_STEP = 78;
const dot = (name: string, color: string, all = false): ComponentSource =>
  button(name, DOT, DOT, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'] },
    parts: [
      picture(art(DOT, DOT, disc(DOT / 2, DOT / 2, 19, color, fineline)), {
        pages: {
          button: {
            selected: {
              art: art(DOT, DOT, disc(DOT / 2, DOT / 2, 23, p.main) + disc(DOT / 2, DOT / 2, 17, color)),
            },
          },
        },
      }),
      ...(all ? [text('全', { width: DOT, height: DOT, ...darkText(p, 22) })] : []),
    ],
  });

const filters = [...qualityColors, '#ffffff'];
/** Which qualities are shown: one of seven, or all. */
export const ClComp = component('ClComp', filters.length * DOT_STEP, DOT, {
  controllers: { cl: [...qualities, 'all'] },
  parts: filters.map((color, i) => {
    const isAll = i === qualities.length;
    return place(dot(isAll ? 'AllDot' : `QualityDot${i}`, color, isAll), {
      // All come first to the eye.
      x: (isAll ? 0 : i + 1) * DOT_STEP,
      selectsPage: ['cl', isAll ? 'all' : `${i}`],
    });
  }),
});

const TYPES = ['星陨', '雷电', '剑诀', '海灵'] as const;
export const DfComp = component('DfComp', 500, 50, {
  controllers: { df: ['0', '1', '2', '3'] },
  parts: TYPES.map((title, i) =>
    place(tab('SkillTab', p, 118, 50), { x: i * 124, title, selectsPage: ['df', `${i}`] }),
  ),
});
