/*
 * Gathers the windows, maps, characters and smaller pieces of the school game into one pack,
 * together with the goods pictures and the puff animation. The components are built in their own
 * modules, and this one only lists them.
 */
import { pack, puffFrames } from '#kit';
import { BagWnd } from './bagWnd.ts';
import { goodsPictures, SchoolGoodsItem, ShopItem } from './goods.ts';
import { GoodsWnd } from './goodsWnd.ts';
import { CoinLabel, GameUI, GameWnd, GoalPanel } from './hud.ts';
import { JsMap } from './maps/classroom.ts';
import { HallWayMap } from './maps/hallway.ts';
import { HomeMap } from './maps/home.ts';
import { YlMap } from './maps/infirmary.ts';
import { CcMap } from './maps/storeroom.ts';
import { CsMap } from './maps/toilets.ts';
import { HpNum, Monster, Player, Shot } from './pieces.ts';
import * as placeholders from './placeholders.ts';
import { RoomListWnd, TitleBtn, YcBtn } from './roomList.ts';
import { ShopWnd } from './shopWnd.ts';
import { ModeWnd, PauseWnd, ReLifeWnd, ResultWnd, VideoCashWnd } from './windows.ts';

/**
 * A new top-level component has to be imported and added to this list to become part of the pack.
 * Panels such as `BagPanel`, which are used as parts of a window, have no entry of their own. The
 * goods pictures enter under their own keys, so a new entry in `goodsPictures` needs no change
 * here.
 */
export default pack({
  name: 'GameSchool',
  id: 'oi952m29',
  folder: 'subpack2/fgui',
  components: [
    placeholders.GameLoadingWnd,
    placeholders.SchoolSpareWnd,
    ShopWnd,
    placeholders.SchoolSpareLabel,
    VideoCashWnd,
    ModeWnd,
    RoomListWnd,
    YcBtn,
    Monster,
    placeholders.SchoolPageComp1,
    placeholders.SchoolPageComp2,
    placeholders.SchoolPageComp3,
    ReLifeWnd,
    HpNum,
    placeholders.SchoolSpareComp,
    ResultWnd,
    PauseWnd,
    GameWnd,
    HomeMap,
    Player,
    HallWayMap,
    placeholders.SchoolPageComp4,
    CsMap,
    JsMap,
    YlMap,
    CcMap,
    GameUI,
    BagWnd,
    SchoolGoodsItem,
    GoodsWnd,
    TitleBtn,
    CoinLabel,
    GoalPanel,
    ShopItem,
    Shot,
  ],
  pictures: goodsPictures,
  clips: { puff: { frames: puffFrames(), interval: 50 } },
});
