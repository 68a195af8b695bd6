import type { MaoBoss } from '#core/rows/dav';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { TypedStack } from '#savedata/stacks';
import { findNearest } from '#shell/map/findNearest';
import { zIndexAt } from '#shell/map/zIndexAt';
import type { Component } from '#toolkit';
import { MaoConst } from '../../goods/MaoConst.ts';
import { Goods } from '../../ui/DovaVev.gen.ts';
import type { Target } from '../actors/Target.ts';
import { randBossGoodData, randGoodData } from './loot.ts';

/** How many looks a crate can have; those of the fallen have the first. */
const LOOKS = 6;
/** From the edges of their areas, and from those of a map that has none. */
const MARGIN = { area: 50, map: 100 } as const;
const WITHOUT_AREAS = 10;
const REACH_PX = 100;

export interface Crate {
  readonly view: Goods;
  readonly goods: TypedStack[];
  /** What a boss has left. */
  readonly isOfBoss: boolean;
  /** Somebody has looked into it: what is left there was left on purpose. */
  wasOpened?: boolean;
}

/** All crates of a raid, on its map below the roofs. Empty ones stay. */
export class Crates extends Script<Component> {
  /** Bosses beaten since the game was begun, in all raids together. */
  private static m_bossKillNum = 0;

  readonly m_goodsList: Crate[] = [];
  m_nearGoods: Crate | null = null;
  /** While somebody looks into a crate it stays the near one. */
  isOpen = false;

  constructor(private readonly player: Target) {
    super();
  }

  override awake(): void {
    const map = this.owner;
    for (const thing of map.getChild('crates')?.children ?? []) thing.zIndex = zIndexAt(thing.y);
    const areas = map.childrenNamed('bx');
    for (const area of areas) this.scatter(area, MARGIN.area);
    if (!areas.length) for (let i = 0; i < WITHOUT_AREAS; i++) this.scatter(wholeOf(map), MARGIN.map);
  }

  private scatter(area: { x: number; y: number; width: number; height: number }, margin: number): void {
    const along = (length: number) => Utils.MakeRandomInt(length - margin * 2) + margin;
    this.createGoods(area.x + along(area.width), area.y + along(area.height), Utils.MakeRandomInt(LOOKS));
  }

  createGoods(x: number, y: number, look = 0, boss: MaoBoss | null = null): Crate {
    const view = Goods.createInstance();
    view.m_c1.selectedIndex = look;
    view.m_c2.selectedIndex = look;
    layDown(this.owner, view.moveTo(x, y));
    const goods = randGoodData();
    if (boss) {
      Crates.m_bossKillNum++;
      goods.push(...randBossGoodData(boss, Crates.m_bossKillNum === MaoConst.BossDropCount));
    }
    const crate = { view, goods, isOfBoss: boss !== null };
    this.m_goodsList.push(crate);
    return crate;
  }

  override update(): void {
    if (this.isOpen) return;
    const full = this.m_goodsList.filter(({ goods }) => goods.length);
    this.m_nearGoods =
      this.find(this.unopened, REACH_PX) ??
      this.find(full, REACH_PX) ??
      this.find(this.m_goodsList, REACH_PX);
  }

  /** Where the near one lies. */
  get inReach(): readonly { readonly X: number; readonly Y: number }[] {
    const view = this.m_nearGoods?.view;
    return view ? [{ X: view.x, Y: view.y }] : [];
  }

  /** The one that somebody looks into now. */
  get opened(): Crate | null {
    return this.isOpen ? this.m_nearGoods : null;
  }

  private get unopened(): readonly Crate[] {
    return this.m_goodsList.filter(({ wasOpened }) => !wasOpened);
  }

  /** The nearest one that nobody has looked into. */
  get nearestUnopened(): Crate | null {
    return this.find(this.unopened);
  }

  private find(crates: readonly Crate[], reach = Number.POSITIVE_INFINITY): Crate | null {
    return findNearest(crates, ({ view }) => view, this.player.Comp, reach);
  }
}

/** Things lie on a map below its roofs, if it has any, and among what stands there: behind a tree, not in its crown. */
export function layDown(map: Component, thing: DisplayObject): void {
  (map.getChild('crates') ?? map).addChild(thing).zIndex = zIndexAt(thing.y);
}

const wholeOf = ({ width, height }: Component) => ({ x: 0, y: 0, width, height });
