import { Script } from '#engine';
import { Component } from '#toolkit';
import type { Target } from './actors/Target.ts';

/** The houses of a map: a roof fades for whoever is beneath it, as nobody stands on one, and for what he can reach there. */
export class Roofs extends Script<Component> {
  private m_houseList: readonly Component[] = [];

  constructor(private readonly shown: () => readonly Pick<Target, 'X' | 'Y'>[]) {
    super();
  }

  override awake(): void {
    this.m_houseList = this.owner
      .childrenNamed('h')
      .filter((house): house is Component => house instanceof Component);
  }

  /** While a roof fades it is left alone. */
  override update(): void {
    const shown = this.shown();
    for (const house of this.m_houseList) {
      const { x, y, width, height } = house;
      const isInside = shown.some(({ X, Y }) => X >= x && X < x + width && Y >= y && Y < y + height);
      const cover = house.children[0]?.alpha;
      if (isInside && cover === 1) house.getTransition('out')?.play();
      else if (!isInside && cover === 0) house.getTransition('in')?.play();
    }
  }
}
