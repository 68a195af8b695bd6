import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script, Tween } from '#engine';
import { pictureOf } from '../../goods/goods.ts';
import type { SoldierView } from '../../raid/actors/SoldierView.ts';

/** The first rows of the guns are those that shoot. */
const SHOOTING_GUNS = 290;
const HP = [200, 500] as const;
const SIZE = 0.72;
/** How far from its home it goes, along each axis. */
const RADIUS_PX = 400;
const PAUSE_MS = { least: 1000, more: 3000 } as const;
const MS_PER_PX = 10;

enum State {
  Pause,
  Walk,
}

/** Somebody who lives in the camp: stands a while, walks somewhere near, and so on. */
export class MaoHomeCritterScript extends Script<SoldierView> {
  private home = { x: 0, y: 0 };

  override awake(): void {
    const { owner } = this;
    const { m_hpBar, m_gun } = owner;
    this.home = { x: owner.x, y: owner.y };
    const hp = Utils.MakeRandomInt(HP[1], HP[0]);
    m_hpBar.max = hp;
    m_hpBar.value = hp;
    const guns = TableMgr.inst.sys_MaoGun.getArr();
    m_gun.icon = pictureOf(guns[Utils.MakeRandomInt(Math.min(SHOOTING_GUNS, guns.length))]?.Icon);
    owner.scale.set(SIZE);
    this.Ai(State.Pause);
  }

  private Ai(state: State): void {
    const { owner } = this;
    owner.walks = state === State.Walk;
    if (state === State.Pause) {
      const ms = PAUSE_MS.least + Utils.MakeRandomInt(PAUSE_MS.more);
      owner.clock?.once(ms, this, () => this.Ai(State.Walk));
      return;
    }
    const near = (from: number) => Utils.MakeRandomInt(from + RADIUS_PX + 1, from - RADIUS_PX);
    const goal = { x: near(this.home.x), y: near(this.home.y) };
    const ms = Utils.GetDistance(goal.x, goal.y, owner.x, owner.y) * MS_PER_PX;
    owner.face(goal.x - owner.x);
    Tween.to(owner, goal, ms, { ease: 'linear', done: () => this.Ai(State.Pause) });
  }
}
