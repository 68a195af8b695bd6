import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLhun, DLweapon } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Rectangle } from '#engine';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import { RELEASED, sideways } from '#shell/controls/stick';
import { showDamage } from '#shell/effects/damageNumber';
import { showOnce } from '#shell/effects/showOnce';
import { Figure } from '#shell/Figure';
import { walk } from '#shell/map/walk';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Prop } from './goods.ts';
import { pictureOf } from './goods.ts';
import type { HeldProp } from './HeldProp.ts';
import type { ArenaMap, PlayerComp } from './ui/GameDouLuo.gen.ts';
import { HurtLabel } from './ui/GameDouLuo.gen.ts';
import { DouLuoReliveWindow } from './windows/DouLuoReliveWindow.ts';

/** Pixels a step. */
const SPEED = 4;
const KNOCK_BACK = { speed: 8, ms: 100 } as const;
/** A blow reaches so far: in widths of the player, and upwards from his feet. */
const REACH = { widths: 2, height: 160 } as const;
const SAFE_MS = 5000;
/** Who keeps the button down uses one soul after the other. */
const SOUL_MS = 140;
/** Words begin above the numbers of the last blow. */
const OVER_NUMBERS = 120;

enum DouLuoPlayerAct {
  Idle = 'daiji',
  Move = 'yidong',
}

/** Walks between the walls, and uses what he holds: a weapon, a soul, or something that heals. */
export class DouLuoPlayerScript extends Script<PlayerComp> {
  private readonly figure = new Figure('DL/tafangrenwu');
  private readonly speed = { x: 0, y: 0 };
  /** When the last blow began, and when the last soul was used, by the clock that a pause stops. */
  private struckAt = Number.NEGATIVE_INFINITY;
  private soulUsedAt = Number.NEGATIVE_INFINITY;
  /** What rises from him in words. */
  private gain: { words: HurtLabel; Atk: number; Hp: number } | null = null;
  private isThrown = false;
  private isSafe = false;

  constructor(
    private readonly map: ArenaMap,
    private readonly walls: readonly Rectangle[],
    private readonly held: Pick<HeldProp, 'prop'>,
  ) {
    super();
  }

  override awake(): void {
    const { owner, figure } = this;
    owner.m_hpBar.max = GameData.inst.DlRoleSX.Hp;
    owner.m_hpBar.value = owner.m_hpBar.max;
    owner.addChild(figure).moveTo(owner.width / 2, owner.height);
    figure.play(DouLuoPlayerAct.Idle);
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_DL_SET_PROP, this, this.showProp);
    EventBus.On(EventNames.MVC_DL_ATK_TOUCH, this, this.onAtkTouch);
    EventBus.On(EventNames.MVC_MONSTOR_ATK, this, this.onBeAtk);
    EventBus.On(EventNames.MVC_DL_RELIFE, this, this.onRelife);
  }

  override update(): void {
    const { owner, figure, speed } = this;
    if (speed.x || speed.y) walk(owner, speed.x, speed.y, this.walls);
    if (figure.skeleton) owner.m_wpIcon.position.copyFrom(figure.boneIn(owner, 'held'));
  }

  private onMove(angle: number): void {
    if (angle === RELEASED) this.stand();
    else if (!this.isThrown) {
      this.go(angle, SPEED);
      this.face(sideways(angle));
      this.figure.play(DouLuoPlayerAct.Move);
    }
  }

  private go(angle: number, speed: number): void {
    this.speed.x = Math.cos(angle) * speed;
    this.speed.y = Math.sin(angle) * speed;
  }

  private stand(): void {
    this.go(0, 0);
    this.figure.play(DouLuoPlayerAct.Idle);
  }

  /** Straight up or down he keeps his side. The number on the bar is read from the left all the same. */
  private face(way: number): void {
    const side = Math.sign(way) || this.owner.scaleX;
    this.owner.scaleX = side;
    this.owner.m_hpBar.scaleX = side;
  }

  // ---- What he holds

  private showProp(prop: Prop | null): void {
    this.owner.m_wpIcon.icon = prop ? pictureOf(prop.data.Icon) : '';
  }

  private onAtkTouch(): void {
    const { prop } = this.held;
    if (prop?.type === DlGoodsType.WQ) this.swing(prop.data);
    else if (prop?.type === DlGoodsType.HH) this.useSoul(prop.data);
    else if (prop) this.heal(prop.data);
  }

  private useSoul({ ID, Hp, Atk, Hun }: DLhun): void {
    if (gameClock.now - this.soulUsedAt < SOUL_MS) return;
    this.soulUsedAt = gameClock.now;
    GameData.inst.addDlRoleSX(Hp, Atk, Hun);
    GameData.inst.delDlBag(ID, DlGoodsType.HH, 1);
    this.owner.m_hpBar.max = GameData.inst.DlRoleSX.Hp;
    SoundMgr.instance.playSound('DouLuo/xihun');
    this.tellGain(Atk, Hp);
  }

  private heal({ ID, Result }: DLweapon): void {
    const { m_hpBar } = this.owner;
    const healed = Math.min(Result * m_hpBar.max, m_hpBar.max - m_hpBar.value);
    m_hpBar.value += healed;
    GameData.inst.delDlBag(ID, DlGoodsType.YS, 1);
    SoundMgr.instance.playSound('DouLuo/heyao');
    if (this.owner.parent) showDamage(this.owner.parent, this.owner, Math.round(healed), 'healed');
  }

  /** Souls that he uses one after the other are told as a sum. */
  private tellGain(Atk: number, Hp: number): void {
    const { owner } = this;
    const before = this.gain?.words.disposed === false ? this.gain : null;
    const words = before?.words ?? HurtLabel.createInstance();
    this.gain = { words, Atk: (before?.Atk ?? 0) + Atk, Hp: (before?.Hp ?? 0) + Hp };
    words.text = `攻击+${this.gain.Atk} 生命+${this.gain.Hp}`;
    words.zIndex = owner.zIndex;
    if (owner.parent)
      showOnce(owner.parent, words, owner.x, owner.y - owner.height - OVER_NUMBERS, words.m_t0);
  }

  // ---- Blows

  private swing(weapon: DLweapon): void {
    if (gameClock.now - this.struckAt < weapon.CD * 1000) return;
    this.struckAt = gameClock.now;
    SoundMgr.instance.playSound('DouLuo/gongji');
    this.owner.m_atkT.play({ done: () => this.onAtk(weapon) });
  }

  /** It counts with the weapon with which it began, whatever he has taken in hand meanwhile. */
  private onAtk({ Result }: DLweapon): void {
    const { x, y, width, scaleX, m_rest } = this.owner;
    m_rest.play();
    const reach = width * REACH.widths;
    const area = {
      x: Math.min(x, x + scaleX * reach),
      y: y - REACH.height,
      width: reach,
      height: REACH.height,
    };
    const { DlRoleSX, dbAtkTime } = GameData.inst;
    const damage = DlRoleSX.ATK * (1 + Result) * (dbAtkTime > 0 ? 2 : 1);
    EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [damage, area]);
  }

  // ---- Being hit

  private onBeAtk(damage: number, x: number, y: number): void {
    const { owner } = this;
    const { m_hpBar, parent } = owner;
    if (this.isSafe || m_hpBar.value <= 0) return;
    m_hpBar.value -= damage;
    SoundMgr.instance.playSound('DouLuo/shouji');
    if (parent) showDamage(parent, owner, damage, 'lost');
    this.isThrown = true;
    this.go(Utils.GetAngle(owner.x, owner.y, x, y), KNOCK_BACK.speed);
    gameClock.once(KNOCK_BACK.ms, this, this.endKnockBack);
    if (m_hpBar.value > 0) return;
    m_hpBar.value = 0;
    WindowMgr.Instance.openWindow(DouLuoReliveWindow);
  }

  /** The direction that is held counts again from the next step on. */
  private endKnockBack(): void {
    this.isThrown = false;
    this.stand();
  }

  private onRelife(kind: number): void {
    const { m_hpBar, m_safe } = this.owner;
    m_hpBar.value = m_hpBar.max;
    if (kind === 0) this.owner.position.copyFrom(this.map.m_start.position);
    this.isSafe = true;
    m_safe.visible = true;
    gameClock.once(SAFE_MS, this, this.endSafety);
  }

  private endSafety(): void {
    this.isSafe = false;
    this.owner.m_safe.visible = false;
  }
}
