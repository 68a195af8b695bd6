/*
 * Turns a compact table of fish into a map from drawing number to species. `pictures.ts` draws one
 * picture for each entry, and `cuttingViews.ts` looks fish up by the number at the end of
 * `KillComp`; a record whose number has no row here gets no cutting view. Numbers must be unique,
 * because a later row silently replaces an earlier one in the map. The number 7 must stay unused
 * too: `pictureNameOf` turns 6 into `y7`, and 7 would get the same name.
 */
import type { Color, FishColors, FishOutlineName } from '#kit';
import type { CreatureName } from './creatures.ts';

/**
 * One object carries both shape and colours: `drawSpecies` uses it to find the outline and then
 * hands it on whole as the colours. Write colours with six hex digits, since `skinColorPicker`
 * compares them by cutting out three pairs of digits; `#fff` would leave nothing for the third
 * pair and make the distance NaN. `length` matters only for the picture in the sea. The cutting
 * board takes its own length, which is why the sea monsters in `cleaningViews.ts` can set it to 0.
 */
export interface Species extends FishColors {
  /**
   * Selects the outline and also the pieces cut off on the board: `dragon` gets `yln8`, while
   * `carp` is not listed in `pieceFormByFish` and falls back to round scales, `yln1`. Species may
   * share a form; drawings 5, 122, 138 and 139 are all `shark` and differ in colours, marks and
   * length.
   */
  readonly form: FishOutlineName | CreatureName;
  /** Length of the fish in the sea, px. */
  readonly length: number;
}

/**
 * One fish as a tuple, read by position. The drawing number and the length are both plain numbers,
 * so the compiler does not notice if they are swapped. `Omit` keeps `form`, `length` and `color`
 * out of the options, which are spread last and would otherwise override the columns. For example,
 * the row starting 2, `needle`, 140 is stored under key 2 with length 140, and its picture is
 * named `y3`. A row may leave out the options, as spreading undefined adds nothing.
 */
type SpeciesRow = readonly [
  drawingNumber: number,
  form: Species['form'],
  length: number,
  color: Color,
  options?: Omit<Species, 'form' | 'length' | 'color'>,
];

// biome-ignore format: one fish per line
const speciesRows: readonly SpeciesRow[] = [
  // Open ocean
  [0, 'needle', 96, '#5fa8c4', { bellyColor: '#eef6f4' }], // 鳀鱼
  [1, 'herring', 104, '#4f8fd0', { bellyColor: '#f2f7fa', marks: ['spots', '#2c4f86'] }], // 沙丁鱼
  [16, 'urchin', 92, '#6b4a8c', { bellyColor: '#8a66ad', finColor: '#4a3068' }], // 海胆
  [8, 'tuna', 128, '#3fae9b', { bellyColor: '#f3f6e8', marks: ['waves', '#1f5a5c'] }], // 鲭鱼
  [2, 'needle', 140, '#3f6fb8', { bellyColor: '#e3ecf2', finColor: '#e8b84a', marks: ['line', '#9fd0ee'] }], // 秋刀鱼
  [9, 'puffer', 112, '#f0b94a', { bellyColor: '#fff6dc', marks: ['spots', '#8a5a24'] }], // 河豚
  [3, 'trout', 154, '#b49a5c', { bellyColor: '#f4ecd2', marks: ['dots', '#7c6232'] }], // 鳕鱼
  [10, 'viperfish', 154, '#3c4a72', { bellyColor: '#52639a', finColor: '#2c3656', angry: true }], // 蝰鱼
  [11, 'sword', 194, '#4a78c8', { bellyColor: '#e9f0f6' }], // 剑鱼
  [12, 'tuna', 174, '#35558f', { bellyColor: '#dfe7ec', finColor: '#f2c33c' }], // 金枪鱼
  [13, 'ray', 174, '#7a8fb0', { finColor: '#5c6f90', marks: ['dots', '#dbe8f4'] }], // 鳐鱼
  [14, 'mahi', 186, '#4fb85a', { bellyColor: '#ffe25c', finColor: '#2f8fd0', marks: ['spots', '#2f74c0'] }], // 鬼头刀
  [4, 'hammerhead', 214, '#8c9aa8', { bellyColor: '#f1f3f2' }], // 锤头鲨
  [5, 'shark', 244, '#6f8ea6', { bellyColor: '#ffffff', angry: true }], // 大白鲨
  [15, 'chimaera', 244, '#9a8cc8', { bellyColor: '#e6def6', finColor: '#7866ac', marks: ['line', '#d9cdf8'] }], // 鬼鲨
  [6, 'oarfish', 274, '#c9d4dc', { finColor: '#f0503c', marks: ['spots', '#7f90a2'] }], // 皇带鱼
  [17, 'winged', 180, '#5f86a8', { bellyColor: '#ffffff', finColor: '#f7f1dc', marks: ['scales', '#35587a'] }], // 文鳐鱼
  [18, 'mooDragon', 204, '#fbf6ea', { bellyColor: '#ffd9cf', finColor: '#f08a7a', marks: ['patches', '#3c3436'] }], // 哞龙
  [19, 'phoenixCarp', 226, '#ff7a3c', { bellyColor: '#fff0d6', finColor: '#ffc23c', marks: ['patches', '#fff6ea'] }], // 凤翼锦头鲤
  [20, 'carp', 300, '#c8283c', { bellyColor: '#ff9a6a', finColor: '#7c1830', marks: ['scales', '#ffc85a'], angry: true }], // 横公鱼
  [21, 'kun', 274, '#3c4fa8', { bellyColor: '#a8c4ff', finColor: '#6a7fe0', marks: ['stars', '#fff3a8'] }], // 吾鲲

  // River mouth
  [101, 'bream', 84, '#c9bd8c', { bellyColor: '#fbf6e2', finColor: '#a8965c' }], // 小板鲫
  [102, 'herring', 96, '#a85a34', { bellyColor: '#f0c08a', finColor: '#7c3c20' }], // 栗枣鱼
  [103, 'carp', 116, '#66707c', { bellyColor: '#dfe2dc', marks: ['blotches', '#48505c'] }], // 鳙鱼
  [104, 'bream', 124, '#8fa4ac', { bellyColor: '#f4f7f4', finColor: '#5f727c', marks: ['scales', '#66808c'] }], // 鳊鱼
  [105, 'carp', 136, '#b9cad2', { bellyColor: '#ffffff', finColor: '#8ca2ae' }], // 鲢鱼
  [106, 'trout', 150, '#9aa84c', { bellyColor: '#f7f2cc', finColor: '#748034', marks: ['scales', '#6c7a30'] }], // 草鱼
  [107, 'catfish', 164, '#5c5a4c', { bellyColor: '#d8d0b0', marks: ['blotches', '#444238'] }], // 大鲶鱼
  [108, 'pike', 164, '#4c5440', { bellyColor: '#dcdcc0', marks: ['blotches', '#2c3226'] }], // 黑鱼
  [109, 'pike', 162, '#a8c0cc', { bellyColor: '#ffffff', finColor: '#e07858' }], // 翘嘴
  [110, 'bass', 160, '#d8b04a', { bellyColor: '#fdf3cf', marks: ['blotches', '#6c4a24'] }], // 鳜鱼
  [111, 'carp', 186, '#2f4c66', { bellyColor: '#9fb6c4', finColor: '#22384e', marks: ['scales', '#1c3248'] }], // 青鱼
  [112, 'bass', 180, '#7c9a84', { bellyColor: '#f2f6ea', marks: ['dots', '#3a5444'] }], // 鲈鱼
  [113, 'pike', 190, '#c8a83c', { bellyColor: '#fff7d2', finColor: '#f08c3c', marks: ['line', '#fff0a0'] }], // 鳡鱼
  [114, 'pike', 236, '#5c8a44', { bellyColor: '#f1f0c8', finColor: '#c86a3c', marks: ['dots', '#e2e68c'], angry: true }], // 狗鱼
  [115, 'trout', 182, '#6aa08c', { bellyColor: '#f6f4ee', marks: ['trout', '#f0708c'] }], // 虹鳟
  [116, 'trout', 190, '#d8503c', { bellyColor: '#ffc4a4', finColor: '#5c7a44', marks: ['spots', '#8c2c28'] }], // 大马哈鱼
  [117, 'giant', 240, '#6c7c74', { bellyColor: '#d4d8c8', finColor: '#c83c38', marks: ['scales', '#d0484a'] }], // 巨骨舌鱼
  [118, 'paddlefish', 240, '#7c8ca8', { bellyColor: '#e9ecf2', marks: ['dots', '#5a6a88'] }], // 匙吻鲟
  [119, 'tuna', 230, '#b4c8d4', { bellyColor: '#ffffff', finColor: '#5c7c94', marks: ['scales', '#7c98ac'] }], // 大海鲢
  [120, 'bass', 240, '#7a6448', { bellyColor: '#d9c6a0', finColor: '#5a4630', marks: ['spots', '#d8bc84'] }], // 龙趸
  [121, 'sunfish', 218, '#94a8b8', { bellyColor: '#e4ebee', finColor: '#74889a', marks: ['dots', '#dce6ea'] }], // 翻车鱼
  [122, 'shark', 258, '#7c9484', { bellyColor: '#f6f4e4', marks: ['bars', '#4c6456'], angry: true }], // 虎鲨
  [123, 'megamouth', 268, '#6c6484', { bellyColor: '#f2e9ee', finColor: '#574f70', marks: ['dots', '#8c84a4'] }], // 巨口鲨
  [124, 'squid', 280, '#d84c5c', { finColor: '#b4384c', marks: ['dots', '#ff9a9a'] }], // 大王乌贼

  // Under the ice
  [131, 'trout', 104, '#bfe4ee', { bellyColor: '#ffffff', finColor: '#94cadc', marks: ['bars', '#9cd2e4'] }], // 冰鱼
  [132, 'needle', 104, '#c8ccf0', { bellyColor: '#ffffff', finColor: '#a0a8dc' }], // 南极银鱼
  [133, 'bass', 132, '#8c6a78', { bellyColor: '#f2dce0', marks: ['bars', '#6c4c5c'] }], // 南极鳕鱼
  [134, 'eel', 170, '#3f9c8c', { bellyColor: '#f6e28c', finColor: '#f0b43c', marks: ['spots', '#ffd65c'] }], // 帝鳗
  [135, 'penguin', 130, '#3a4660', { bellyColor: '#ffffff', finColor: '#ff9e3c' }], // 企鹅
  [136, 'pike', 174, '#5a5c70', { bellyColor: '#c8c8d4', marks: ['spots', '#3c3e52'], angry: true }], // 犬牙鱼
  [137, 'opah', 186, '#f0685a', { bellyColor: '#ffc0a8', finColor: '#d8283c', marks: ['dots', '#ffffff'] }], // 月鱼
  [138, 'shark', 226, '#4a6ca8', { bellyColor: '#eef4fa' }], // 鼠鲨
  [139, 'shark', 250, '#7c7264', { bellyColor: '#a89c8a', finColor: '#645a4e', marks: ['blotches', '#685e52'] }], // 睡鲨
  [140, 'squid', 268, '#a85cc0', { finColor: '#8440a0', marks: ['spots', '#d89cf0'], angry: true }], // 大王酸浆鱿
  [141, 'dragon', 294, '#f2b430', { bellyColor: '#fff0b0', finColor: '#e8482c', marks: ['scales', '#c87c18'] }], // 神龙
];

/** All fish by the number of their drawing, for example 121 for the fish with the cutting view `FishKill121`. */
export const speciesByDrawing: ReadonlyMap<number, Species> = new Map(
  speciesRows.map(([drawingNumber, form, length, color, options]) => [
    drawingNumber,
    { form, length, color, ...options },
  ]),
);
