/*
 * Fills the package with empty components so that these names exist in it. Small helpers build
 * them from a name, and a single exported list collects them.
 */
import { button, component, place, shape } from '#kit';

// The package has these under their names, but no window shows them.

const marks = (name: string, count: number) =>
  component(name, 1280, 720, {
    parts: [
      shape('none', { name: 'player', index: 1 }),
      ...Array.from({ length: count }, (_, i) => shape('none', { name: `m${i}`, index: 2 + i })),
    ],
  });

/**
 * Passed straight to map(), which also hands over the index, so a second parameter here or in
 * plainButton would receive it.
 */
const plain = (name: string) => component(name, 100, 100, { parts: [] });
const plainButton = (name: string) => button(name, 100, 100, { parts: [] });

const homeMenu = component('HomeMenu', 1280, 720, {
  parts: ['nxBtn', 'fogBtn', 'shootBtn'].map((name) => place(plainButton('HomeMenuButton'), { name })),
});

/**
 * A count of 12 gives m0 to m11 with indexes 2 to 13, after the player's 1.
 */
export const spares = [
  marks('cardMap5', 12),
  marks('cardMap6', 16),
  marks('cardMap7', 12),
  homeMenu,
  ...['placeBtn', 'ShopItem'].map(plainButton),
  ...['HomeWnd', 'GameFogWnd', 'GameFogUI', 'GameTowerWnd', 'GameShootingWnd', 'LevelStoryWnd'].map(plain),
  ...['LevelItem3', 'GameUI', 'PlayerC', 'PlayerE', 'PlayerComp', 'EnemyComp', 'tipsComp', 'ShopWnd'].map(
    plain,
  ),
];
