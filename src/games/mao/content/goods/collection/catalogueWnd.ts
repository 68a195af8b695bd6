/*
 * Sets a single-select column of category tabs beside a wrapping list of goods. Both lists start
 * empty and scroll on their own.
 */
import { component, list, pinToCenter, tab } from '#kit';
import { camp } from '../../palette.ts';
import { catalogueItem } from '../items.ts';
import { screenFrame } from './frame.ts';

/**
 * Both lists start at y 170 and end at 676, which is 24 above the lower edge of the frame at 700.
 */
const LIST_HEIGHT = 506;

/** The catalogue of all goods, by category. */
export const catalogueWnd = component('CatalogueWnd', 1280, 720, {
  parts: pinToCenter([
    ...screenFrame('Catalogue', '图鉴'),
    list(tab('CatalogueTab', camp, 180), {
      name: 'menuList',
      x: 80,
      y: 170,
      width: 184,
      height: LIST_HEIGHT,
      layout: 'column',
      gap: 8,
      scroll: 'y',
      select: 'single',
    }),
    list(catalogueItem, {
      name: 'itemList',
      x: 284,
      y: 170,
      width: 918,
      height: LIST_HEIGHT,
      layout: 'flow',
      gap: 8,
      lineGap: 10,
      scroll: 'y',
      select: 'none',
    }),
  ]),
});
