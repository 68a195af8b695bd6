import type { PointData } from 'pixi.js';
import type { Box, DisplayObject, Rectangle } from '#engine';
import { clamp } from '#engine';
import { playClip } from '#shell/effects/playClip';
import { areasNamedLike, middleOf } from '#shell/map/boxes';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { zIndexAt } from '#shell/map/zIndexAt';
import { Component } from '#toolkit';
import type { Role } from '../Role.ts';
import { Player } from '../ui/GameHjmWorld.gen.ts';
import { Blocks } from './Blocks.ts';
import { Drops } from './Drops.ts';

/** Drawing order: blocks, then drops, then characters and tall objects. */
const DROP_Z_INDEX = 1;
const CHARACTER_Z_INDEX = 2;
/** Width of the bank inside a pond's area. Characters don't wade there. */
const POND_BANK_WIDTH_PX = 42;

/**
 * A monster covers a player only if it is this much closer to the viewer. So monsters beside a player don't hide the
 * player's attacks.
 */
const MIN_DISTANCE_TO_COVER_PLAYER_PX = 24;

/** Sorts characters and tall objects by their vertical position, so that closer ones cover those behind them. */
export function updateZIndex(object: DisplayObject): void {
  const forwardPx = object instanceof Player ? MIN_DISTANCE_TO_COVER_PLAYER_PX : 0;
  object.zIndex = CHARACTER_Z_INDEX + zIndexAt(object.drawnY + forwardPx);
}

/**
 * A map with its players, monsters, blocks and drops. It is used for the worlds and for the trial. The split screen has
 * two maps: the game runs on the first one, and the second one shows the same.
 */
export class World {
  readonly map: Component;
  /** In the order of `roles`. */
  readonly players: Player[] = [];
  readonly blocks: Blocks;
  readonly drops: Drops;
  /** Characters wade here. */
  private readonly ponds: readonly Box[];

  constructor(
    readonly maps: readonly [Component, ...Component[]],
    readonly roles: readonly Role[],
    readonly rules: { readonly canPlaceItems: boolean },
  ) {
    [this.map] = maps;
    for (const tallObject of maps.flatMap((map) => map.childrenNamedLike('tall'))) updateZIndex(tallObject);
    const bareGround = this.map.getChild('bare');
    this.ponds = bareGround instanceof Component ? areasNamedLike(bareGround, 'Pond') : [];
    this.blocks = this.map.addScript(new Blocks(this));
    this.drops = this.map.addScript(new Drops(this));
  }

  /** The entrances of mines 1 to 3, named "Ore1" to "Ore3". */
  get mineEntrances(): readonly Rectangle[] {
    return areasNamedLike(this.map, 'Ore');
  }

  isInPond({ x, y }: PointData): boolean {
    return this.ponds.some((pond) => {
      // The water is an ellipse.
      const center = middleOf(pond);
      const radiusX = pond.width / 2 - POND_BANK_WIDTH_PX;
      const radiusY = pond.height / 2 - POND_BANK_WIDTH_PX;
      return Math.hypot((x - center.x) / radiusX, (y - center.y) / radiusY) < 1;
    });
  }

  get center(): PointData {
    return { x: this.map.width / 2, y: this.map.height / 2 };
  }

  /** Adds a character to the first map, and copies that follow it to the others. */
  addCharacter<T extends Component>(createCharacter: () => T, x: number, y: number): T {
    const [firstMap, ...otherMaps] = this.maps;
    const character = firstMap.addChild(createCharacter().moveTo(x, y));
    updateZIndex(character);
    for (const map of otherMaps) {
      const copy = map.addChild(createCharacter().moveTo(x, y));
      copy.addScript(new SplitScreenCopy(character));
    }
    return character;
  }

  /** Adds an object to the ground of each map, and returns all of them. */
  addGroundObject<T extends Component>(createObject: () => T, x: number, y: number): readonly [T, ...T[]] {
    const addTo = (map: Component) => {
      const object = map.addChild(createObject().moveTo(x, y));
      object.zIndex = DROP_Z_INDEX;
      return object;
    };
    const [firstMap, ...otherMaps] = this.maps;
    return [addTo(firstMap), ...otherMaps.map(addTo)];
  }

  /**
   * Shows a cloud of dust where something disappears. At scale 1, it covers one cell. For a player or monster, also pass
   * `character`, because each half of a split screen may draw it at another position.
   */
  showDustCloud(x: number, y: number, scale = 1, character: Component | null = null): void {
    for (const map of this.maps) {
      const characterOnMap = character && SplitScreenCopy.of(character, map);
      const offsetX = characterOnMap?.drawOffsetX ?? 0;
      const offsetY = characterOnMap?.drawOffsetY ?? 0;
      const dust = playClip(map, 'GameHjmWorld', 'puff', x + offsetX, y + offsetY);
      dust.scale.set(scale);
      updateZIndex(dust);
    }
  }

  /** Returns the nearest position at which the whole object is on the map. */
  clampToMap(x: number, y: number, { width, height, anchorX, anchorY }: Component): PointData {
    const { map } = this;
    return {
      x: clamp(x, width * anchorX, map.width - width * (1 - anchorX)),
      y: clamp(y, height * anchorY, map.height - height * (1 - anchorY)),
    };
  }
}
