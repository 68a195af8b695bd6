import type { PointData } from 'pixi.js';
import type { Box } from '#engine';
import { areasNamed } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { GameMap, GameWsMap, HomeMap } from './ui/GameDuVu.gen.ts';

const maps = { HomeMap, GameMap, GameWsMap };
export type MapName = keyof typeof maps;

export const createMap = (name: MapName): Component => maps[name].createInstance();

export interface MapParts {
  readonly walls: readonly Box[];
  /** Where one learns, and where one leaves. */
  readonly training: readonly Box[];
  readonly ways: readonly Box[];
  readonly player: PointData | undefined;
  readonly enemies: readonly PointData[];
  readonly bosses: readonly PointData[];
}

/** What a map says by the names of its parts. All else is scenery. */
export function partsOf(map: Component): MapParts {
  return {
    walls: areasNamed(map, 'wall'),
    training: areasNamed(map, 'sx'),
    ways: areasNamed(map, 'gq'),
    player: map.childrenNamed('player')[0],
    enemies: map.childrenNamed('enemy'),
    bosses: map.childrenNamed('boss'),
  };
}
