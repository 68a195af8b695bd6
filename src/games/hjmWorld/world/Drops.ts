import type { PointData } from 'pixi.js';
import { remove } from '#core/lists';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { gameClock, Script, Tween } from '#engine';
import { pointBoxAt } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import type { Belongings } from '../Belongings.ts';
import { itemById, itemPictureUrlOf } from '../items.ts';
import { MapTool } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';

/** The values are pages of the drop's view. */
enum DropKind {
  Item = 0,
  Coins = 1,
  Diamonds = 2,
}

interface Drop {
  readonly kind: DropKind;
  /** The id of an item, or an amount of money. */
  itemIdOrAmount: number;
  /** The position after the drop has been thrown. */
  readonly landingPoint: PointData;
  /** One for each map. */
  readonly views: readonly [MapTool, ...MapTool[]];
}

const THROW_DISTANCE_PX = 60;
const THROW_DURATION_MS = 200;
/** Minimum distance between drops, if there is enough space. */
const MIN_SPACING_PX = 50;
const MAX_LANDING_TRIES = 8;
/** Money merges with other money of its kind within this distance. */
const MERGE_DISTANCE_PX = 70;
const NEARBY_DISTANCE_PX = 300;

const positionOf = ({ views: [view] }: Drop): PointData => view;

/** Position and content of loot, as sent in `MVC_Hjmw_KILL_DROP_ITEM`. */
export type LootArguments = Parameters<Drops['scatterLoot']>;

/** Items and money on the ground. The first player who walks over them gets them. */
export class Drops extends Script {
  private readonly allDrops: Drop[] = [];

  constructor(private readonly world: World) {
    super();
  }

  /** Throws items and money onto the ground around a position. */
  scatterLoot(x: number, y: number, itemIds: readonly number[], coins = 0, diamonds = 0): void {
    for (const itemId of itemIds) this.throwDrop(x, y, DropKind.Item, itemId);
    if (coins) this.throwDrop(x, y, DropKind.Coins, coins);
    if (diamonds) this.throwDrop(x, y, DropKind.Diamonds, diamonds);
  }

  private throwDrop(x: number, y: number, kind: DropKind, itemIdOrAmount: number): void {
    const views = this.world.addGroundObject(MapTool.createInstance, x, y);
    const landingPoint = this.findLandingPoint(x, y, kind, views[0]);
    for (const view of views) {
      view.m_c1.selectedIndex = kind;
      if (kind === DropKind.Item) view.icon = itemPictureUrlOf(itemById(itemIdOrAmount));
      Tween.to(view, landingPoint, THROW_DURATION_MS, { ease: 'quadOut' });
    }
    const drop = { kind, itemIdOrAmount, landingPoint, views };
    this.allDrops.push(drop);
    if (kind !== DropKind.Item) gameClock.once(THROW_DURATION_MS, views[0], () => this.mergeIntoPile(drop));
  }

  /** Money may land on money of its kind, because they merge. */
  private findLandingPoint(x: number, y: number, kind: DropKind, view: MapTool): PointData {
    const others = this.allDrops.filter((drop) => drop.kind !== kind || kind === DropKind.Item);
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

  /**
   * Merges money with money of the same kind nearby, and shows the sum. This keeps the ground clear after many fights.
   */
  private mergeIntoPile(drop: Drop): void {
    // Players can't reach money inside a tree, so don't add more to it.
    const isReachable = ({ landingPoint }: Drop) =>
      this.world.blocks.findSolidBlocksIn(pointBoxAt(landingPoint)).length === 0;
    const sameKind = this.allDrops.filter(
      (other) => other !== drop && other.kind === drop.kind && isReachable(other),
    );
    const pile = findNearest(sameKind, positionOf, positionOf(drop), MERGE_DISTANCE_PX);
    if (!pile) return;
    pile.itemIdOrAmount += drop.itemIdOrAmount;
    for (const view of pile.views) view.text = `${pile.itemIdOrAmount}`;
    this.removeDrop(drop);
  }

  private removeDrop(drop: Drop): void {
    remove(this.allDrops, drop);
    for (const view of drop.views) view.dispose();
  }

  /** Gives the player one of the drops in this area. */
  pickUpDropIn({ x, y, width, height }: Box, own: Belongings): void {
    const drop = this.allDrops.find(({ views: [view] }) => {
      return view.x >= x && view.x < x + width && view.y >= y && view.y < y + height;
    });
    if (!drop) return;
    SoundMgr.instance.playSound('GameHjmWorld/coin');
    if (drop.kind === DropKind.Item) own.addToBag(drop.itemIdOrAmount, 1);
    else if (drop.kind === DropKind.Coins) own.coins += drop.itemIdOrAmount;
    else own.diamonds += drop.itemIdOrAmount;
    this.removeDrop(drop);
  }
}
