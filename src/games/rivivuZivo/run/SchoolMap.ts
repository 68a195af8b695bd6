import type { PointData } from 'pixi.js';
import { Utils } from '#core/Utils';
import type { Rectangle } from '#engine';
import { areasNamedLike } from '#shell/map/boxes';
import type { Component } from '#toolkit';

/**
 * Walls are enlarged by this distance. Otherwise, characters could slip through between two walls that touch, because a
 * character's position is a single point.
 */
const WALL_OVERLAP_PX = 0.5;

/** The parts of a map that the rules need. They are found by their names. */
export class SchoolMap {
  readonly walls: readonly Rectangle[];
  /** Possible positions of enemies. Their order is random and differs in every run. */
  readonly enemyPoints: readonly PointData[];
  readonly npcPoints: readonly PointData[];
  readonly startPoint: PointData;
  readonly exitArea: Rectangle;

  constructor(readonly view: Component) {
    this.walls = areasNamedLike(view, 'wall').map((wall) => wall.pad(WALL_OVERLAP_PX));
    this.enemyPoints = Utils.MixArray(view.childrenNamedLike('Em').map(positionOf));
    this.npcPoints = view.childrenNamedLike('Npc').map(positionOf);
    const start = view.getChild('StarPoint');
    const exit = view.getChild('HomePoint');
    if (!start || !exit) throw new Error(`${view.name} has no start or no way out`);
    this.startPoint = positionOf(start);
    this.exitArea = exit.boundsInParent();
  }
}

const positionOf = ({ x, y }: PointData): PointData => ({ x, y });
