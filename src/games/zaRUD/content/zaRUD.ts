import { directionArrow, icon, pack, puffFrames } from '#kit';
import { Coin, Monster, PetFollower, RisingLabel, Role } from './actors.ts';
import { CoinLabel, DoubleBtn, GameUI, GameWnd, Joystick, LevelBar } from './hud.ts';
import { EventPoint } from './map/EventPoint.ts';
import { SweetLand } from './map/SweetLand.ts';
import { petPictures } from './pets.ts';
import { weaponPictures } from './roleLooks.ts';
import { EggInNest, KnockEggWnd, PetGotWnd, PriceButton, ResultRibbon } from './windows/eggs.ts';
import { GlItem, OddsWnd } from './windows/odds.ts';
import { PetBagWnd, PetItem } from './windows/pets.ts';
import { CoinWnd, DeathWnd, GameLoadingWnd, PauseWnd } from './windows/smallWindows.ts';

export default pack({
  name: 'GameZaRUD',
  binder: 'ZaRud',
  id: 'z4rud8pe',
  folder: 'subpack2/fgui',
  components: [
    CoinWnd,
    RisingLabel,
    EventPoint,
    GameLoadingWnd,
    EggInNest,
    SweetLand,
    Joystick,
    Role,
    Monster,
    Coin,
    LevelBar,
    CoinLabel,
    KnockEggWnd,
    PriceButton,
    PetGotWnd,
    PetItem,
    PetBagWnd,
    ResultRibbon,
    PauseWnd,
    GameWnd,
    GameUI,
    DeathWnd,
    DoubleBtn,
    OddsWnd,
    GlItem,
    PetFollower,
    directionArrow('WayArrow'),
  ],
  pictures: { ...petPictures, ...weaponPictures, coin: icon('noto:coin', 52) },
  clips: { puff: { frames: puffFrames(), interval: 50 } },
});
