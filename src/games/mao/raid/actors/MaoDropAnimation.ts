import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script, Tween } from '#engine';
import { Figure } from '#shell/Figure';
import type { Plane } from '../../ui/DovaVev.gen.ts';

const SOUND = 'Dav/feiji';
/** Over the map. */
const DROP = { x: 300, y: 300 } as const;
const COME_MS = 3000;
/** After it has come. */
const DROP_MS = 1000;
const RISE_MS = 3000;
const LEAVE_MS = 1000;
const AWAY = { x: -2000, ms: 5000 } as const;

/** The plane comes, puts the cat down, and flies away. */
export class MaoDropAnimation extends Script<Plane> {
  private readonly m_sk = new Figure('Dav/feiji');

  override awake(): void {
    const { owner, m_sk } = this;
    SoundMgr.instance.playSound(SOUND, 0);
    // It is drawn looking to the right.
    m_sk.scaleX = -1;
    owner.addChild(m_sk.moveTo(owner.width / 2, owner.height / 2));
    m_sk.play('feixing');
    Tween.to(owner, DROP, COME_MS, { ease: 'sineOut', done: () => this.arrive() });
  }

  override destroy(): void {
    SoundMgr.instance.stopSound(SOUND);
  }

  private arrive(): void {
    this.m_sk.play('fangxia', false);
    gameClock.once(DROP_MS, this, this.drop);
    gameClock.once(RISE_MS, this, this.rise);
  }

  private drop(): void {
    EventBus.Send(EventNames.MVC_FJ_MOVE_END, [this.owner.x, this.owner.y]);
  }

  private rise(): void {
    this.m_sk.play('qifei', false);
    gameClock.once(LEAVE_MS, this, this.moveOut);
  }

  private moveOut(): void {
    const { owner } = this;
    this.m_sk.play('feixing');
    Tween.to(owner, { x: AWAY.x }, AWAY.ms, { ease: 'sineIn', done: () => owner.dispose() });
  }
}
