/*
 * Collects the game's components, pictures and its one clip into the single pack that is the
 * default export. Apart from asking the kit for the splash frames, it draws nothing itself: the
 * windows, HUD parts, combo rows and pond screen come finished from sibling modules. The pond
 * pictures enter through `views/index.ts`, which builds them while it is being imported.
 */
import { pack, splashFrames } from '#kit';
import { comboInput, comboPanel, comboSymbolRow, learntMethodRow } from './combo.ts';
import { fishPictures } from './fish.ts';
import { playerCounters } from './hud/counters.ts';
import { MethodItem } from './hud/fight.ts';
import { GameUiComp } from './hud/hud.ts';
import { methodPictures } from './methods.ts';
import { placeholders } from './placeholders.ts';
import { rodInAnglersHand, rodPictures } from './rods.ts';
import { rolePictures } from './roles.ts';
import { anglerWithRod, Fish, FishingGameWnd, floatWithHookedFish, pondBackground } from './screen.ts';
import { OrderSlot, OrderSlot2 } from './symbols.ts';
import { pondViewPictures } from './views/index.ts';
import { FishLevelWnd, pondCard } from './windows/levels.ts';
import { FishMethodsWnd } from './windows/methods.ts';
import { FishCatchResultWnd, FishNewMapWnd, FishRecordWnd, PauseWnd } from './windows/prizes.ts';
import {
  anglerCardInShop,
  BuyRodWnd,
  ChangeRodWnd,
  ChangeRoleWnd,
  FishShopWnd,
  ownAnglerCard,
  ownRodCard,
  rodCardInShop,
  VideoCoinWnd,
} from './windows/shop.ts';

/**
 * The five picture maps are spread into one object, so a key that occurs twice silently keeps the
 * value of the later map. Names such as "lv0" from the pond views must therefore stay unique
 * across the maps.
 */
export default pack({
  name: 'VaviVivo',
  id: 'dg2pt5p9',
  folder: 'subpack2/fgui',
  components: [
    FishShopWnd,
    rodCardInShop,
    playerCounters,
    FishMethodsWnd,
    MethodItem,
    ChangeRodWnd,
    ownRodCard,
    BuyRodWnd,
    FishRecordWnd,
    anglerCardInShop,
    ChangeRoleWnd,
    ownAnglerCard,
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
    anglerWithRod,
    rodInAnglersHand,
    floatWithHookedFish,
    pondBackground,
    placeholders.StateBtn,
    pondCard,
    comboPanel,
    OrderSlot,
    OrderSlot2,
    learntMethodRow,
    comboInput,
    comboSymbolRow,
  ],
  pictures: { ...fishPictures, ...rodPictures, ...rolePictures, ...methodPictures, ...pondViewPictures },
  clips: { splash: { frames: splashFrames(150), interval: 55 } },
});
