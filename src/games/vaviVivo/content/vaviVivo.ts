import { pack, splashFrames } from '#kit';
import { OrderBox, SkillItem, SkillPanelComp, useSkComp } from './combo.ts';
import { fishPictures } from './fish.ts';
import { InfoComp } from './hud/counters.ts';
import { MethodItem } from './hud/fight.ts';
import { GameUiComp } from './hud/hud.ts';
import { methodPictures } from './methods.ts';
import { placeholders } from './placeholders.ts';
import { RodComp, rodPictures } from './rods.ts';
import { rolePictures } from './roles.ts';
import { Fish, FishingGameWnd, FloatComp, mapComp, PlayerComp } from './screen.ts';
import { OrderSlot, OrderSlot2 } from './symbols.ts';
import { pondViewPictures } from './views/index.ts';
import { FishLevelWnd, LevelComp } from './windows/levels.ts';
import { FishMethodsWnd } from './windows/methods.ts';
import { FishCatchResultWnd, FishNewMapWnd, FishRecordWnd, PauseWnd } from './windows/prizes.ts';
import {
  BuyRodWnd,
  ChangeRodWnd,
  ChangeRoleWnd,
  FishShopWnd,
  RodItem,
  RoleItem,
  ShopRodItem,
  ShopRoleItem,
  VideoCoinWnd,
} from './windows/shop.ts';

export default pack({
  name: 'VaviVivo',
  id: 'dg2pt5p9',
  folder: 'subpack2/fgui',
  components: [
    FishShopWnd,
    ShopRodItem,
    InfoComp,
    FishMethodsWnd,
    MethodItem,
    ChangeRodWnd,
    RodItem,
    BuyRodWnd,
    FishRecordWnd,
    ShopRoleItem,
    ChangeRoleWnd,
    RoleItem,
    FishNewMapWnd,
    placeholders.HomeWnd,
    placeholders.ctrComp,
    PauseWnd,
    FishingGameWnd,
    FishCatchResultWnd,
    VideoCoinWnd,
    GameUiComp,
    placeholders.tipsComp,
    FishLevelWnd,
    Fish,
    placeholders.TypeBtn,
    PlayerComp,
    RodComp,
    FloatComp,
    mapComp,
    placeholders.StateBtn,
    LevelComp,
    SkillPanelComp,
    OrderSlot,
    OrderSlot2,
    SkillItem,
    useSkComp,
    OrderBox,
  ],
  pictures: { ...fishPictures, ...rodPictures, ...rolePictures, ...methodPictures, ...pondViewPictures },
  clips: { splash: { frames: splashFrames(150), interval: 55 } },
});
