import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLguai } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock, Script, Tween, within } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import type { Box } from '#shell/map/boxes';
import { overlap, pointOf } from '#shell/map/boxes';
import { pictureOf } from './goods.ts';
import type { MonsterComp } from './ui/GameDouLuo.gen.ts';

/** Pixels a step. */
const CHASE = 2.5;
const WANDER_MS_PER_PX = 15;
const PUSH_PX = 24;
const ATK_MS = 2000;

/** Wanders about its place, and hunts nobody but him who has hurt it. */
export class DouLuoMonsterScript extends Script<MonsterComp> {
  private m_canMove = true;
  /** By the clock that a pause stops. */
  private m_atkTime = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly m_data: DLguai,
    private readonly m_mapId: number,
    private readonly m_map: Box,
    private readonly m_player: DisplayObject,
  ) {
    super();
  }

  override awake(): void {
    const { Name, Icon, Hp } = this.m_data;
    const { owner } = this;
    const { m_nameTF, m_icon, m_hpBar } = owner;
    m_nameTF.text = Name;
    m_icon.m_icon.icon = pictureOf(Icon);
    m_icon.setSize(m_icon.m_icon.width, m_icon.m_icon.height);
    owner.setSize(m_icon.width, m_icon.height);
    m_hpBar.max = Hp;
    m_hpBar.value = Hp;
    EventBus.On(EventNames.MVC_DL_PLAYER_ATK, this, this.onHurt);
    this.wander();
  }

  override update(): void {
    const { owner, m_map, m_player } = this;
    if (!overlap(pointOf(m_player), m_map) || owner.m_hpBar.value >= owner.m_hpBar.max) {
      this.wander();
      return;
    }
    Tween.stop(owner);
    this.chase();
    this.checkAtk();
  }

  private wander(): void {
    if (!this.m_canMove) return;
    this.m_canMove = false;
    const { owner, m_map } = this;
    const x = m_map.x + Utils.MakeRandomInt(m_map.width);
    const y = m_map.y + Utils.MakeRandomInt(m_map.height);
    this.face(x - owner.x);
    const done = () => {
      this.m_canMove = true;
    };
    Tween.to(owner, { x, y }, Math.hypot(x - owner.x, y - owner.y) * WANDER_MS_PER_PX, {
      ease: 'linear',
      done,
    });
  }

  private face(way: number): void {
    this.owner.m_icon.scaleX = way > 0 ? 1 : -1;
  }

  private chase(): void {
    const { owner, m_player } = this;
    const [dx, dy] = [m_player.x - owner.x, m_player.y - owner.y];
    const distance = Math.hypot(dx, dy);
    if (distance <= Math.min(owner.width, owner.height) / 2) return;
    owner.moveTo(owner.x + (dx / distance) * CHASE, owner.y + (dy / distance) * CHASE);
    this.face(dx);
  }

  private checkAtk(): void {
    const { owner, m_player, m_data } = this;
    if (gameClock.now - this.m_atkTime <= ATK_MS) return;
    if (!overlap(owner.boundsInParent(), m_player.boundsInParent())) return;
    this.m_atkTime = gameClock.now;
    owner.m_bite.play();
    EventBus.Send(EventNames.MVC_MONSTOR_ATK, [m_data.Atk, owner.x, owner.y]);
  }

  private onHurt(damage: number, area: Box): void {
    const { owner, m_data } = this;
    const { m_hpBar, parent } = owner;
    if (!parent || !overlap(owner.boundsInParent(), area)) return;
    m_hpBar.value -= damage;
    SoundMgr.instance.playSound('DouLuo/mingzhong');
    showDamage(parent, owner, Math.round(damage), 'dealt');
    if (m_hpBar.value > 0) {
      owner.m_hit.play();
      this.m_canMove = true;
      this.push();
      return;
    }
    playClip(parent, 'GameDouLuo', 'puff', owner.x, owner.y - owner.height / 2);
    EventBus.Send(EventNames.MVC_MONSTOR_DIE, [this.m_mapId, m_data, owner.x, owner.y]);
    owner.dispose();
  }

  /** Away from the player, but not out of its place: there are walls around. */
  private push(): void {
    const { owner, m_map, m_player } = this;
    Tween.stop(owner);
    const angle = Utils.GetAngle(owner.x, owner.y, m_player.x, m_player.y);
    owner.moveTo(
      within(owner.x + Math.cos(angle) * PUSH_PX, m_map.x, m_map.x + m_map.width),
      within(owner.y + Math.sin(angle) * PUSH_PX, m_map.y, m_map.y + m_map.height),
    );
  }
}
