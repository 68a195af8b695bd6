import type { PointData } from 'pixi.js';
import { remove } from '#core/lists';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { gameClock, Script, Tween } from '#engine';
import { pointBoxAt } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import type { Belongings } from '../Belongings.ts';
import { pictureOf, itemOf } from '../goods.ts';
import { MapTool } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';

/** The pages of what lies there. */
enum Kind {
  Tool = 0,
  Coins = 1,
  Diamonds = 2,
}

interface Drop {
  readonly kind: Kind;
  /** Which tool, or how much money. */
  worth: number;
  /** Where it comes to lie. */
  readonly landing: PointData;
  /** On each map one. */
  readonly views: readonly [MapTool, ...MapTool[]];
}

const THROW_PX = 60;
const THROW_MS = 200;
/** So near to what lies already nothing falls, if one of a few directions is still free. */
const APART_PX = 50;
const TRIES = 8;
/** Money that falls so near to other money of its kind lies on it. */
const PILE_PX = 70;
/** So near a thing is in sight. */
const SIGHT_PX = 300;

const placeOf = ({ views: [view] }: Drop): PointData => view;

/** Where somebody has fallen, and what lies there now. */
export type Remains = Parameters<Drops['scatter']>;

/** What lies on the ground for whoever comes first. */
export class Drops extends Script {
  private readonly lying: Drop[] = [];

  constructor(private readonly world: World) {
    super();
  }

  /** Throws goods and money around a place. */
  scatter(x: number, y: number, items: readonly number[], coins = 0, diamonds = 0): void {
    for (const item of items) this.drop(x, y, Kind.Tool, item);
    if (coins) this.drop(x, y, Kind.Coins, coins);
    if (diamonds) this.drop(x, y, Kind.Diamonds, diamonds);
  }

  private drop(x: number, y: number, kind: Kind, worth: number): void {
    const views = this.world.lay(MapTool.createInstance, x, y);
    const landing = this.findLanding(x, y, kind, views[0]);
    for (const view of views) {
      view.m_c1.selectedIndex = kind;
      if (kind === Kind.Tool) view.icon = pictureOf(itemOf(worth)?.Icon);
      Tween.to(view, landing, THROW_MS, { ease: 'quadOut' });
    }
    const drop = { kind, worth, landing, views };
    this.lying.push(drop);
    if (kind !== Kind.Tool) gameClock.once(THROW_MS, views[0], () => this.pileUp(drop));
  }

  /** Money may fall on its like. */
  private findLanding(x: number, y: number, kind: Kind, view: MapTool): PointData {
    const others = this.lying.filter((drop) => drop.kind !== kind || kind === Kind.Tool);
    const isFree = (place: PointData) =>
      findNearest(others, ({ landing }) => landing, place, APART_PX) === null;
    const fall = () => {
      const angle = Utils.randomAngle();
      return this.world.inside(x + THROW_PX * Math.cos(angle), y + THROW_PX * Math.sin(angle), view);
    };
    let place = fall();
    for (let tries = 1; tries < TRIES && !isFree(place); tries++) place = fall();
    return place;
  }

  areNear(place: PointData): boolean {
    return findNearest(this.lying, placeOf, place, SIGHT_PX) !== null;
  }

  /** Money on its like is one with it, and tells the sum: however many foes fall, little lies there. */
  private pileUp(drop: Drop): void {
    // What lies in a tree nobody gets.
    const isOpen = ({ landing }: Drop) => this.world.blocks.wallsIn(pointBoxAt(landing)).length === 0;
    const likes = this.lying.filter((other) => other !== drop && other.kind === drop.kind && isOpen(other));
    const pile = findNearest(likes, placeOf, placeOf(drop), PILE_PX);
    if (!pile) return;
    pile.worth += drop.worth;
    for (const view of pile.views) view.text = `${pile.worth}`;
    this.takeAway(drop);
  }

  private takeAway(drop: Drop): void {
    remove(this.lying, drop);
    for (const view of drop.views) view.dispose();
  }

  /** Gives somebody the first thing that lies where he is. */
  pickUp({ x, y, width, height }: Box, own: Belongings): void {
    const drop = this.lying.find(({ views: [view] }) => {
      return view.x >= x && view.x < x + width && view.y >= y && view.y < y + height;
    });
    if (!drop) return;
    SoundMgr.instance.playSound('GameHjmWorld/coin');
    if (drop.kind === Kind.Tool) own.add(drop.worth, 1);
    else if (drop.kind === Kind.Coins) own.coins += drop.worth;
    else own.diamonds += drop.worth;
    this.takeAway(drop);
  }
}
