import type { Color, FishColors, FishOutlineName } from '#kit';
import type { CreatureName } from './creatures.ts';

export interface Species extends FishColors {
  readonly form: FishOutlineName | CreatureName;
  /** Length of the fish in the sea, px. */
  readonly length: number;
}

type SpeciesRow = readonly [
  drawingNumber: number,
  form: Species['form'],
  length: number,
  color: Color,
  options?: Omit<Species, 'form' | 'length' | 'color'>,
];

const speciesRows: readonly SpeciesRow[] = [
  // Open ocean
  [0, 'needle', 96, '#5fa8c4', { belly: '#eef6f4' }], // 鳀鱼
  [1, 'herring', 104, '#4f8fd0', { belly: '#f2f7fa', marks: ['spots', '#2c4f86'] }], // 沙丁鱼
  [16, 'urchin', 92, '#6b4a8c', { belly: '#8a66ad', fins: '#4a3068' }], // 海胆
  [8, 'tuna', 128, '#3fae9b', { belly: '#f3f6e8', marks: ['waves', '#1f5a5c'] }], // 鲭鱼
  [2, 'needle', 140, '#3f6fb8', { belly: '#e3ecf2', fins: '#e8b84a', marks: ['line', '#9fd0ee'] }], // 秋刀鱼
  [9, 'puffer', 112, '#f0b94a', { belly: '#fff6dc', marks: ['spots', '#8a5a24'] }], // 河豚
  [3, 'trout', 154, '#b49a5c', { belly: '#f4ecd2', marks: ['dots', '#7c6232'] }], // 鳕鱼
  [10, 'viperfish', 154, '#3c4a72', { belly: '#52639a', fins: '#2c3656', angry: true }], // 蝰鱼
  [11, 'sword', 194, '#4a78c8', { belly: '#e9f0f6' }], // 剑鱼
  [12, 'tuna', 174, '#35558f', { belly: '#dfe7ec', fins: '#f2c33c' }], // 金枪鱼
  [13, 'ray', 174, '#7a8fb0', { fins: '#5c6f90', marks: ['dots', '#dbe8f4'] }], // 鳐鱼
  [14, 'mahi', 186, '#4fb85a', { belly: '#ffe25c', fins: '#2f8fd0', marks: ['spots', '#2f74c0'] }], // 鬼头刀
  [4, 'hammerhead', 214, '#8c9aa8', { belly: '#f1f3f2' }], // 锤头鲨
  [5, 'shark', 244, '#6f8ea6', { belly: '#ffffff', angry: true }], // 大白鲨
  [15, 'chimaera', 244, '#9a8cc8', { belly: '#e6def6', fins: '#7866ac', marks: ['line', '#d9cdf8'] }], // 鬼鲨
  [6, 'oarfish', 274, '#c9d4dc', { fins: '#f0503c', marks: ['spots', '#7f90a2'] }], // 皇带鱼
  [17, 'winged', 180, '#5f86a8', { belly: '#ffffff', fins: '#f7f1dc', marks: ['scales', '#35587a'] }], // 文鳐鱼
  [18, 'mooDragon', 204, '#fbf6ea', { belly: '#ffd9cf', fins: '#f08a7a', marks: ['patches', '#3c3436'] }], // 哞龙
  [19, 'phoenixCarp', 226, '#ff7a3c', { belly: '#fff0d6', fins: '#ffc23c', marks: ['patches', '#fff6ea'] }], // 凤翼锦头鲤
  [
    20,
    'carp',
    300,
    '#c8283c',
    { belly: '#ff9a6a', fins: '#7c1830', marks: ['scales', '#ffc85a'], angry: true },
  ], // 横公鱼
  [21, 'kun', 274, '#3c4fa8', { belly: '#a8c4ff', fins: '#6a7fe0', marks: ['stars', '#fff3a8'] }], // 吾鲲

  // River mouth
  [101, 'bream', 84, '#c9bd8c', { belly: '#fbf6e2', fins: '#a8965c' }], // 小板鲫
  [102, 'herring', 96, '#a85a34', { belly: '#f0c08a', fins: '#7c3c20' }], // 栗枣鱼
  [103, 'carp', 116, '#66707c', { belly: '#dfe2dc', marks: ['blotches', '#48505c'] }], // 鳙鱼
  [104, 'bream', 124, '#8fa4ac', { belly: '#f4f7f4', fins: '#5f727c', marks: ['scales', '#66808c'] }], // 鳊鱼
  [105, 'carp', 136, '#b9cad2', { belly: '#ffffff', fins: '#8ca2ae' }], // 鲢鱼
  [106, 'trout', 150, '#9aa84c', { belly: '#f7f2cc', fins: '#748034', marks: ['scales', '#6c7a30'] }], // 草鱼
  [107, 'catfish', 164, '#5c5a4c', { belly: '#d8d0b0', marks: ['blotches', '#444238'] }], // 大鲶鱼
  [108, 'pike', 164, '#4c5440', { belly: '#dcdcc0', marks: ['blotches', '#2c3226'] }], // 黑鱼
  [109, 'pike', 162, '#a8c0cc', { belly: '#ffffff', fins: '#e07858' }], // 翘嘴
  [110, 'bass', 160, '#d8b04a', { belly: '#fdf3cf', marks: ['blotches', '#6c4a24'] }], // 鳜鱼
  [111, 'carp', 186, '#2f4c66', { belly: '#9fb6c4', fins: '#22384e', marks: ['scales', '#1c3248'] }], // 青鱼
  [112, 'bass', 180, '#7c9a84', { belly: '#f2f6ea', marks: ['dots', '#3a5444'] }], // 鲈鱼
  [113, 'pike', 190, '#c8a83c', { belly: '#fff7d2', fins: '#f08c3c', marks: ['line', '#fff0a0'] }], // 鳡鱼
  [
    114,
    'pike',
    236,
    '#5c8a44',
    { belly: '#f1f0c8', fins: '#c86a3c', marks: ['dots', '#e2e68c'], angry: true },
  ], // 狗鱼
  [115, 'trout', 182, '#6aa08c', { belly: '#f6f4ee', marks: ['trout', '#f0708c'] }], // 虹鳟
  [116, 'trout', 190, '#d8503c', { belly: '#ffc4a4', fins: '#5c7a44', marks: ['spots', '#8c2c28'] }], // 大马哈鱼
  [117, 'giant', 240, '#6c7c74', { belly: '#d4d8c8', fins: '#c83c38', marks: ['scales', '#d0484a'] }], // 巨骨舌鱼
  [118, 'paddlefish', 240, '#7c8ca8', { belly: '#e9ecf2', marks: ['dots', '#5a6a88'] }], // 匙吻鲟
  [119, 'tuna', 230, '#b4c8d4', { belly: '#ffffff', fins: '#5c7c94', marks: ['scales', '#7c98ac'] }], // 大海鲢
  [120, 'bass', 240, '#7a6448', { belly: '#d9c6a0', fins: '#5a4630', marks: ['spots', '#d8bc84'] }], // 龙趸
  [121, 'sunfish', 218, '#94a8b8', { belly: '#e4ebee', fins: '#74889a', marks: ['dots', '#dce6ea'] }], // 翻车鱼
  [122, 'shark', 258, '#7c9484', { belly: '#f6f4e4', marks: ['bars', '#4c6456'], angry: true }], // 虎鲨
  [123, 'megamouth', 268, '#6c6484', { belly: '#f2e9ee', fins: '#574f70', marks: ['dots', '#8c84a4'] }], // 巨口鲨
  [124, 'squid', 280, '#d84c5c', { fins: '#b4384c', marks: ['dots', '#ff9a9a'] }], // 大王乌贼

  // Under the ice
  [131, 'trout', 104, '#bfe4ee', { belly: '#ffffff', fins: '#94cadc', marks: ['bars', '#9cd2e4'] }], // 冰鱼
  [132, 'needle', 104, '#c8ccf0', { belly: '#ffffff', fins: '#a0a8dc' }], // 南极银鱼
  [133, 'bass', 132, '#8c6a78', { belly: '#f2dce0', marks: ['bars', '#6c4c5c'] }], // 南极鳕鱼
  [134, 'eel', 170, '#3f9c8c', { belly: '#f6e28c', fins: '#f0b43c', marks: ['spots', '#ffd65c'] }], // 帝鳗
  [135, 'penguin', 130, '#3a4660', { belly: '#ffffff', fins: '#ff9e3c' }], // 企鹅
  [136, 'pike', 174, '#5a5c70', { belly: '#c8c8d4', marks: ['spots', '#3c3e52'], angry: true }], // 犬牙鱼
  [137, 'opah', 186, '#f0685a', { belly: '#ffc0a8', fins: '#d8283c', marks: ['dots', '#ffffff'] }], // 月鱼
  [138, 'shark', 226, '#4a6ca8', { belly: '#eef4fa' }], // 鼠鲨
  [139, 'shark', 250, '#7c7264', { belly: '#a89c8a', fins: '#645a4e', marks: ['blotches', '#685e52'] }], // 睡鲨
  [140, 'squid', 268, '#a85cc0', { fins: '#8440a0', marks: ['spots', '#d89cf0'], angry: true }], // 大王酸浆鱿
  [141, 'dragon', 294, '#f2b430', { belly: '#fff0b0', fins: '#e8482c', marks: ['scales', '#c87c18'] }], // 神龙
];

/** All fish by the number of their drawing, for example 121 for the fish with the cutting view `FishKill121`. */
export const speciesByDrawing: ReadonlyMap<number, Species> = new Map(
  speciesRows.map(([drawingNumber, form, length, color, options]) => [
    drawingNumber,
    { form, length, color, ...options },
  ]),
);
