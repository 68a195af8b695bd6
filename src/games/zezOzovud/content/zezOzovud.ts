/*
 * Assembles the main screen and gathers the components, pictures and one animation clip into the
 * pack that is exported. The main screen stacks the sky, the game scene and the controls in this
 * order, so the controls lie on top. The sky lets clicks through and stretches with the screen, as
 * the controls do.
 */
import { component, desert, pack, picture, pinnedCenter, place, puffFrames } from '#kit';
import { coinPictures } from './coins.ts';
import { goodsPictures } from './goods.ts';
import {
  BagList,
  BagSlot,
  CanyonStick,
  CashBar,
  CashLabel,
  GoalPanel,
  HUD,
  RoundButton,
  timedBoostButton,
} from './hud.ts';
import { orePictures } from './ores.ts';
import { canyonPalette } from './palette.ts';
import { HurtComp, Mineral, Pet, RoleComp, Scene } from './scene.ts';
import {
  ExchangeListWnd,
  FoodListWnd,
  ItemWnd,
  PetListWnd,
  ShopBuyCoinWnd,
  ShopBuyFoodWnd,
  ShopBuyNumWnd,
  ShopBuyWpWnd,
  ShopItem,
  WeaponListWnd,
} from './shops.ts';
import { BagWnd, BoostWnd, PauseWnd } from './windows.ts';

/** The main screen. In fixed names, "God" stands for this game. */
const GameGodWnd = component('GameGodWnd', 1280, 720, {
  parts: [
    place(
      component('Sky', 1280, 720, {
        clickThrough: true,
        parts: [picture(desert(canyonPalette, 4), { x: -160, ...pinnedCenter })],
      }),
      { pin: ['stretch', 'stretch'] },
    ),
    place(Scene, { name: 'game' }),
    place(HUD, { name: 'gameUI', pin: ['stretch', 'stretch'] }),
  ],
});

/**
 * Turns the list into named entries: index 0 becomes `coin0`, index 1 `coin1`. Reordering
 * `coinPictures` would therefore give the names to other coins.
 */
const coins = Object.fromEntries(coinPictures(96).map((coin, type) => [`coin${type}`, coin]));

/**
 * The three picture groups end up in one object, so their names must differ; for a repeated name,
 * the later group would replace the earlier one.
 */
export default pack({
  name: 'ZezOzovud',
  id: 'pzuu94jo',
  folder: 'subpack2/fgui',
  components: [
    RoleComp,
    RoundButton,
    Pet,
    Mineral,
    WeaponListWnd,
    ShopItem,
    CashLabel,
    CashBar,
    ShopBuyWpWnd,
    FoodListWnd,
    ShopBuyFoodWnd,
    PetListWnd,
    BagSlot,
    BagList,
    BagWnd,
    ShopBuyNumWnd,
    ItemWnd,
    Scene,
    CanyonStick,
    PauseWnd,
    GameGodWnd,
    HUD,
    ExchangeListWnd,
    ShopBuyCoinWnd,
    timedBoostButton,
    BoostWnd,
    HurtComp,
    GoalPanel,
  ],
  clips: { burst: { frames: puffFrames(150, '#ffe9c8'), interval: 45 } },
  pictures: { ...goodsPictures, ...orePictures, ...coins },
});
