import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { Cj } from '../ui/GameZoreravMeat.gen.ts';
import { MeatChaserScript, PERSON_FIGURE } from './MeatChaserScript.ts';

/** In px per step. */
const ARM_SPEED = 10;
/** Arms that are longer than this move faster. Otherwise, a running player could drag an arm along without end. */
const MIN_LONG_ARM_LENGTH_PX = 220;
/** In px per step. */
const LONG_ARM_SPEED = 26;

/** An arm that grows until it reaches a person, then returns with them. */
export class RescueArm extends Script<Cj> {
  constructor(readonly person: DisplayObject) {
    super();
  }

  override awake(): void {
    this.owner.width = 0;
  }

  private get speed(): number {
    return this.owner.width < MIN_LONG_ARM_LENGTH_PX ? ARM_SPEED : LONG_ARM_SPEED;
  }

  /** Moves the arm by one step. Returns whether it has just grabbed the person. */
  extendOrRetractArm(player: DisplayObject): boolean {
    const isHoldingPerson = this.owner.m_showRen.selectedPage === 'holds';
    if (!isHoldingPerson) return this.extendArm(player);
    this.retractArm();
    return false;
  }

  /** Stretches the player's arm towards the person to rescue. Returns whether it has reached them. */
  private extendArm(player: DisplayObject): boolean {
    const { owner: arm, person: personToRescue } = this;
    // In each step, because both may have moved.
    arm.rotation = Utils.GetAngle(personToRescue.x, personToRescue.y, player.x, player.y);
    const distance = Utils.GetDistance(player.x, player.y, personToRescue.x, personToRescue.y);
    if (arm.width < distance) {
      arm.width += this.speed;
      return false;
    }
    this.grabPerson();
    return true;
  }

  private retractArm(): void {
    this.owner.width -= this.speed;
    if (this.owner.width <= 0) this.owner.dispose();
  }

  /** Shows the person on the hand, in the same clothes as before. */
  private grabPerson(): void {
    const { owner, person } = this;
    owner.m_showRen.selectedPage = 'holds';
    const caughtFigure = new Figure(PERSON_FIGURE);
    caughtFigure.skin = person.getScript(MeatChaserScript)?.m_sk.skin ?? 0;
    caughtFigure.play('kaixin');
    // The person stays upright, whatever the angle of the arm.
    caughtFigure.rotation = -owner.rotation;
    owner.m_hand.addChild(caughtFigure);
    SoundMgr.instance.playSound('ZoreravMeat/got');
  }
}
