/*
 * Gets the component `Map3` for map id 3, and throws if there is none.
 */
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';

export function createMap(mapId: number): Component {
  const map = UIHelper.getComp('GameRivivuZivo', `Map${mapId}`);
  if (!map) throw new Error(`There is no map ${mapId}`);
  return map;
}
