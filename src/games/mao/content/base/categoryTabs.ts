import type { ListSource } from '#kit';
import { list, tab } from '#kit';
import { camp } from '../palette.ts';

/** The tab of a category in the shop and the warehouse. Four Chinese characters must fit. */
const categoryTab = tab('KindTab', camp, 106, 54);

/** The row of category tabs on a page. */
export const categoryTabs = (options: Omit<ListSource, 'part' | 'item' | 'layout'>): ListSource =>
  list(categoryTab, {
    width: 106 * 7 + 4 * 6,
    height: 54,
    layout: 'row',
    gap: 4,
    scroll: 'none',
    ...options,
  });
