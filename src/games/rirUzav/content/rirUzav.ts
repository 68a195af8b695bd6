import { pack, splashFrames } from '#kit';
import { Fish, Line, Player } from './actors.ts';
import { fishPictures } from './fish.ts';
import { AutoBtn, CashLabel, GameUI, InfoComp, JoystickComp, MainWnd, SkillItem } from './hud.ts';
import { maps } from './maps/maps.ts';
import { rodPictures, Ygan } from './rods.ts';
import { skillPictures } from './skills.ts';
import { skinPictures } from './skins.ts';
import { BgButton, BgLabel, GameLoadingWnd, StartWnd } from './spares.ts';
import { BagListItem, BagWnd, ClComp, DfComp, FishComp, RodComp, SkillComp } from './windows/bag.ts';
import { CarWnd, MapItem, mapPictures, PauseWnd, RewardWnd } from './windows/journey.ts';
import { QualityItem, SkinComp, SkinWnd } from './windows/skin.ts';
import { ExchangeWnd, SellWnd, TradeItem, UnlockWnd } from './windows/trade.ts';

const [map1, map2, map3, map4, map5, map6, map7, map8] = maps as [
  (typeof maps)[0],
  (typeof maps)[0],
  (typeof maps)[0],
  (typeof maps)[0],
  (typeof maps)[0],
  (typeof maps)[0],
  (typeof maps)[0],
  (typeof maps)[0],
];

export default pack({
  name: 'GameRirUzav',
  id: 'uimvwycz',
  folder: 'subpack2/fgui',
  components: [
    Player,
    InfoComp,
    BagListItem,
    BgLabel,
    map1,
    ClComp,
    DfComp,
    Ygan,
    Fish,
    BagWnd,
    RewardWnd,
    BgButton,
    RodComp,
    UnlockWnd,
    CarWnd,
    ExchangeWnd,
    GameLoadingWnd,
    StartWnd,
    SkillItem,
    map2,
    map3,
    map4,
    { ...map5, id: 'h8t2nj' },
    map6,
    { ...map7, id: 'h8t2nl' },
    map8,
    SkinWnd,
    QualityItem,
    SkinComp,
    AutoBtn,
    JoystickComp,
    PauseWnd,
    MainWnd,
    SkillComp,
    FishComp,
    SellWnd,
    GameUI,
    Line,
    MapItem,
    TradeItem,
    CashLabel,
  ],
  pictures: { ...fishPictures, ...rodPictures, ...skinPictures, ...skillPictures, ...mapPictures },
  clips: { splash: { frames: splashFrames(), interval: 45 } },
});
