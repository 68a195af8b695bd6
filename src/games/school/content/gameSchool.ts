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
import { RoomListWnd, TitleBtn, YcBtn } from './roomList.ts';
import { ShopWnd } from './shopWnd.ts';
import * as spares from './spares.ts';
import { ModeWnd, PauseWnd, ReLifeWnd, ResultWnd, VideoCashWnd } from './windows.ts';

export default pack({
  name: 'GameSchool',
  id: 'oi952m29',
  folder: 'subpack2/fgui',
  components: [
    spares.GameLoadingWnd,
    spares.SchoolSpareWnd,
    ShopWnd,
    spares.SchoolSpareLabel,
    VideoCashWnd,
    ModeWnd,
    RoomListWnd,
    YcBtn,
    Monster,
    spares.SchoolPageComp1,
    spares.SchoolPageComp2,
    spares.SchoolPageComp3,
    ReLifeWnd,
    HpNum,
    spares.SchoolSpareComp,
    ResultWnd,
    PauseWnd,
    GameWnd,
    HomeMap,
    Player,
    HallWayMap,
    spares.SchoolPageComp4,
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
