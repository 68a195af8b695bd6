import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { superhuman } from './ui/ZadurivUduduzuv.gen.ts';

export enum SuperhumanAct {
  /** Flying in curves around the obstacles. */
  shanbi = 'shanbi',
  /** Flying straight ahead. */
  yidong = 'yidong',
  /** Victory. */
  shengli = 'shengli',
}

/** Time until the hero first changes between the two flying animations. */
const FIRST_ANIMATION_CHANGE_DELAY_MS = 5000;
/** Limits for the random time until each later change. */
const ANIMATION_CHANGE_DELAY_MS = [5000, 15_000] as const;
const VOICE_SOUND_COUNT = 2;

/** The hero's figure. From time to time it shouts and changes between two flying animations. */
export class SuperhumanScript extends Script<superhuman> {
  currentAct = SuperhumanAct.shanbi;
  actTimer = FIRST_ANIMATION_CHANGE_DELAY_MS;
  readonly armature = new Figure('Superman/hero');

  override awake(): void {
    this.owner.m_Templet.addChild(this.armature);
    this.armature.play(this.currentAct);
  }

  /** Called in every step of the chase, but not after its end. */
  onUpDate(ms: number): void {
    this.actTimer -= ms;
    if (this.actTimer > 0) return;
    this.actTimer = Utils.MakeRandomInt(ANIMATION_CHANGE_DELAY_MS[1], ANIMATION_CHANGE_DELAY_MS[0]);
    this.setPlay(this.currentAct === SuperhumanAct.yidong ? SuperhumanAct.shanbi : SuperhumanAct.yidong);
  }

  setPlay(act: SuperhumanAct): void {
    if (act === this.currentAct) return;
    SoundMgr.instance.playSound(`Superman/voice${Utils.MakeRandomInt(VOICE_SOUND_COUNT) + 1}`);
    this.currentAct = act;
    this.armature.play(act);
  }
}
