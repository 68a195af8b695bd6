import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script, Tween } from '#engine';
import { Figure } from '#shell/Figure';
import type { Plane } from '../../ui/DovaVev.gen.ts';

const PLANE_SOUND = 'Dav/feiji';
const ENDLESS_REPETITION = 0;
/** Where the cat jumps, in coordinates of the map. */
const DROP_POSITION = { x: 300, y: 300 } as const;
const PLANE_APPROACH_MS = 3000;
/** Time between the plane's arrival and the jump. */
const CAT_JUMP_DELAY_MS = 1000;
const PLANE_CLIMB_DELAY_MS = 3000;
const PLANE_DEPARTURE_DELAY_MS = 1000;
const PLANE_DEPARTURE = { x: -2000, ms: 5000 } as const;

/** The plane that flies in, drops the cat and leaves. */
export class MaoDropAnimation extends Script<Plane> {
  private readonly m_sk = new Figure('Dav/feiji');

  override awake(): void {
    const { owner, m_sk } = this;
    SoundMgr.instance.playSound(PLANE_SOUND, ENDLESS_REPETITION);
    // The drawing looks to the right, but the plane flies to the left.
    m_sk.scaleX = -1;
    owner.addChild(m_sk.moveTo(owner.width / 2, owner.height / 2));
    m_sk.play('feixing');
    Tween.to(owner, DROP_POSITION, PLANE_APPROACH_MS, { ease: 'sineOut', done: () => this.onArrival() });
  }

  override destroy(): void {
    SoundMgr.instance.stopSound(PLANE_SOUND);
  }

  private onArrival(): void {
    this.m_sk.play('fangxia', false);
    gameClock.once(CAT_JUMP_DELAY_MS, this, this.dropCat);
    gameClock.once(PLANE_CLIMB_DELAY_MS, this, this.climb);
  }

  private dropCat(): void {
    EventBus.Send(EventNames.MVC_FJ_MOVE_END, [this.owner.x, this.owner.y]);
  }

  private climb(): void {
    this.m_sk.play('qifei', false);
    gameClock.once(PLANE_DEPARTURE_DELAY_MS, this, this.moveOut);
  }

  private moveOut(): void {
    const { owner } = this;
    this.m_sk.play('feixing');
    Tween.to(owner, { x: PLANE_DEPARTURE.x }, PLANE_DEPARTURE.ms, {
      ease: 'sineIn',
      done: () => owner.dispose(),
    });
  }
}
