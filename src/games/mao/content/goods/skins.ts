import type { Art } from '#kit';
import type { SkinName } from '../../goods/collection/skinNames.ts';
import { skinNames } from '../../goods/collection/skinNames.ts';
import type { CatLook } from './cat.ts';
import { cat } from './cat.ts';

/** The cat without a skin. */
export const defaultCat: CatLook = { fur: '#f2a54a', pattern: 'tabby' };

const looksByName: Readonly<Record<SkinName, CatLook>> = {
  奶牛小兵: { fur: '#fbf7f0', pattern: 'spots', marks: '#4a4550', costume: 'bell', coat: '#e2493b' },
  虎斑队长: { fur: '#b98f63', pattern: 'tabby', costume: 'scarf', coat: '#3f8fd8' },
  暹罗特工: { fur: '#f3e3c8', pattern: 'points', marks: '#6b4f42', eyes: '#5cc4ff' },
  三花医生: { fur: '#fff8ee', pattern: 'patches', marks: '#f2a04a', costume: 'robe', coat: '#e8f4fb' },
  黑猫夜行者: { fur: '#464356', light: '#6a6680', eyes: '#ffd23c', costume: 'cape', coat: '#7a3fd0' },
  蓝猫水手: { fur: '#8fa3b8', eyes: '#ffa62c', costume: 'shirt', coat: '#2f6fc0' },
  橘猫飞行员: { fur: '#f7a03c', pattern: 'tabby', costume: 'scarf', coat: '#fff3dc' },
  熊猫侦察兵: { fur: '#ffffff', pattern: 'mask', marks: '#4a4550', costume: 'overall', coat: '#5d8a4a' },
  海盗船长: { fur: '#c98a54', pattern: 'tabby', costume: 'patch', coat: '#3a3440' },
  樱花剑客: { fur: '#ffe3ea', costume: 'robe', coat: '#f07aa4', eyes: '#d8467c' },
  忍者影喵: { fur: '#e8c79a', costume: 'ninja', coat: '#39405c', eyes: '#6fd08a' },
  宇航喵: { fur: '#f7c06a', costume: 'space', coat: '#f2f6fb', eyes: '#3f9fe8' },
  西装特工: {
    fur: '#5a5668',
    light: '#f5f2ee',
    pattern: 'tuxedo',
    marks: '#f5f2ee',
    costume: 'suit',
    coat: '#2f3244',
  },
  工程师喵: { fur: '#d9c0a0', costume: 'overall', coat: '#3f78c9' },
  雪豹猎手: {
    fur: '#e9eef5',
    pattern: 'spots',
    marks: '#8996a8',
    costume: 'scarf',
    coat: '#5c7fa8',
    eyes: '#5cc4ff',
  },
  小老虎: { fur: '#ffb02e', pattern: 'tabby', marks: '#5a3a20', light: '#fffaf0' },
  草莓喵: { fur: '#ff9fb4', costume: 'bell', coat: '#5fb84f', eyes: '#d8304c' },
  薄荷喵: { fur: '#a4ead0', costume: 'bell', coat: '#ffffff', eyes: '#1f9a7a' },
  葡萄喵: { fur: '#c3a0f5', pattern: 'half', marks: '#9a6fe0', eyes: '#5a2fb0' },
  超级喵侠: { fur: '#f2b25c', costume: 'cape', coat: '#e2302c', eyes: '#2f7fe0' },
  吸血鬼伯爵: { fur: '#d8d4e4', costume: 'cape', coat: '#8a1030', eyes: '#e2302c' },
  功夫喵: { fur: '#fff3dc', pattern: 'patches', marks: '#e08a3c', costume: 'robe', coat: '#ffc531' },
  街头说唱: { fur: '#a5714a', costume: 'hood', coat: '#7a5fd0', eyes: '#ffd23c' },
  墨镜大佬: { fur: '#f5a04c', pattern: 'tabby', costume: 'glasses', coat: '#2b2a38' },
  招财猫: { fur: '#fffdf8', pattern: 'patches', marks: '#ffb02e', costume: 'bell', coat: '#e2302c' },
  彩虹喵: { fur: '#7fd0ff', pattern: 'half', marks: '#ff9fdf', costume: 'scarf', coat: '#ffe14d' },
  机械喵: {
    fur: '#b9c6d3',
    light: '#e6edf4',
    pattern: 'mask',
    marks: '#5c6b7a',
    costume: 'space',
    coat: '#8d9cae',
    eyes: '#3ce8ff',
  },
  恶魔喵: { fur: '#d8404c', light: '#ff9a8a', costume: 'cape', coat: '#3a2440', eyes: '#ffd23c' },
  天使喵: { fur: '#ffffff', costume: 'cape', coat: '#d4ecff', eyes: '#5cc4ff' },
  黄金喵王: { fur: '#ffcf3a', light: '#fff3b0', costume: 'cape', coat: '#d8304c', eyes: '#2f9a5a' },
};

/** "skin-0" is the cat without a skin. The other numbers are the ids of the skins. */
export const skinPictures: Readonly<Record<string, Art>> = {
  'skin-0': cat(defaultCat),
  ...Object.fromEntries(skinNames.map((name, i) => [`skin-${i + 1}`, cat(looksByName[name])])),
};
