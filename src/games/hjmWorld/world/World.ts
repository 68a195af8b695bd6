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
const DROP_Z_INDEX = 1;
const CHARACTER_Z_INDEX = 2;
/** So far into a pond its bank reaches. */
const POND_BANK_PX = 42;

/** Who plays is drawn as if he stood a little nearer: foes beside him do not hide his blows. */
const PLAYER_FORWARD_PX = 24;

/** Draws somebody where he belongs among the others, and among what is so high that he can stand behind it. */
export function updateZIndex(object: DisplayObject): void {
  object.zIndex =
    CHARACTER_Z_INDEX + zIndexAt(object.drawnY + (object instanceof Player ? PLAYER_FORWARD_PX : 0));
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
    readonly canPlaceItems: boolean,
  ) {
    [this.map] = maps;
    for (const map of maps) for (const object of map.childrenNamed('tall')) updateZIndex(object);
    const bareGround = this.map.getChild('bare');
    this.ponds = bareGround instanceof Component ? areasNamed(bareGround, 'Pond') : [];
    this.blocks = this.map.addScript(new Blocks(this));
    this.drops = this.map.addScript(new Drops(this));
  }

  /** The ways into the mines, "Ore1" to "Ore3". */
  get mineEntrances(): readonly Rectangle[] {
    return areasNamed(this.map, 'Ore');
  }

  isInPond({ x, y }: PointData): boolean {
    return this.ponds.some((pond) => {
      const center = middleOf(pond);
      const [radiusX, radiusY] = [pond.width / 2 - POND_BANK_PX, pond.height / 2 - POND_BANK_PX];
      return Math.hypot((x - center.x) / radiusX, (y - center.y) / radiusY) < 1;
    });
  }

  get center(): PointData {
    return { x: this.map.width / 2, y: this.map.height / 2 };
  }

  /** Puts somebody on the first map; the others show what he does. */
  addCharacter<T extends Component>(create: () => T, x: number, y: number): T {
    const [first, ...others] = this.maps;
    const character = first.addChild(create().moveTo(x, y));
    updateZIndex(character);
    for (const map of others) map.addChild(create().moveTo(x, y)).addScript(new SplitScreenCopy(character));
    return character;
  }

  /** Lays something down on each map. */
  addToAllMaps<T extends Component>(create: () => T, x: number, y: number): readonly [T, ...T[]] {
    const addTo = (map: Component) => {
      const object = map.addChild(create().moveTo(x, y));
      object.zIndex = DROP_Z_INDEX;
      return object;
    };
    const [first, ...others] = this.maps;
    return [addTo(first), ...others.map(addTo)];
  }

  /** Hides for a moment how something falls; `size` is 1 for what fills a cell. A walker falls where each map shows him. */
  showDustCloud(x: number, y: number, scale = 1, character: Component | null = null): void {
    for (const map of this.maps) {
      const { drawOffsetX, drawOffsetY } = character
        ? SplitScreenCopy.of(character, map)
        : { drawOffsetX: 0, drawOffsetY: 0 };
      const dust = playClip(map, 'GameHjmWorld', 'puff', x + drawOffsetX, y + drawOffsetY);
      dust.scale.set(scale);
      updateZIndex(dust);
    }
  }

  /** The nearest place where somebody is on the map with all of him. */
  clampToMap(x: number, y: number, { width, height, anchorX, anchorY }: Component): PointData {
    const { map } = this;
    return {
      x: clamp(x, width * anchorX, map.width - width * (1 - anchorX)),
      y: clamp(y, height * anchorY, map.height - height * (1 - anchorY)),
    };
  }
}
