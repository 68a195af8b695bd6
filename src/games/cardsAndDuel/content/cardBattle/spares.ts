/*
 * Builds components that have names, parts and controllers but nothing to see. The table is read
 * once at load: every entry is cut into words, and the function chosen by `is` makes a component
 * from them. Maps that hold only points are made by a second loop with the size of a full screen,
 * and the export joins both results.
 */
import type { ComponentSource } from '#kit';
import { button, component, label, progressBar, shape } from '#kit';

/**
 * Looked up by the value of `is`, and called with one set of arguments for all four, so they must
 * stay interchangeable.
 */
const MAKERS = { component, button, label, progressBar } as const;

/** "has" names its parts, "turns" its controllers, both in their order. */
interface Spare {
  /**
   * An entry without it is made with `component`.
   */
  readonly is?: keyof typeof MAKERS;
  /**
   * Words separated by single spaces; each one becomes a shape without a picture, as large as the
   * whole component.
   */
  readonly has?: string;
  /**
   * Also separated by spaces. Each word becomes a controller with the pages '0' and '1'.
   */
  readonly turns?: string;
}

/**
 * The numbers start at 0, so ('edge', 4) ends with edge3. A count of 0 gives an empty string,
 * which `words` turns into no parts at all.
 */
const numbered = (word: string, count: number) =>
  Array.from({ length: count }, (_, i) => `${word}${i}`).join(' ');

/**
 * The keys become the names of the components, so renaming one changes what can be found under
 * that name.
 */
const SPARES: Readonly<Record<string, Spare>> = {
  // Screens
  HomeWnd: {},
  HomeMenu: { has: 'nxBtn fogBtn shootBtn' },
  LevelStoryWnd: {},
  GameFogWnd: {},
  GameTowerWnd: {},
  GameShootingWnd: {},
  ShopWnd: {},
  FogPlayWnd: { has: 'map gameUI' },
  TowerPlayWnd: { has: 'map gameUI' },
  LevelListWnd: { has: 'list backBtn' },
  GunListWnd: { has: 'list backBtn' },
  BagWnd: { has: 'homeBtn sellBtn list' },
  FogStartWnd: { has: 'backBtn ysBtn' },
  TowerStartWnd: { has: 'backBtn ysBtn' },
  VideoWnd: { has: 'bg videoBtn' },
  UpgradeWnd: { has: `disTF typeTF upBtn closeBtn ${numbered('row', 7)}` },
  RelifeWnd: { has: 'noBtn relifeBtn' },
  TwoPlayersWnd: { has: 'p1Sk p2Sk backBtn', turns: 'p1 p2' },

  // What lies over a game
  GameUI: {},
  GameFogUI: {},
  WalkUI: { has: 'ctrl pauseBtn ysBtn' },
  FightUI: { has: 'ctrl pauseBtn ysBtn atkBtn' },
  ShootUI: { has: 'ctrl pauseBtn ysBtn atkBtn rangedBtn' },

  // Maps and what stands on them
  PlayerC: {},
  PlayerE: {},
  PlayerComp: {},
  EnemyComp: {},
  WayPoints: { has: numbered('p', 8) },
  MapPart: { has: 'map' },
  MapGamePart: { has: 'map game' },
  MapSign: { turns: 'ID' },
  Levels3: { has: numbered('level', 3) },
  Levels5: { has: numbered('level', 5) },
  Levels8: { has: numbered('level', 8) },
  CityPart: { has: 'info city name', turns: 'state' },
  RoadPart: { has: 'road start end flag', turns: 'state' },
  TowerLife: { is: 'label', has: 'hpBar' },
  WallLife: { is: 'label', has: 'hpBar' },
  HurtLabel: { is: 'label', has: 'hurtTF' },
  FloatText: { is: 'label', has: 'title' },

  // Goods, rows of lists and other small parts
  placeBtn: { is: 'button' },
  ShopItem: { is: 'button' },
  EnergyBtn: { is: 'button', has: 'energy' },
  TypeBtn: { is: 'button', turns: 'type' },
  LevelItem3: {},
  tipsComp: {},
  GunItem: { has: 'gunType hpBar gun' },
  GoodsItem: { has: 'icon', turns: 'goodsId' },
  RoleItem: { is: 'label', turns: 'kind has' },
  WeaponItem: { is: 'label', turns: 'kind has' },
  PriceItem: { is: 'label', has: 'bg0 coinTF', turns: 'quality buy' },
  NumberLabel: { is: 'label', has: 'title', turns: 'color' },
  StarLabel: { is: 'label', has: numbered('star', 3) },
  TimeLabel: { is: 'label', has: 'title icon' },
  TextPart: { has: 'tf' },
  ListPart: { has: 'list' },
  IconPart: { has: 'icon' },
  StatePart: { turns: 'state' },
  PairPart: { has: 'left right' },
  FramePart: { has: numbered('edge', 4) },
  LoadBar: { is: 'progressBar', has: 'bar t' },
  EnergyBar: { is: 'progressBar', has: 'bar' },
  TimeBar: { is: 'progressBar', has: 'bar' },
};

const SIZE = 100;

/**
 * Entries may leave out `has` or `turns`; the default text and the filter turn both cases into an
 * empty list instead of an error or an empty name.
 */
const words = (text = '') => text.split(' ').filter(Boolean);

/**
 * HomeWnd, with an empty entry, still becomes a component of 100 by 100, with no parts and no
 * controllers. LoadBar goes through progressBar and gets the parts bar and t.
 */
const spareParts = Object.entries(SPARES).map(([name, { is = 'component', has, turns }]) =>
  MAKERS[is](name, SIZE, SIZE, {
    controllers: Object.fromEntries(words(turns).map((controller) => [controller, ['0', '1']])),
    parts: words(has).map((part) => shape('none', { name: part, width: SIZE, height: SIZE })),
  }),
);

/** Maps without ways out or enemies: only a start and so many points. */
const pointMaps = [12, 16, 12].map((count, i) =>
  component(`cardMap${5 + i}`, 1280, 720, {
    parts: words(`player ${numbered('m', count)}`).map((name, i) => shape('none', { name, index: 1 + i })),
  }),
);

/**
 * The maps get the numbers 5, 6 and 7 from their place in the list of counts, so a new count
 * belongs at its end. Their shapes carry an index that starts at 1, with player first; the map of
 * 16 points ends with m15 at 17.
 */
export const spares: readonly ComponentSource[] = [...spareParts, ...pointMaps];
