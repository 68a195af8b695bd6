import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { superhuman } from './ui/ZadurivUduduzuv.gen.ts';

export enum SuperhumanAct {
  /** Weaving through what comes. */
  shanbi = 'shanbi',
  /** Straight ahead. */
  yidong = 'yidong',
  shengli = 'shengli',
}

/** The first change of the way of flying, and then the shortest and the longest time to the next, in ms. */
const FIRST_CHANGE_DELAY_MS = 5000;
const CHANGE_DELAY_MS = [5000, 15_000] as const;
const VOICE_SOUND_COUNT = 2;

/** The hero's figure: changes its way of flying now and then, and shouts. */
export class SuperhumanScript extends Script<superhuman> {
  currentAct = SuperhumanAct.shanbi;
  actTimer = FIRST_CHANGE_DELAY_MS;
  readonly armature = new Figure('Superman/hero');

  override awake(): void {
    this.owner.m_Templet.addChild(this.armature);
    this.armature.play(this.currentAct);
  }

  /** Only while the chase goes on. */
  onUpDate(ms: number): void {
    this.actTimer -= ms;
    if (this.actTimer > 0) return;
    this.actTimer = Utils.MakeRandomInt(CHANGE_DELAY_MS[1], CHANGE_DELAY_MS[0]);
    this.setPlay(this.currentAct === SuperhumanAct.yidong ? SuperhumanAct.shanbi : SuperhumanAct.yidong);
  }

  setPlay(act: SuperhumanAct): void {
    if (act === this.currentAct) return;
    SoundMgr.instance.playSound(`Superman/voice${Utils.MakeRandomInt(VOICE_SOUND_COUNT) + 1}`);
    this.currentAct = act;
    this.armature.play(act);
  }
}
