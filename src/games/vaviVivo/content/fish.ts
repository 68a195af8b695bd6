import type { Art, FishColors, FishOutlineName } from '#kit';
import { artAt, drawFish, figureArt, fishOutlines, mirrored, turtle } from '#kit';

type FishDrawing = readonly [outline: FishOutlineName, length: number, colors: FishColors];

/** Drawings of the fish, by their `icon` in the table. */
// biome-ignore format: one fish per line
const fishDrawings: Readonly<Record<string, FishDrawing>> = {
  // 白条 鲫鱼 泥鳅 鲤鱼
  1: ['needle', 96, { color: '#9fc4d0', bellyColor: '#ffffff' }],
  2: ['bream', 92, { color: '#8f9a72', bellyColor: '#f6f0d4', marks: ['scales', '#6d7854'] }],
  3: ['eel', 104, { color: '#8a6a42', bellyColor: '#e8cf98', marks: ['spots', '#5c4427'] }],
  4: ['carp', 116, { color: '#cf8a3c', bellyColor: '#ffe9bd', finColor: '#b8602c', marks: ['scales', '#a5682a'] }],
  // 黄颡鱼 鳊鱼 草鱼 鳜鱼
  5: ['catfish', 110, { color: '#d8a92e', bellyColor: '#fff2b8', marks: ['blotches', '#6c5320'] }],
  6: ['bream', 112, { color: '#7f98ac', bellyColor: '#f2f6f6', finColor: '#56697c', marks: ['scales', '#5f7890'] }],
  7: ['trout', 126, { color: '#93a552', bellyColor: '#f8f3cf', marks: ['scales', '#6f8038'] }],
  8: ['bass', 124, { color: '#d3a648', bellyColor: '#fdf1cc', marks: ['blotches', '#6a4824'] }],
  // 鲢鱼 鲶鱼 黑鱼 翘嘴
  9: ['carp', 128, { color: '#b4c8d2', bellyColor: '#ffffff', finColor: '#8399a8' }],
  10: ['catfish', 136, { color: '#5d5a68', bellyColor: '#d6cfd4', marks: ['blotches', '#454250'] }],
  11: ['pike', 140, { color: '#4d5a44', bellyColor: '#dfe0c4', marks: ['blotches', '#2d3828'] }],
  12: ['pike', 140, { color: '#a9c4d2', bellyColor: '#ffffff', finColor: '#e2745a' }],
  // 青鱼 鲟鱼 锦鲤 鳡鱼
  13: ['carp', 142, { color: '#2f5068', bellyColor: '#a3bac8', finColor: '#213a4e', marks: ['scales', '#1b3448'] }],
  14: ['paddlefish', 146, { color: '#7f7a9c', bellyColor: '#ece9f2', marks: ['dots', '#5d587c'] }],
  15: ['carp', 142, { color: '#fff4ea', bellyColor: '#ffffff', finColor: '#ffd9c4', marks: ['patches', '#f0583a'] }],
  16: ['pike', 148, { color: '#c9a53a', bellyColor: '#fff6d0', finColor: '#f0843a', marks: ['line', '#fff0a0'] }],
  // 巨骨舌鱼
  17: ['giant', 150, { color: '#667a72', bellyColor: '#d6dacb', finColor: '#c83a38', marks: ['scales', '#d2484a'] }],
  // 凤尾锦鲤 深潭龙王
  102: ['mahi', 176, { color: '#ff7a4a', bellyColor: '#fff0d8', finColor: '#ffc04a', marks: ['patches', '#fff6ea'] }],
  103: ['oarfish', 300, { color: '#f0b436', bellyColor: '#fff0b4', finColor: '#e8482e', marks: ['scales', '#c67c1a'], angry: true }],
};

/** 老甲鱼. The drawing of a turtle has empty margins for its animations. They are cropped here. */
const oldTurtleArt = artAt(
  -74,
  -96,
  152,
  112,
  figureArt(turtle(), { color: '#7f9a4a' }, { hiddenSlots: ['shadow'] }).svg,
);

/** The keys are "yu" (Chinese for fish) and the fish's `icon` in the table. All fish look to the left. */
export const fishPictures: Readonly<Record<string, Art>> = {
  yu101: mirrored(oldTurtleArt),
  ...Object.fromEntries(
    Object.entries(fishDrawings).map(([icon, [outline, length, colors]]) => [
      `yu${icon}`,
      mirrored(drawFish(fishOutlines[outline], length, colors)),
    ]),
  ),
};
