import type { Art, Color } from '#kit';
import { at, compose, icon, roundButtonFace } from '#kit';

/** 快速收线 提竿 左右遛鱼 点水 画圈 沉钩 飞线 回旋收线 弓步拉 惊雷竿 缠龙线 破浪 钓龙诀 */
const methodIcons: readonly (readonly [string, Color])[] = [
  ['fishing-pole', '#4b8fd8'],
  ['fishing-hook', '#f0823c'],
  ['fishing', '#3fae7a'],
  ['fishing-lure', '#4bb4c8'],
  ['spinning-ribbons', '#9a6ad0'],
  ['fishing-jig', '#5f6fb8'],
  ['spearfishing', '#e0508a'],
  ['spinning-wheel', '#3f9a9a'],
  ['pull', '#c8763c'],
  ['lightning-arc', '#e8a82c'],
  ['spinal-coil', '#7a5ad8'],
  ['big-wave', '#2f8fd0'],
  ['dragon-head', '#d8403c'],
];

const BUTTON_SIZE = 84;

const methodPicture = ([iconName, color]: readonly [string, Color]): Art =>
  compose(roundButtonFace(color, BUTTON_SIZE), at(14, 12, icon(`game-icons:${iconName}`, 56, '#ffffff')));

/** "ff1" to "ff13", after the ids in the table. */
export const methodPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  methodIcons.map((look, i) => [`ff${i + 1}`, methodPicture(look)]),
);
