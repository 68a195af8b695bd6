/*
 * Turns a table of looks into one finished picture of the cat per skin. The names come from the
 * collection's own list, and each name is looked up in the table and passed to `cat`. The position
 * in that list gives the key, so the first name becomes `skin-1` and `skin-0` stays free for the
 * plain cat. Reordering the list or inserting a name in the middle would therefore move pictures
 * to other ids, while adding at the end leaves the existing ones alone. All pictures are drawn
 * when the module loads.
 */
import type { Art } from '#kit';
import type { SkinName } from '../../goods/collection/skinNames.ts';
import { skinNames } from '../../goods/collection/skinNames.ts';
import type { CatLook } from './cat.ts';
import { cat } from './cat.ts';

/** The cat without a skin. */
export const defaultCat: CatLook = { furColor: '#f2a54a', pattern: 'tabby' };

/**
 * The type asks for a look for each skin name, so a new name needs an entry here too. The order of
 * the entries doesn't matter, because they are found by name. Fields left out are up to `cat`. A
 * costume comes with its `costumeColor` in each entry that has one, and a pattern comes with its
 * `patternColor` except for some of the `tabby` cats. For example, 虎斑队长 names neither a pattern
 * colour nor an eye colour, while 小老虎 sets darker stripes of its own. Keep to this when adding a
 * look, or the picture depends on defaults that can't be seen here.
 */
const looksByName: Readonly<Record<SkinName, CatLook>> = {
  奶牛小兵: {
    furColor: '#fbf7f0',
    pattern: 'spots',
    patternColor: '#4a4550',
    costume: 'bell',
    costumeColor: '#e2493b',
  },
  虎斑队长: { furColor: '#b98f63', pattern: 'tabby', costume: 'scarf', costumeColor: '#3f8fd8' },
  暹罗特工: { furColor: '#f3e3c8', pattern: 'points', patternColor: '#6b4f42', eyeColor: '#5cc4ff' },
  三花医生: {
    furColor: '#fff8ee',
    pattern: 'patches',
    patternColor: '#f2a04a',
    costume: 'robe',
    costumeColor: '#e8f4fb',
  },
  黑猫夜行者: {
    furColor: '#464356',
    lightColor: '#6a6680',
    eyeColor: '#ffd23c',
    costume: 'cape',
    costumeColor: '#7a3fd0',
  },
  蓝猫水手: { furColor: '#8fa3b8', eyeColor: '#ffa62c', costume: 'shirt', costumeColor: '#2f6fc0' },
  橘猫飞行员: { furColor: '#f7a03c', pattern: 'tabby', costume: 'scarf', costumeColor: '#fff3dc' },
  熊猫侦察兵: {
    furColor: '#ffffff',
    pattern: 'mask',
    patternColor: '#4a4550',
    costume: 'overall',
    costumeColor: '#5d8a4a',
  },
  海盗船长: { furColor: '#c98a54', pattern: 'tabby', costume: 'patch', costumeColor: '#3a3440' },
  樱花剑客: { furColor: '#ffe3ea', costume: 'robe', costumeColor: '#f07aa4', eyeColor: '#d8467c' },
  忍者影喵: { furColor: '#e8c79a', costume: 'ninja', costumeColor: '#39405c', eyeColor: '#6fd08a' },
  宇航喵: { furColor: '#f7c06a', costume: 'space', costumeColor: '#f2f6fb', eyeColor: '#3f9fe8' },
  西装特工: {
    furColor: '#5a5668',
    lightColor: '#f5f2ee',
    pattern: 'tuxedo',
    patternColor: '#f5f2ee',
    costume: 'suit',
    costumeColor: '#2f3244',
  },
  工程师喵: { furColor: '#d9c0a0', costume: 'overall', costumeColor: '#3f78c9' },
  雪豹猎手: {
    furColor: '#e9eef5',
    pattern: 'spots',
    patternColor: '#8996a8',
    costume: 'scarf',
    costumeColor: '#5c7fa8',
    eyeColor: '#5cc4ff',
  },
  小老虎: { furColor: '#ffb02e', pattern: 'tabby', patternColor: '#5a3a20', lightColor: '#fffaf0' },
  草莓喵: { furColor: '#ff9fb4', costume: 'bell', costumeColor: '#5fb84f', eyeColor: '#d8304c' },
  薄荷喵: { furColor: '#a4ead0', costume: 'bell', costumeColor: '#ffffff', eyeColor: '#1f9a7a' },
  葡萄喵: { furColor: '#c3a0f5', pattern: 'half', patternColor: '#9a6fe0', eyeColor: '#5a2fb0' },
  超级喵侠: { furColor: '#f2b25c', costume: 'cape', costumeColor: '#e2302c', eyeColor: '#2f7fe0' },
  吸血鬼伯爵: { furColor: '#d8d4e4', costume: 'cape', costumeColor: '#8a1030', eyeColor: '#e2302c' },
  功夫喵: {
    furColor: '#fff3dc',
    pattern: 'patches',
    patternColor: '#e08a3c',
    costume: 'robe',
    costumeColor: '#ffc531',
  },
  街头说唱: { furColor: '#a5714a', costume: 'hood', costumeColor: '#7a5fd0', eyeColor: '#ffd23c' },
  墨镜大佬: { furColor: '#f5a04c', pattern: 'tabby', costume: 'glasses', costumeColor: '#2b2a38' },
  招财猫: {
    furColor: '#fffdf8',
    pattern: 'patches',
    patternColor: '#ffb02e',
    costume: 'bell',
    costumeColor: '#e2302c',
  },
  彩虹喵: {
    furColor: '#7fd0ff',
    pattern: 'half',
    patternColor: '#ff9fdf',
    costume: 'scarf',
    costumeColor: '#ffe14d',
  },
  机械喵: {
    furColor: '#b9c6d3',
    lightColor: '#e6edf4',
    pattern: 'mask',
    patternColor: '#5c6b7a',
    costume: 'space',
    costumeColor: '#8d9cae',
    eyeColor: '#3ce8ff',
  },
  恶魔喵: {
    furColor: '#d8404c',
    lightColor: '#ff9a8a',
    costume: 'cape',
    costumeColor: '#3a2440',
    eyeColor: '#ffd23c',
  },
  天使喵: { furColor: '#ffffff', costume: 'cape', costumeColor: '#d4ecff', eyeColor: '#5cc4ff' },
  黄金喵王: {
    furColor: '#ffcf3a',
    lightColor: '#fff3b0',
    costume: 'cape',
    costumeColor: '#d8304c',
    eyeColor: '#2f9a5a',
  },
};

/** "skin-0" is the cat without a skin. The other numbers are the ids of the skins. */
export const skinPictures: Readonly<Record<string, Art>> = {
  'skin-0': cat(defaultCat),
  ...Object.fromEntries(skinNames.map((name, i) => [`skin-${i + 1}`, cat(looksByName[name])])),
};
