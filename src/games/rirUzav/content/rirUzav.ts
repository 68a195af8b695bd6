import { icon, pack, splashFrames } from '#kit';
import { Fish, Line, Player } from './actors.ts';
import { fishPictures } from './fish.ts';
import { AutoBtn, SkillItem } from './hud/buttons.ts';
import { GameUI, MainWnd } from './hud/gameUI.ts';
import { CashLabel, InfoComp, JoystickComp } from './hud/parts.ts';
import { maps } from './maps/maps.ts';
import { BgButton, BgLabel, GameLoadingWnd, StartWnd } from './placeholders.ts';
import { rodPictures, Ygan } from './rods.ts';
import { skillPictures } from './skills.ts';
import { skinPictures } from './skins.ts';
import { BagListItem, BagWnd } from './windows/bag.ts';
import { ClComp, DfComp } from './windows/bagFilters.ts';
import { CarWnd, MapItem, mapPictures, PauseWnd, RewardWnd } from './windows/journey.ts';
import { FishComp, RodComp, SkillComp } from './windows/selectedItemPanels.ts';
import { QualityItem, SkinComp, SkinWnd } from './windows/skin.ts';
import { ExchangeWnd, SellWnd, TradeItem, UnlockWnd } from './windows/trade.ts';

const mapWithId = (id: number) => maps[id - 1]!;

export default pack({
  name: 'GameRirUzav',
  id: 'uimvwycz',
  folder: 'subpack2/fgui',
  components: [
    Player,
    InfoComp,
    BagListItem,
    BgLabel,
    mapWithId(1),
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
    mapWithId(2),
    mapWithId(3),
    mapWithId(4),
    { ...mapWithId(5), id: 'h8t2nj' },
    mapWithId(6),
    { ...mapWithId(7), id: 'h8t2nl' },
    mapWithId(8),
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
  pictures: {
    ...fishPictures,
    ...rodPictures,
    ...skinPictures,
    ...skillPictures,
    ...mapPictures,
    coin: icon('noto:coin', 38),
  },
  clips: { splash: { frames: splashFrames(), interval: 45 } },
});
