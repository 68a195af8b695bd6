/*
 * Assembles the game window from stacked layers and exports the pack of components and pictures
 * for the mining game. The landscape lies at the back, then come the ground, the game layer, the
 * invisible walls and counters, and finally the controls.
 */
import { component, pack, place } from '#kit';
import { OreComp, oreBlocks } from './blocks.ts';
import { MineFloor } from './floor.ts';
import { CoinLabel, DbAtkBtn, GameUI, GoalPanel, MineJoystick } from './hud.ts';
import { MineGround, MineMap, MineView, minePages, SHAFT } from './map.ts';
import { MinerComp, MinerFigure } from './miner.ts';
import { StartPanel } from './placeholders.ts';
import { Bag, ShopItem, ShopPanel, ShopWnd } from './shop.ts';
import { toolPictures } from './tools.ts';
import { BuyToolWnd, LevelWnd, MineDoor, PauseWnd, SellRewardWnd, SellWnd, ToolInfoWnd } from './windows.ts';

/**
 * Declared without parts. Whatever is put into it shares the units of the shaft, because it gets
 * the same offset and zoom as the ground and the map.
 */
const gameLayer = component('MineLayer', SHAFT.width, 720, { clickThrough: true, parts: [] });
/** The largest zoom at which a 16:9 screen shows the whole width of the shaft. */
const MINE_ZOOM = 1.2;
/**
 * Shared by ground, game and map, since walls and pictures would drift apart if one layer
 * differed. The zoomed shaft is 1036 × 1.2 = 1243.2 wide, so x is 36.8 / 2 = 18.4.
 */
const shaftLayerOptions = {
  x: (1280 - SHAFT.width * MINE_ZOOM) / 2,
  scaleX: MINE_ZOOM,
  scaleY: MINE_ZOOM,
  pin: ['middle', 'start'],
} as const;

/**
 * The view has its own offset and no zoom, unlike the shaft layers.
 */
const GameWnd = component('GameWnd', 1280, 720, {
  controllers: { mapCtrl: minePages },
  parts: [
    place(MineView, { name: 'view', index: 0, x: -160, pin: ['middle', 'start'] }),
    place(MineGround, { name: 'ground', index: 1, ...shaftLayerOptions }),
    place(gameLayer, { name: 'game', index: 3, ...shaftLayerOptions }),
    place(MineMap, { name: 'map', index: 4, ...shaftLayerOptions }),
    place(GameUI, { name: 'gameUI', index: 5, pin: ['stretch', 'stretch'] }),
  ],
});

/**
 * If a block and a tool had the same key, the tool's picture would win.
 */
export default pack({
  name: 'GameMining',
  id: 'g4m1n1ng',
  folder: 'subpack2/fgui',
  components: [
    MineMap,
    ShopWnd,
    ShopItem,
    Bag,
    ShopPanel,
    OreComp,
    MinerComp,
    SellWnd,
    BuyToolWnd,
    ToolInfoWnd,
    SellRewardWnd,
    MineDoor,
    GoalPanel,
    StartPanel,
    LevelWnd,
    DbAtkBtn,
    MinerFigure,
    MineJoystick,
    MineView,
    PauseWnd,
    GameWnd,
    GameUI,
    CoinLabel,
    MineFloor,
  ],
  pictures: { ...oreBlocks, ...toolPictures },
});
