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

/** A single item. */
interface DroppedItem {
  readonly kind: DropKind.Item;
  readonly itemId: number;
}

interface DroppedMoney {
  readonly kind: DropKind.Coins | DropKind.Diamonds;
  amount: number;
}

interface DropOnGround {
  /** The position after the drop has been thrown. */
  readonly landingPoint: PointData;
  /** One for each map. */
  readonly views: readonly [MapTool, ...MapTool[]];
}

type MoneyOnGround = DroppedMoney & DropOnGround;
type Drop = (DroppedItem & DropOnGround) | MoneyOnGround;

const DROP_THROW_DISTANCE_PX = 60;
const DROP_THROW_DURATION_MS = 200;
/** Minimum distance between drops, if there is enough space. */
const MIN_DROP_SPACING_PX = 50;
const MAX_LANDING_TRIES = 8;
/** Money merges with other money of its kind within this distance. */
const MONEY_MERGE_DISTANCE_PX = 70;
const NEARBY_DROP_DISTANCE_PX = 300;

const dropPositionOf = ({ views: [view] }: Drop): PointData => view;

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
    for (const itemId of itemIds) this.throwDrop(x, y, { kind: DropKind.Item, itemId });
    if (coins) this.throwDrop(x, y, { kind: DropKind.Coins, amount: coins });
    if (diamonds) this.throwDrop(x, y, { kind: DropKind.Diamonds, amount: diamonds });
  }

  /** Throws an item or money to a point nearby. Each half of a split screen has its own view of the drop. */
  private throwDrop(x: number, y: number, content: DroppedItem | DroppedMoney): void {
    const views = this.world.addGroundObject(() => createDropView(content), x, y);
    const landingPoint = this.findLandingPoint(x, y, content.kind, views[0]);
    for (const view of views) Tween.to(view, landingPoint, DROP_THROW_DURATION_MS, { ease: 'quadOut' });
    const drop: Drop = { ...content, landingPoint, views };
    this.allDrops.push(drop);
    // If a player picks the money up before it lands, its view is disposed, which stops the timer.
    if (isMoney(drop)) gameClock.once(DROP_THROW_DURATION_MS, views[0], () => this.mergeIntoPile(drop));
  }

  /** Tries random points until one is free. Money may land on money of its kind, because they merge. */
  private findLandingPoint(x: number, y: number, kind: DropKind, view: MapTool): PointData {
    const dropsToAvoid = this.allDrops.filter((drop) => kind === DropKind.Item || drop.kind !== kind);
    let point = this.randomLandingPoint(x, y, view);
    for (let tries = 1; tries < MAX_LANDING_TRIES && isTooCloseTo(dropsToAvoid, point); tries++)
      point = this.randomLandingPoint(x, y, view);
    return point;
  }

  private randomLandingPoint(x: number, y: number, view: MapTool): PointData {
    const angle = Utils.randomAngle();
    const landingX = x + DROP_THROW_DISTANCE_PX * Math.cos(angle);
    const landingY = y + DROP_THROW_DISTANCE_PX * Math.sin(angle);
    return this.world.clampToMap(landingX, landingY, view);
  }

  hasDropNear(position: PointData): boolean {
    return findNearest(this.allDrops, dropPositionOf, position, NEARBY_DROP_DISTANCE_PX) !== null;
  }

  /** Merges money with nearby money of the same kind, which keeps the ground clear after many fights. */
  private mergeIntoPile(money: MoneyOnGround): void {
    const pile = this.findPileNear(money);
    if (!pile) return;
    pile.amount += money.amount;
    for (const view of pile.views) view.text = `${pile.amount}`;
    this.removeDrop(money);
  }

  private findPileNear(money: MoneyOnGround): MoneyOnGround | null {
    const piles = this.allDrops
      .filter(isMoney)
      .filter((drop) => drop !== money && drop.kind === money.kind && !this.isInsideBlock(drop));
    return findNearest(piles, dropPositionOf, dropPositionOf(money), MONEY_MERGE_DISTANCE_PX);
  }

  /** Players can't reach drops that have landed inside a tree or another solid block. */
  private isInsideBlock({ landingPoint }: Drop): boolean {
    return this.world.blocks.findSolidBlocksIn(pointBoxAt(landingPoint)).length > 0;
  }

  private removeDrop(drop: Drop): void {
    remove(this.allDrops, drop);
    for (const view of drop.views) view.dispose();
  }

  /** Gives the player one of the drops in this area. */
  pickUpDropIn(area: Box, belongings: Belongings): void {
    const drop = this.allDrops.find((candidate) => isPointIn(area, dropPositionOf(candidate)));
    if (!drop) return;
    SoundMgr.instance.playSound('GameHjmWorld/coin');
    if (drop.kind === DropKind.Item) belongings.addToBag(drop.itemId, 1);
    else if (drop.kind === DropKind.Coins) belongings.coins += drop.amount;
    else belongings.diamonds += drop.amount;
    this.removeDrop(drop);
  }
}

/** The number of coins or diamonds isn't visible until money has merged. */
function createDropView(content: DroppedItem | DroppedMoney): MapTool {
  const view = MapTool.createInstance();
  view.m_c1.selectedIndex = content.kind;
  if (content.kind === DropKind.Item) view.icon = itemPictureUrlOf(itemById(content.itemId));
  return view;
}

const isMoney = (drop: Drop): drop is MoneyOnGround => drop.kind !== DropKind.Item;

const isTooCloseTo = (drops: readonly Drop[], point: PointData) =>
  findNearest(drops, ({ landingPoint }) => landingPoint, point, MIN_DROP_SPACING_PX) !== null;

/** The left and upper edges belong to the area, the others don't. */
const isPointIn = (area: Box, { x, y }: PointData) =>
  x >= area.x && x < area.x + area.width && y >= area.y && y < area.y + area.height;
