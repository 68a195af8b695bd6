import type { ComponentSource } from '#kit';
import { art, button, component, darkText, disc, fineline, picture, place, tab, text } from '#kit';
import { jade as p } from '../palette.ts';
import { qualityColors, qualityPages } from './frames.ts';

// Filters above the list in the bag.

const DOT_SIZE = 50;
/** The dots fill the width of the list, so that they are easy to tap. */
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
/** Filter for fish and rods: one of seven qualities, or all. */
export const qualityFilter = component('ClComp', filterColors.length * DOT_SPACING, DOT_SIZE, {
  controllers: { cl: [...qualityPages, 'all'] },
  parts: filterColors.map((color, i) => {
    const isAll = i === qualityPages.length;
    return place(filterDot(isAll ? 'AllDot' : `QualityDot${i}`, color, isAll), {
      // The dot for all qualities is the first one.
      x: (isAll ? 0 : i + 1) * DOT_SPACING,
      selectsPage: ['cl', isAll ? 'all' : `${i}`],
    });
  }),
});

const SKILL_TYPE_TITLES = ['星陨', '雷电', '剑诀', '海灵'] as const;
/** Filter for skills, by their type. */
export const skillTypeFilter = component('DfComp', 500, 50, {
  controllers: { df: ['0', '1', '2', '3'] },
  parts: SKILL_TYPE_TITLES.map((title, i) =>
    place(tab('SkillTab', p, 118, 50), { x: i * 124, title, selectsPage: ['df', `${i}`] }),
  ),
});
