/*
 * Creates a map from its name, and sorts the parts of a created map into walls, areas and
 * positions for the fight.
 */
import type { PointData } from 'pixi.js';
import type { Box } from '#engine';
import { areasNamedLike } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { GameMap, GameWsMap, HomeMap } from './ui/GameDuVu.gen.ts';

/**
 * `MapName` is derived from these keys, so an entry added here is at once a valid name for
 * `createMap`.
 */
const maps = { HomeMap, GameMap, GameWsMap };
export type MapName = keyof typeof maps;
export const ARENA_MAP: MapName = 'GameWsMap';

export const createMap = (name: MapName): Component => maps[name].createInstance();

export interface MapLayout {
  readonly walls: readonly Box[];
  readonly trainingAreas: readonly Box[];
  readonly exits: readonly Box[];
  /**
   * The first part that matches `player`; further matches are ignored, and a map without one gives
   * undefined.
   */
  readonly playerStart: PointData | undefined;
  readonly enemyPositions: readonly PointData[];
  readonly bossPositions: readonly PointData[];
}

/** Reads the layout of a map from the names of its parts. All other parts are scenery. */
export function layoutOf(map: Component): MapLayout {
  return {
    walls: areasNamedLike(map, 'wall'),
    trainingAreas: areasNamedLike(map, 'sx'),
    exits: areasNamedLike(map, 'gq'),
    playerStart: map.childrenNamedLike('player')[0],
    enemyPositions: map.childrenNamedLike('enemy'),
    bossPositions: map.childrenNamedLike('boss'),
  };
}
