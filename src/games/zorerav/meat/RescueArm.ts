import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { Cj } from '../ui/GameZoreravMeat.gen.ts';
import { MeatChaserScript, PERSON_FIGURE } from './MeatChaserScript.ts';

/** In pixels a step. */
const ARM_SPEED = 10;
/** Beyond its usual reach it hurries: a runner is faster than his own arm and would drag it along for ever. */
const LONG_ARM_PX = 220;
const LONG_ARM_SPEED = 26;

/** The page on which it has somebody. */
const HOLDING_PAGE = 1;

/** A long, long arm: grows until it has somebody by the collar, and comes back with him. */
export class RescueArm extends Script<Cj> {
  constructor(readonly person: DisplayObject) {
    super();
  }

  override awake(): void {
    this.owner.width = 0;
  }

  private get speed(): number {
    return this.owner.width < LONG_ARM_PX ? ARM_SPEED : LONG_ARM_SPEED;
  }

  /** One step. True in the moment in which it has got its person. */
  extendOrRetract(player: DisplayObject): boolean {
    const { owner, person } = this;
    if (owner.m_showRen.selectedIndex === HOLDING_PAGE) {
      owner.width -= this.speed;
      if (owner.width <= 0) owner.dispose();
      return false;
    }
    owner.rotation = Utils.GetAngle(person.x, person.y, player.x, player.y);
    if (owner.width < Utils.GetDistance(player.x, player.y, person.x, person.y)) {
      owner.width += this.speed;
      return false;
    }
    this.grab();
    return true;
  }

  /** From now on the arm shows whom it has fetched, in his own clothes. */
  private grab(): void {
    const { owner, person } = this;
    owner.m_showRen.selectedIndex = HOLDING_PAGE;
    const caughtFigure = new Figure(PERSON_FIGURE);
    caughtFigure.skin = person.getScript(MeatChaserScript)?.m_sk.skin ?? 0;
    caughtFigure.play('kaixin');
    // Upright, whichever way the arm points.
    caughtFigure.rotation = -owner.rotation;
    owner.m_hand.addChild(caughtFigure);
    SoundMgr.instance.playSound('ZoreravMeat/got');
  }
}
