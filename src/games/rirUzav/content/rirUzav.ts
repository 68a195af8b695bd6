/*
 * Bundles the game's components, pictures and splash clip into one pack, the default export. The
 * parts come finished from the other modules; here they are only listed, and two maps are given
 * fixed ids.
 */
import { icon, pack, splashFrames } from '#kit';
import { Fish, fishingLine, Player } from './actors.ts';
import { fishPictures } from './fish.ts';
import { AutoBtn, SkillItem } from './hud/buttons.ts';
import { GameUI, MainWnd } from './hud/gameUI.ts';
import { coinCounter, JoystickComp, playerLevelPanel } from './hud/parts.ts';
import { maps } from './maps/maps.ts';
import { BgButton, BgLabel, GameLoadingWnd, StartWnd } from './placeholders.ts';
import { rodInAnglersHand, rodPictures } from './rods.ts';
import { skillPictures } from './skills.ts';
import { skinPictures } from './skins.ts';
import { BagListItem, BagWnd } from './windows/bag.ts';
import { qualityFilter, skillTypeFilter } from './windows/bagFilters.ts';
import { CarWnd, MapItem, mapPictures, PauseWnd, RewardWnd } from './windows/journey.ts';
import { selectedFishPanel, selectedRodPanel, selectedSkillPanel } from './windows/selectedItemPanels.ts';
import { SkinWnd, selectedSkinPanel, skinCard } from './windows/skin.ts';
import { ExchangeWnd, SellWnd, TradeItem, UnlockWnd } from './windows/trade.ts';

/**
 * Map ids start at 1 and the array at 0, so id 8 reads `maps[7]`. The `!` hides an id beyond the
 * end, which would put `undefined` into the list.
 */
const mapWithId = (id: number) => maps[id - 1]!;

/**
 * Spreading maps 5 and 7 into new objects sets their ids without changing the entries in `maps`.
 * The picture sets are merged into one object, so their names must differ: on a clash the later
 * set would silently replace the earlier picture.
 */
export default pack({
  name: 'GameRirUzav',
  id: 'uimvwycz',
  folder: 'subpack2/fgui',
  components: [
    Player,
    playerLevelPanel,
    BagListItem,
    BgLabel,
    mapWithId(1),
    qualityFilter,
    skillTypeFilter,
    rodInAnglersHand,
    Fish,
    BagWnd,
    RewardWnd,
    BgButton,
    selectedRodPanel,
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
    skinCard,
    selectedSkinPanel,
    AutoBtn,
    JoystickComp,
    PauseWnd,
    MainWnd,
    selectedSkillPanel,
    selectedFishPanel,
    SellWnd,
    GameUI,
    fishingLine,
    MapItem,
    TradeItem,
    coinCounter,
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
