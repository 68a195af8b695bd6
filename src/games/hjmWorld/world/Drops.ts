import type { PointData } from 'pixi.js';
import { remove } from '#core/lists';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { gameClock, Script, Tween } from '#engine';
import { pointBoxAt } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import type { Belongings } from '../Belongings.ts';
import { itemOf, pictureUrlOf } from '../items.ts';
import { MapTool } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';

/** The pages of what lies there. */
enum DropKind {
  Tool = 0,
  Coins = 1,
  Diamonds = 2,
}

interface Drop {
  readonly kind: DropKind;
  /** Which tool, or how much money. */
  itemIdOrAmount: number;
  /** Where it comes to lie. */
  readonly landingPoint: PointData;
  /** On each map one. */
  readonly views: readonly [MapTool, ...MapTool[]];
}

const THROW_DISTANCE_PX = 60;
const THROW_DURATION_MS = 200;
/** So near to what lies already nothing falls, if one of a few directions is still free. */
const MIN_SPACING_PX = 50;
const MAX_LANDING_TRIES = 8;
/** Money that falls so near to other money of its kind lies on it. */
const PILE_DISTANCE_PX = 70;
/** So near a thing is in sight. */
const NEARBY_DISTANCE_PX = 300;

const positionOf = ({ views: [view] }: Drop): PointData => view;

/** Where somebody has fallen, and what lies there now. */
export type LootArguments = Parameters<Drops['scatter']>;

/** What lies on the ground for whoever comes first. */
export class Drops extends Script {
  private readonly allDrops: Drop[] = [];

  constructor(private readonly world: World) {
    super();
  }

  /** Throws goods and money around a place. */
  scatter(x: number, y: number, itemIds: readonly number[], coins = 0, diamonds = 0): void {
    for (const itemId of itemIds) this.drop(x, y, DropKind.Tool, itemId);
    if (coins) this.drop(x, y, DropKind.Coins, coins);
    if (diamonds) this.drop(x, y, DropKind.Diamonds, diamonds);
  }

  private drop(x: number, y: number, kind: DropKind, itemIdOrAmount: number): void {
    const views = this.world.addToAllMaps(MapTool.createInstance, x, y);
    const landingPoint = this.findLandingPoint(x, y, kind, views[0]);
    for (const view of views) {
      view.m_c1.selectedIndex = kind;
      if (kind === DropKind.Tool) view.icon = pictureUrlOf(itemOf(itemIdOrAmount)?.Icon);
      Tween.to(view, landingPoint, THROW_DURATION_MS, { ease: 'quadOut' });
    }
    const drop = { kind, itemIdOrAmount, landingPoint, views };
    this.allDrops.push(drop);
    if (kind !== DropKind.Tool) gameClock.once(THROW_DURATION_MS, views[0], () => this.mergeIntoPile(drop));
  }

  /** Money may fall on its like. */
  private findLandingPoint(x: number, y: number, kind: DropKind, view: MapTool): PointData {
    const others = this.allDrops.filter((drop) => drop.kind !== kind || kind === DropKind.Tool);
    const isFree = (point: PointData) =>
      findNearest(others, ({ landingPoint }) => landingPoint, point, MIN_SPACING_PX) === null;
    const randomPoint = () => {
      const angle = Utils.randomAngle();
      return this.world.clampToMap(
        x + THROW_DISTANCE_PX * Math.cos(angle),
        y + THROW_DISTANCE_PX * Math.sin(angle),
        view,
      );
    };
    let point = randomPoint();
    for (let tries = 1; tries < MAX_LANDING_TRIES && !isFree(point); tries++) point = randomPoint();
    return point;
  }

  hasDropNear(position: PointData): boolean {
    return findNearest(this.allDrops, positionOf, position, NEARBY_DISTANCE_PX) !== null;
  }

  /** Money on its like is one with it, and tells the sum: however many foes fall, little lies there. */
  private mergeIntoPile(drop: Drop): void {
    // What lies in a tree nobody gets.
    const isReachable = ({ landingPoint }: Drop) =>
      this.world.blocks.findSolidIn(pointBoxAt(landingPoint)).length === 0;
    const sameKind = this.allDrops.filter(
      (other) => other !== drop && other.kind === drop.kind && isReachable(other),
    );
    const pile = findNearest(sameKind, positionOf, positionOf(drop), PILE_DISTANCE_PX);
    if (!pile) return;
    pile.itemIdOrAmount += drop.itemIdOrAmount;
    for (const view of pile.views) view.text = `${pile.itemIdOrAmount}`;
    this.removeDrop(drop);
  }

  private removeDrop(drop: Drop): void {
    remove(this.allDrops, drop);
    for (const view of drop.views) view.dispose();
  }

  /** Gives somebody the first thing that lies where he is. */
  pickUp({ x, y, width, height }: Box, own: Belongings): void {
    const drop = this.allDrops.find(({ views: [view] }) => {
      return view.x >= x && view.x < x + width && view.y >= y && view.y < y + height;
    });
    if (!drop) return;
    SoundMgr.instance.playSound('GameHjmWorld/coin');
    if (drop.kind === DropKind.Tool) own.addToBag(drop.itemIdOrAmount, 1);
    else if (drop.kind === DropKind.Coins) own.coins += drop.itemIdOrAmount;
    else own.diamonds += drop.itemIdOrAmount;
    this.removeDrop(drop);
  }
}
