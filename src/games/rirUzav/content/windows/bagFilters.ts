import type { ComponentSource } from '#kit';
import { art, button, component, darkText, disc, fineline, picture, place, tab, text } from '#kit';
import { jade as p } from '../palette.ts';
import { qualityColors, qualityPages } from './frames.ts';

// Over the list of the bag: what is to be seen of it.

const DOT_SIZE = 50;
/** As far apart as the list beneath is wide: a finger needs the room. */
const DOT_SPACING = 78;
const filterDot = (name: string, color: string, showsAll = false): ComponentSource =>
  button(name, DOT_SIZE, DOT_SIZE, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'] },
    parts: [
      picture(art(DOT_SIZE, DOT_SIZE, disc(DOT_SIZE / 2, DOT_SIZE / 2, 19, color, fineline)), {
        pages: {
          button: {
            selected: {
              art: art(
                DOT_SIZE,
                DOT_SIZE,
                disc(DOT_SIZE / 2, DOT_SIZE / 2, 23, p.main) + disc(DOT_SIZE / 2, DOT_SIZE / 2, 17, color),
              ),
            },
          },
        },
      }),
      ...(showsAll ? [text('全', { width: DOT_SIZE, height: DOT_SIZE, ...darkText(p, 22) })] : []),
    ],
  });

const filterColors = [...qualityColors, '#ffffff'];
/** Which qualities are shown: one of seven, or all. */
export const ClComp = component('ClComp', filterColors.length * DOT_SPACING, DOT_SIZE, {
  controllers: { cl: [...qualityPages, 'all'] },
  parts: filterColors.map((color, i) => {
    const isAll = i === qualityPages.length;
    return place(filterDot(isAll ? 'AllDot' : `QualityDot${i}`, color, isAll), {
      // All come first to the eye.
      x: (isAll ? 0 : i + 1) * DOT_SPACING,
      selectsPage: ['cl', isAll ? 'all' : `${i}`],
    });
  }),
});

const SKILL_TYPE_TITLES = ['星陨', '雷电', '剑诀', '海灵'] as const;
export const DfComp = component('DfComp', 500, 50, {
  controllers: { df: ['0', '1', '2', '3'] },
  parts: SKILL_TYPE_TITLES.map((title, i) =>
    place(tab('SkillTab', p, 118, 50), { x: i * 124, title, selectsPage: ['df', `${i}`] }),
  ),
});
