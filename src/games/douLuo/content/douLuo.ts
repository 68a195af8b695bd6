import { directionArrow, icon, pack, puffFrames } from '#kit';
import { CoinComp, HunComp, HurtLabel, MonsterComp, MonsterIcon, PlayerComp } from './actors.ts';
import { goodsPictures } from './goods.ts';
import {
  BagBtn,
  BagBtn1,
  CoinLabel,
  ctrComp,
  DoubleBtn,
  GameUI,
  GameWnd,
  PowerLabel,
  TwoParts,
} from './hud.ts';
import { ArenaMap } from './map/ArenaMap.ts';
import { monsterPictures } from './monsters.ts';
import {
  Btn2,
  DlAddCoinWnd,
  DlBagWnd,
  DlHomeWnd,
  DlPropTipsWnd,
  DlResultWnd,
  DlShopWnd,
  PauseWnd,
  ShopItem,
  StateBtn,
} from './windows.ts';

export default pack({
  name: 'GameDouLuo',
  id: '4ouky5t9',
  folder: 'subpack2/fgui',
  components: [
    TwoParts,
    DlHomeWnd,
    ctrComp,
    DlResultWnd,
    PauseWnd,
    GameWnd,
    ArenaMap,
    PlayerComp,
    GameUI,
    StateBtn,
    Btn2,
    DlPropTipsWnd,
    DlAddCoinWnd,
    HurtLabel,
    MonsterIcon,
    DoubleBtn,
    DlShopWnd,
    ShopItem,
    BagBtn,
    DlBagWnd,
    BagBtn1,
    MonsterComp,
    HunComp,
    CoinComp,
    CoinLabel,
    PowerLabel,
    directionArrow('WayArrow'),
  ],
  pictures: {
    ...goodsPictures,
    ...monsterPictures,
    coin: icon('noto:coin', 52),
    emptyHand: icon('game-icons:fist', 100, '#ffffff'),
  },
  clips: { puff: { frames: puffFrames(), interval: 50 } },
});
