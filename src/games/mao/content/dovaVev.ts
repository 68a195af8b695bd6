/*
 * Joins the base, raid and goods components and pictures in one pack.
 */
import { pack } from '#kit';
import { baseComponents } from './base/index.ts';
import { goodsComponents, goodsPictures } from './goods/index.ts';
import { raidComponents, raidPictures } from './raid/index.ts';

/**
 * If both picture maps hold the same key, the goods picture wins, because it is spread last.
 */
export default pack({
  name: 'DovaVev',
  binderPrefix: 'Mao',
  id: 'cs2l4jq8',
  folder: 'subpack2/fgui',
  components: [...baseComponents, ...raidComponents, ...goodsComponents],
  pictures: { ...raidPictures, ...goodsPictures },
});
