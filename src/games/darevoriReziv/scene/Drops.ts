import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Stack } from '#savedata/stacks';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { COINS, gain } from '../goods.ts';
import { DropLabel } from '../ui/GameDarevoriReziv.gen.ts';
import type { UwPlayerScript } from './UwPlayerScript.ts';

/** So much room a drop and its number take. */
const DROP_PX = 64;

/** What beaten monsters have left on the ground of a map, until the player comes for it. */
export class Drops extends Script<Component> {
  lying: DropLabel[] = [];

  constructor(
    private readonly player: UwPlayerScript,
    private readonly ground: number,
    private readonly onTake: (id: number, drop: DisplayObject) => void,
  ) {
    super();
  }

  /** One in a step: where it has fallen, or where it is seen. */
  override update(): void {
    const here = this.player.hitRect;
    const drop = this.lying.find((drop) => {
      const place = drop.boundsInParent();
      return overlap(place, here) || overlap({ ...place, x: place.x + drop.drawOffsetX }, here);
    });
    if (drop) this.take(drop);
  }

  /** On what lies there of the same, or else so that it is seen beside what lies there. */
  dropReward(x: number, { id, num }: Stack): void {
    const pile = this.lying.find(
      (drop) => drop.m_c1.selectedPage === `${id}` && Math.abs(drop.x - x) < DROP_PX,
    );
    if (pile) {
      pile.text = `${Number(pile.text) + num}`;
      pile.m_t0.play();
      return;
    }
    const drop = this.owner.addChild(DropLabel.createInstance().moveTo(x, this.ground));
    drop.drawOffsetX = this.freePlace(x) - x;
    drop.m_c1.selectedPage = `${id}`;
    drop.text = `${num}`;
    this.lying.push(drop);
  }

  /** The first one from there on where nothing is seen. */
  private freePlace(x: number): number {
    const taken = this.lying.find((drop) => Math.abs(drop.drawnX - x) < DROP_PX);
    return taken ? this.freePlace(taken.drawnX + DROP_PX) : x;
  }

  takeAll(): void {
    for (const drop of this.lying) this.take(drop);
  }

  private take(drop: DropLabel): void {
    const reward = { id: Number(drop.m_c1.selectedPage), num: Number(drop.text) };
    gain(reward);
    this.onTake(reward.id, drop);
    SoundMgr.instance.playSound(reward.id === COINS ? 'DarevoriReziv/coin' : 'DarevoriReziv/pickup');
    this.lying = this.lying.filter((other) => other !== drop);
    drop.dispose();
  }
}
