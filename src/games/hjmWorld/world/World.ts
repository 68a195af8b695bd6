import type { PointData } from 'pixi.js';
import type { Box, DisplayObject, Rectangle } from '#engine';
import { clamp } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { areasNamed, middleOf } from '#shell/map/boxes';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { zIndexAt } from '#shell/map/zIndexAt';
import { Component } from '#toolkit';
import type { Role } from '../Role.ts';
import { Player } from '../ui/GameHjmWorld.gen.ts';
import { Blocks } from './Blocks.ts';
import { Drops } from './Drops.ts';

/** Above what stands in the cells lies what can be picked up, and over that go all who walk. */
const DROPS = 1;
const WALKERS = 2;
/** So far into a pond its bank reaches. */
const BANK_PX = 42;

/** Who plays is drawn as if he stood a little nearer: foes beside him do not hide his blows. */
const AHEAD_PX = 24;

/** Draws somebody where he belongs among the others, and among what is so high that he can stand behind it. */
export function showInRow(walker: DisplayObject): void {
  walker.zIndex = WALKERS + zIndexAt(walker.drawnY + (walker instanceof Player ? AHEAD_PX : 0));
}

/**
 * A piece of land with all that is on it. Where two play, each sees a map of his own: everything is decided on the
 * first one, and the second one shows it.
 */
export class World {
  readonly map: Component;
  /** Those who play, in the order of their roles. */
  readonly players: Player[] = [];
  readonly blocks: Blocks;
  readonly drops: Drops;
  /** Who goes there wades. */
  private readonly ponds: readonly Box[];

  constructor(
    readonly maps: readonly [Component, ...Component[]],
    readonly roles: readonly Role[],
    /** Whether something can be put up here. */
    readonly isBuildable: boolean,
  ) {
    [this.map] = maps;
    for (const map of maps) for (const thing of map.childrenNamed('tall')) showInRow(thing);
    const bare = this.map.getChild('bare');
    this.ponds = bare instanceof Component ? areasNamed(bare, 'Pond') : [];
    this.blocks = this.map.addScript(new Blocks(this));
    this.drops = this.map.addScript(new Drops(this));
  }

  /** The ways into the mines, "Ore1" to "Ore3". */
  get mines(): readonly Rectangle[] {
    return areasNamed(this.map, 'Ore');
  }

  isInPond({ x, y }: PointData): boolean {
    return this.ponds.some((pond) => {
      const middle = middleOf(pond);
      const [across, down] = [pond.width / 2 - BANK_PX, pond.height / 2 - BANK_PX];
      return Math.hypot((x - middle.x) / across, (y - middle.y) / down) < 1;
    });
  }

  get middle(): PointData {
    return { x: this.map.width / 2, y: this.map.height / 2 };
  }

  /** Puts somebody on the first map; the others show what he does. */
  put<T extends Component>(create: () => T, x: number, y: number): T {
    const [first, ...others] = this.maps;
    const actor = first.addChild(create().moveTo(x, y));
    showInRow(actor);
    for (const map of others) map.addChild(create().moveTo(x, y)).addScript(new SplitScreenCopy(actor));
    return actor;
  }

  /** Lays something down on each map. */
  lay<T extends Component>(create: () => T, x: number, y: number): readonly [T, ...T[]] {
    const layOn = (map: Component) => {
      const thing = map.addChild(create().moveTo(x, y));
      thing.zIndex = DROPS;
      return thing;
    };
    const [first, ...others] = this.maps;
    return [layOn(first), ...others.map(layOn)];
  }

  /** Hides for a moment how something falls; `size` is 1 for what fills a cell. A walker falls where each map shows him. */
  raiseDust(x: number, y: number, size = 1, walker: Component | null = null): void {
    for (const map of this.maps) {
      const { drawOffsetX, drawOffsetY } = walker
        ? SplitScreenCopy.of(walker, map)
        : { drawOffsetX: 0, drawOffsetY: 0 };
      const dust = playClip(map, 'GameHjmWorld', 'puff', x + drawOffsetX, y + drawOffsetY);
      dust.scale.set(size);
      showInRow(dust);
    }
  }

  /** The nearest place where somebody is on the map with all of him. */
  inside(x: number, y: number, { width, height, anchorX, anchorY }: Component): PointData {
    const { map } = this;
    return {
      x: clamp(x, width * anchorX, map.width - width * (1 - anchorX)),
      y: clamp(y, height * anchorY, map.height - height * (1 - anchorY)),
    };
  }
}
