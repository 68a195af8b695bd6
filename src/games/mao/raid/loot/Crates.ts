import type { MaoBoss } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import type { TypedStack } from '#savedata/stacks';
import { findNearest } from '#shell/map/findNearest';
import { zIndexAt } from '#shell/map/zIndexAt';
import type { Component } from '#toolkit';
import { MaoConst } from '../../goods/MaoConst.ts';
import { Goods } from '../../ui/DovaVev.gen.ts';
import type { Target } from '../actors/Target.ts';
import { randBossGoodData, randGoodData } from './loot.ts';

/** Number of drawings for crates. */
const CRATE_LOOK_COUNT = 6;
/** The drawing of crates that dead enemies leave. */
export const ENEMY_CRATE_LOOK = 0;
/** Distance of new crates from the edges of their area, or of the map if it has no areas. */
const EDGE_MARGIN_PX = { insideArea: 50, insideMap: 100 } as const;
const CRATE_COUNT_WITHOUT_AREAS = 10;
const OPENING_RANGE_PX = 100;

/** A crate on the map with its contents. */
export interface Crate {
  readonly view: Goods;
  readonly goods: TypedStack[];
  /** Whether a boss has dropped it. */
  readonly isFromBoss: boolean;
  /** Set when the player has opened it. What is still inside was left on purpose. */
  wasOpened?: boolean;
}

/** All crates of a raid. Empty ones stay on the map. */
export class Crates extends Script<Component> {
  /** Number of bosses defeated in all raids since the game was started. */
  private static m_bossKillNum = 0;

  /** All crates on the map, also empty ones. */
  readonly m_goodsList: Crate[] = [];
  /** The crate next to the cat, which the player can open. */
  m_nearGoods: Crate | null = null;
  /** Whether the player is looking into a crate. `m_nearGoods` doesn't change during that time. */
  isPanelOpen = false;

  constructor(private readonly player: Target) {
    super();
  }

  /** Puts a crate into each of the map's areas for them. On a map without such areas, crates can be anywhere. */
  override awake(): void {
    const map = this.owner;
    for (const scenery of map.getChild('crates')?.children ?? []) scenery.zIndex = zIndexAt(scenery.y);
    const crateAreas = map.childrenNamedLike('bx');
    for (const area of crateAreas) this.createRandomCrate(area, EDGE_MARGIN_PX.insideArea);
    if (!crateAreas.length) this.createCratesAnywhere();
  }

  private createCratesAnywhere(): void {
    const { width, height } = this.owner;
    for (let i = 0; i < CRATE_COUNT_WITHOUT_AREAS; i++)
      this.createRandomCrate({ x: 0, y: 0, width, height }, EDGE_MARGIN_PX.insideMap);
  }

  private createRandomCrate(area: Box, edgeMarginPx: number): void {
    const randomWithin = (length: number) => Utils.MakeRandomInt(length - edgeMarginPx * 2) + edgeMarginPx;
    const x = area.x + randomWithin(area.width);
    const y = area.y + randomWithin(area.height);
    this.createGoods(x, y, Utils.MakeRandomInt(CRATE_LOOK_COUNT));
  }

  /** Adds a crate with random contents. If a boss has dropped it, it can also contain the boss's gun. */
  createGoods(x: number, y: number, look = ENEMY_CRATE_LOOK, boss: MaoBoss | null = null): Crate {
    const view = Goods.createInstance();
    const { m_c1: bodyLook, m_c2: lidLook } = view;
    bodyLook.selectedIndex = look;
    lidLook.selectedIndex = look;
    placeOnMap(this.owner, view.moveTo(x, y));

    const goods = randGoodData();
    if (boss) goods.push(...this.rollBossGoods(boss));
    const crate = { view, goods, isFromBoss: boss !== null };
    this.m_goodsList.push(crate);
    return crate;
  }

  /** One of the defeated bosses drops its gun for certain, so that luck alone doesn't decide. */
  private rollBossGoods(boss: MaoBoss): readonly TypedStack[] {
    Crates.m_bossKillNum++;
    const isGuaranteed = Crates.m_bossKillNum === MaoConst.BossDropCount;
    return randBossGoodData(boss, isGuaranteed);
  }

  override update(): void {
    if (!this.isPanelOpen) this.m_nearGoods = this.findCrateWithinReach();
  }

  /** Prefers crates that the player hasn't opened yet, then those that still contain something. */
  private findCrateWithinReach(): Crate | null {
    const filledCrates = this.m_goodsList.filter(({ goods }) => goods.length);
    return (
      this.findNearestOf(this.unopenedCrates, OPENING_RANGE_PX) ??
      this.findNearestOf(filledCrates, OPENING_RANGE_PX) ??
      this.findNearestOf(this.m_goodsList, OPENING_RANGE_PX)
    );
  }

  /** Position of the crate next to the cat; empty if there is none. */
  get nearCratePositions(): readonly { readonly X: number; readonly Y: number }[] {
    const view = this.m_nearGoods?.view;
    return view ? [{ X: view.x, Y: view.y }] : [];
  }

  /** The crate that the player is looking into. */
  get openedCrate(): Crate | null {
    return this.isPanelOpen ? this.m_nearGoods : null;
  }

  private get unopenedCrates(): readonly Crate[] {
    return this.m_goodsList.filter(({ wasOpened }) => !wasOpened);
  }

  /** The nearest crate that the player hasn't opened yet. */
  get nearestUnopenedCrate(): Crate | null {
    return this.findNearestOf(this.unopenedCrates);
  }

  private findNearestOf(crates: readonly Crate[], rangePx = Number.POSITIVE_INFINITY): Crate | null {
    return findNearest(crates, ({ view }) => view, this.player.Comp, rangePx);
  }
}

/** Adds an object to a map, below the roofs if the map has any. Objects that are further down cover it. */
export function placeOnMap(map: Component, object: DisplayObject): void {
  (map.getChild('crates') ?? map).addChild(object).zIndex = zIndexAt(object.y);
}
