/*
 * Lays out the two screens on which the world is played: one of 1280 by 720 for a single player,
 * and one split into two halves that are 640 wide. In both, the empty layers for the world come
 * first and the controls get the higher indexes. In the split screen each half has its own
 * controls, and `sharedDuoControls` lies across both for what belongs to neither player alone.
 */
import {
  component,
  hudButton,
  icon,
  pauseButtonPlacement,
  pinnedCenter,
  pinnedRight,
  place,
  shape,
} from '#kit';
import { duoHuds } from '../hud/duoHud.ts';
import { gameUI } from '../hud/gameUI.ts';
import { menuButton } from '../hud/hudParts.ts';
import { duoMoneyLabel } from '../hud/money.ts';
import { wild } from '../palette.ts';

/**
 * Covers the full screen but starts without parts. It lets clicks through and is found as "game"
 * in the window.
 */
const mapLayer = component('WorldLayer', 1280, 720, { clickThrough: true, parts: [] });

export const soloGameWnd = component('GameWnd', 1280, 720, {
  parts: [
    place(mapLayer, { name: 'game', index: 0 }),
    place(gameUI, { name: 'gameUI', index: 1, pin: ['stretch', 'stretch'] }),
  ],
});

/**
 * The line and the background of the money share this colour, so they merge into one shape. Both
 * are centred on 640, where the second half begins: 637 + 6 / 2 and 422 + 436 / 2.
 */
const DIVIDER_COLOR = '#1d2b2a';

/** The controls that both players share. */
export const sharedDuoControls = component('GameDbUI', 1280, 720, {
  clickThrough: true,
  parts: [
    shape('rect', {
      name: 'middle',
      index: 0,
      x: 637,
      width: 6,
      height: 720,
      color: DIVIDER_COLOR,
      ...pinnedCenter,
    }),
    // The background of the shared coins and diamonds, in the middle between the two halves.
    shape('rect', {
      x: 422,
      y: -18,
      width: 436,
      height: 84,
      radius: 18,
      color: DIVIDER_COLOR,
      ...pinnedCenter,
    }),
    place(hudButton('DuoPause', wild, 'pause', 64), { index: 2, ...pauseButtonPlacement }),
    place(duoMoneyLabel, { name: 'coin', index: 3, x: 440, y: 8, ...pinnedCenter }),
    place(duoMoneyLabel, {
      name: 'diamond',
      index: 4,
      x: 660,
      y: 8,
      ...pinnedCenter,
      initialPages: { c1: 'diamond' },
    }),
    place(menuButton('DuoToTrial', '#b8503f', icon('noto:skull', 48), '试炼'), {
      name: 'btnFb',
      index: 5,
      x: 1130,
      y: 50,
      ...pinnedRight,
    }),
  ],
});

/**
 * Clips its content, unlike `mapLayer`, because a world wider than 640 would otherwise show in the
 * other player's half.
 */
const halfMapLayer = component('HalfWorld', 640, 720, { clickThrough: true, clipsContent: true, parts: [] });

/** `SplitScreenHalf` adjusts the two halves to the width of the screen. */
export const duoGameWnd = component('GameDbWnd', 1280, 720, {
  parts: [
    place(halfMapLayer, { name: 'game1', index: 0 }),
    place(halfMapLayer, { name: 'game2', index: 1, x: 640 }),
    place(duoHuds[0], { name: 'gameUI1', index: 2 }),
    place(duoHuds[1], { name: 'gameUI2', index: 3, x: 640 }),
    place(sharedDuoControls, { name: 'gameUI', index: 4, pin: ['stretch', 'stretch'] }),
  ],
});
