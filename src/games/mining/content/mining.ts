import { component, pack, place } from '#kit';
import { OreComp, oreBlocks } from './blocks.ts';
import { MineFloor } from './floor.ts';
import { CoinLabel, DbAtkBtn, GameUI, GoalPanel, MineJoystick } from './hud.ts';
import { MineGround, MineMap, MineView, pages, SHAFT } from './map.ts';
import { MinerComp, MinerFigure } from './miner.ts';
import { Bag, ShopItem, ShopPanel, ShopWnd } from './shop.ts';
import { StartPanel } from './spares.ts';
import { toolPictures } from './tools.ts';
import { BuyToolWnd, LevelWnd, MineDoor, PauseWnd, SellRewardWnd, SellWnd, ToolInfoWnd } from './windows.ts';

const layer = component('MineLayer', SHAFT.width, 720, { clickThrough: true, parts: [] });
/** As near as a 16:9 screen can show the whole width of the shaft. */
const ZOOM = 1.2;
const inShaft = {
  x: (1280 - SHAFT.width * ZOOM) / 2,
  scaleX: ZOOM,
  scaleY: ZOOM,
  pin: ['middle', 'start'],
} as const;

const GameWnd = component('GameWnd', 1280, 720, {
  controllers: { mapCtrl: pages },
  parts: [
    place(MineView, { name: 'view', index: 0, x: -160, pin: ['middle', 'start'] }),
    place(MineGround, { name: 'ground', index: 1, ...inShaft }),
    place(layer, { name: 'game', index: 3, ...inShaft }),
    place(MineMap, { name: 'map', index: 4, ...inShaft }),
    place(GameUI, { name: 'gameUI', index: 5, pin: ['stretch', 'stretch'] }),
  ],
});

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
