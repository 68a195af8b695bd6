import type { ListSource } from '#kit';
import { list, tab } from '#kit';
import { camp } from '../palette.ts';

/** One kind of goods on a page of shop or warehouse: four letters must fit. */
const categoryTab = tab('KindTab', camp, 106, 54);

/** The kinds of goods of a page, side by side. */
export const categoryTabs = (options: Omit<ListSource, 'part' | 'item' | 'layout'>): ListSource =>
  list(categoryTab, {
    width: 106 * 7 + 4 * 6,
    height: 54,
    layout: 'row',
    gap: 4,
    scroll: 'none',
    ...options,
  });
