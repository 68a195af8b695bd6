/*
 * Gathers the components, pictures and animation of the game into one pack, the default export.
 * Most of them come from neighbouring files; the way arrow, the coin picture and the puff clip are
 * made here.
 */
import { directionArrow, icon, pack, puffFrames } from '#kit';
import { Coin, Monster, PetFollower, playerOnMap, RisingLabel } from './actors.ts';
import { CoinLabel, DoubleBtn, GameUI, GameWnd, Joystick, LevelBar } from './hud.ts';
import { EventPoint } from './map/EventPoint.ts';
import { SweetLand } from './map/SweetLand.ts';
import { petPictures } from './pets.ts';
import { weaponPictures } from './roleLooks.ts';
import { EggInNest, eggWindow, PetGotWnd, PriceButton, ResultRibbon } from './windows/eggs.ts';
import { OddsWnd, petWithProbability } from './windows/odds.ts';
import { PetBagWnd, PetItem } from './windows/pets.ts';
import { CoinWnd, DeathWnd, GameLoadingWnd, PauseWnd } from './windows/smallWindows.ts';

/**
 * The name is used elsewhere as a plain string: the launch path is the folder plus GameZaRUD, and
 * pictureUrlOf looks up pictures under it. In pictures, later entries win if keys are equal.
 */
export default pack({
  name: 'GameZaRUD',
  binderPrefix: 'ZaRud',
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
    playerOnMap,
    Monster,
    Coin,
    LevelBar,
    CoinLabel,
    eggWindow,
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
    petWithProbability,
    PetFollower,
    directionArrow('WayArrow'),
  ],
  pictures: { ...petPictures, ...weaponPictures, coin: icon('noto:coin', 52) },
  clips: { puff: { frames: puffFrames(), interval: 50 } },
});
