/*
 * Turns a table of names into components that have the right parts and controllers but draw
 * nothing. Each entry is split into names, its kind selects a function of the kit, and that
 * function gets empty shapes as parts. Three maps without content are built apart from the table,
 * since they need another size and explicit indexes. Both groups end up in one exported list.
 */
import type { ComponentSource } from '#kit';
import { button, component, label, progressBar, shape } from '#kit';

/**
 * The keys are the values that `kind` may have. A new function has to accept the same arguments as
 * the others: name, width, height and options.
 */
const CREATORS_BY_KIND = { component, button, label, progressBar } as const;

/** An empty component. Names are separated by spaces, and their order matters. */
interface Placeholder {
  /**
   * Left out, it counts as 'component'.
   */
  readonly kind?: keyof typeof CREATORS_BY_KIND;
  /**
   * Each name becomes an invisible shape, in the order given here.
   */
  readonly partNames?: string;
  /**
   * Each controller gets two pages, '0' and '1', whatever its name.
   */
  readonly controllerNames?: string;
}

/**
 * Counts from 0: ('star', 3) gives 'star0 star1 star2'. The result is one string, so it can stand
 * inside a longer list of names.
 */
const numberedNames = (name: string, count: number) =>
  Array.from({ length: count }, (_, i) => `${name}${i}`).join(' ');

/** Components that the package has to contain, by name. The game doesn't show them. */
const PLACEHOLDERS: Readonly<Record<string, Placeholder>> = {
  // Screens
  HomeWnd: {},
  HomeMenu: { partNames: 'nxBtn fogBtn shootBtn' },
  LevelStoryWnd: {},
  GameFogWnd: {},
  GameTowerWnd: {},
  GameShootingWnd: {},
  ShopWnd: {},
  FogPlayWnd: { partNames: 'map gameUI' },
  TowerPlayWnd: { partNames: 'map gameUI' },
  LevelListWnd: { partNames: 'list backBtn' },
  GunListWnd: { partNames: 'list backBtn' },
  BagWnd: { partNames: 'homeBtn sellBtn list' },
  FogStartWnd: { partNames: 'backBtn ysBtn' },
  TowerStartWnd: { partNames: 'backBtn ysBtn' },
  VideoWnd: { partNames: 'bg videoBtn' },
  UpgradeWnd: { partNames: `disTF typeTF upBtn closeBtn ${numberedNames('row', 7)}` },
  RelifeWnd: { partNames: 'noBtn relifeBtn' },
  TwoPlayersWnd: { partNames: 'p1Sk p2Sk backBtn', controllerNames: 'p1 p2' },

  // Controls
  GameUI: {},
  GameFogUI: {},
  WalkUI: { partNames: 'ctrl pauseBtn ysBtn' },
  FightUI: { partNames: 'ctrl pauseBtn ysBtn atkBtn' },
  ShootUI: { partNames: 'ctrl pauseBtn ysBtn atkBtn rangedBtn' },

  // Maps and their objects
  PlayerC: {},
  PlayerE: {},
  PlayerComp: {},
  EnemyComp: {},
  WayPoints: { partNames: numberedNames('p', 8) },
  MapPart: { partNames: 'map' },
  MapGamePart: { partNames: 'map game' },
  MapSign: { controllerNames: 'ID' },
  Levels3: { partNames: numberedNames('level', 3) },
  Levels5: { partNames: numberedNames('level', 5) },
  Levels8: { partNames: numberedNames('level', 8) },
  CityPart: { partNames: 'info city name', controllerNames: 'state' },
  RoadPart: { partNames: 'road start end flag', controllerNames: 'state' },
  TowerLife: { kind: 'label', partNames: 'hpBar' },
  WallLife: { kind: 'label', partNames: 'hpBar' },
  HurtLabel: { kind: 'label', partNames: 'hurtTF' },
  FloatText: { kind: 'label', partNames: 'title' },

  // Items, list rows and other small parts
  placeBtn: { kind: 'button' },
  ShopItem: { kind: 'button' },
  EnergyBtn: { kind: 'button', partNames: 'energy' },
  TypeBtn: { kind: 'button', controllerNames: 'type' },
  LevelItem3: {},
  tipsComp: {},
  GunItem: { partNames: 'gunType hpBar gun' },
  GoodsItem: { partNames: 'icon', controllerNames: 'goodsId' },
  RoleItem: { kind: 'label', controllerNames: 'kind has' },
  WeaponItem: { kind: 'label', controllerNames: 'kind has' },
  PriceItem: { kind: 'label', partNames: 'bg0 coinTF', controllerNames: 'quality buy' },
  NumberLabel: { kind: 'label', partNames: 'title', controllerNames: 'color' },
  StarLabel: { kind: 'label', partNames: numberedNames('star', 3) },
  TimeLabel: { kind: 'label', partNames: 'title icon' },
  TextPart: { partNames: 'tf' },
  ListPart: { partNames: 'list' },
  IconPart: { partNames: 'icon' },
  StatePart: { controllerNames: 'state' },
  PairPart: { partNames: 'left right' },
  FramePart: { partNames: numberedNames('edge', 4) },
  LoadBar: { kind: 'progressBar', partNames: 'bar t' },
  EnergyBar: { kind: 'progressBar', partNames: 'bar' },
  TimeBar: { kind: 'progressBar', partNames: 'bar' },
};

const PLACEHOLDER_SIZE = 100;

/**
 * A missing text gives an empty list. The filter is needed because splitting an empty string gives
 * one empty name, which would become a nameless part; it also forgives double spaces.
 */
const splitNames = (text = '') => text.split(' ').filter(Boolean);

/**
 * Controllers pass through an object, so a name written twice would give only one controller,
 * while a repeated part name would give two parts. TwoPlayersWnd, for example, gets three parts,
 * and the controllers p1 and p2 with two pages each.
 */
const placeholderComponents = Object.entries(PLACEHOLDERS).map(
  ([name, { kind = 'component', partNames, controllerNames }]) =>
    CREATORS_BY_KIND[kind](name, PLACEHOLDER_SIZE, PLACEHOLDER_SIZE, {
      controllers: Object.fromEntries(
        splitNames(controllerNames).map((controller) => [controller, ['0', '1']]),
      ),
      parts: splitNames(partNames).map((part) =>
        shape('none', { name: part, width: PLACEHOLDER_SIZE, height: PLACEHOLDER_SIZE }),
      ),
    }),
);

/** Maps without exits or enemies. They contain only a start and a number of points. */
const emptyMaps = [12, 16, 12].map((count, i) =>
  component(`cardMap${5 + i}`, 1280, 720, {
    parts: splitNames(`player ${numberedNames('m', count)}`).map((name, i) =>
      shape('none', { name, index: 1 + i }),
    ),
  }),
);

/**
 * The empty maps are cardMap5 to cardMap7, numbered on from the ids 0 to 4 in index.ts of the
 * maps. In each, player has index 1 and the points follow: with 12 points, m0 has 2 and m11 has
 * 13.
 */
export const placeholders: readonly ComponentSource[] = [...placeholderComponents, ...emptyMaps];
