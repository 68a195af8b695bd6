import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { Cj } from '../ui/GameZoreravMeat.gen.ts';
import { MeatChaserScript, PERSON } from './MeatChaserScript.ts';

/** In pixels a step. */
const GROWTH = 10;
/** Beyond its usual reach it hurries: a runner is faster than his own arm and would drag it along for ever. */
const LONG = 220;
const LONG_GROWTH = 26;

/** The page on which it has somebody. */
const HOLDS = 1;

/** A long, long arm: grows until it has somebody by the collar, and comes back with him. */
export class Arm extends Script<Cj> {
  constructor(readonly person: DisplayObject) {
    super();
  }

  override awake(): void {
    this.owner.width = 0;
  }

  private get growth(): number {
    return this.owner.width < LONG ? GROWTH : LONG_GROWTH;
  }

  /** One step. True in the moment in which it has got its person. */
  move(player: DisplayObject): boolean {
    const { owner, person } = this;
    if (owner.m_showRen.selectedIndex === HOLDS) {
      owner.width -= this.growth;
      if (owner.width <= 0) owner.dispose();
      return false;
    }
    owner.rotation = Utils.GetAngle(person.x, person.y, player.x, player.y);
    if (owner.width < Utils.GetDistance(player.x, player.y, person.x, person.y)) {
      owner.width += this.growth;
      return false;
    }
    this.grab();
    return true;
  }

  /** From now on the arm shows whom it has fetched, in his own clothes. */
  private grab(): void {
    const { owner, person } = this;
    owner.m_showRen.selectedIndex = HOLDS;
    const caught = new Figure(PERSON);
    caught.skin = person.getScript(MeatChaserScript)?.m_sk.skin ?? 0;
    caught.play('kaixin');
    // Upright, whichever way the arm points.
    caught.rotation = -owner.rotation;
    owner.m_hand.addChild(caught);
    SoundMgr.instance.playSound('ZoreravMeat/got');
  }
}
