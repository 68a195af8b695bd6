import { Script } from '#engine';
import { Component } from '#toolkit';
import type { Target } from './actors/Target.ts';

/** Hides the roof of a house while a fighter or the crate next to the cat is below it. */
export class Roofs extends Script<Component> {
  /** The outsides of all houses, which cover the rooms. */
  private m_houseList: readonly Component[] = [];

  constructor(private readonly positionsBelowRoofs: () => readonly Pick<Target, 'X' | 'Y'>[]) {
    super();
  }

  override awake(): void {
    this.m_houseList = this.owner
      .childrenNamedLike('h')
      .filter((house): house is Component => house instanceof Component);
  }

  /** A roof that is still fading is skipped until its transition has ended. */
  override update(): void {
    const positions = this.positionsBelowRoofs();
    for (const house of this.m_houseList) {
      const [roof] = house.children;
      const isOccupied = positions.some((position) => isBelowRoof(position, house));
      if (isOccupied && roof?.alpha === 1) house.getTransition('out')?.play();
      else if (!isOccupied && roof?.alpha === 0) house.getTransition('in')?.play();
    }
  }
}

const isBelowRoof = ({ X, Y }: Pick<Target, 'X' | 'Y'>, { x, y, width, height }: Component): boolean =>
  X >= x && X < x + width && Y >= y && Y < y + height;
