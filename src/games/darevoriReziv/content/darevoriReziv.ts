/*
 * Gathers the components, pictures and clips of the game from their modules into the one package
 * that is exported. The drawing itself happens in those modules.
 */
import { pack } from '#kit';
import { BulletLabel, clips, DropLabel, HurtLabel, Monster, Player } from './actors.ts';
import { goodsPictures } from './goods.ts';
import { BattleUI, CoinLabel, JoystickComp, StartWnd } from './hud.ts';
import { BaseMap } from './maps/home.ts';
import { LevelMap1, LevelMap2, LevelMap3, LevelMap4, LevelMap5 } from './maps/levels.ts';
import { LoadingWnd, MainWnd, PageButton, SpItem } from './placeholders.ts';
import { BagWnd, ItemInfoWnd } from './windows/bag.ts';
import { LevelRewardWnd, PauseWnd, ReviveWnd } from './windows/battleWindows.ts';
import { LevelItem, LevelWnd, levelPictures } from './windows/levelWindow.ts';
import { AddCoinWnd, ShopItem, ShopWnd } from './windows/shop.ts';

/**
 * Level pictures are spread after goods pictures, so a level picture would replace a goods picture
 * with the same key. `HurtLabel` stays in the list although the game does not show it.
 */
export default pack({
  name: 'GameDarevoriReziv',
  id: 'e8tmb1e4',
  folder: 'subpack2/fgui',
  components: [
    LoadingWnd,
    StartWnd,
    ShopWnd,
    ShopItem,
    SpItem,
    BagWnd,
    LevelWnd,
    LevelItem,
    LevelMap1,
    ItemInfoWnd,
    PageButton,
    AddCoinWnd,
    LevelMap2,
    LevelMap3,
    Monster,
    BulletLabel,
    HurtLabel,
    DropLabel,
    ReviveWnd,
    JoystickComp,
    LevelRewardWnd,
    PauseWnd,
    MainWnd,
    BattleUI,
    BaseMap,
    Player,
    CoinLabel,
    LevelMap4,
    LevelMap5,
  ],
  pictures: { ...goodsPictures, ...levelPictures },
  clips,
});
