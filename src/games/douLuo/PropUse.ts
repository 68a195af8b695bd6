import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLhun, DLweapon } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import { showDamage } from '#shell/effects/damageNumber';
import { showOnce } from '#shell/effects/showOnce';
import type { Prop } from './goods.ts';
import { pictureUrl } from './goods.ts';
import type { PlayerHand } from './PlayerHand.ts';
import type { PlayerComp } from './ui/GameDouLuo.gen.ts';
import { HurtLabel } from './ui/GameDouLuo.gen.ts';

/** An attack reaches this far in front of the player, as a multiple of the player's width, and this far up. */
const ATTACK_RANGE = { playerWidths: 2, heightPx: 160 } as const;
/** While the button is held, one soul is used per interval. */
const SOUL_INTERVAL_MS = 140;
/** Keeps the label above the damage numbers. */
const GAIN_LABEL_OFFSET_PX = 120;

/** Uses the held item: a weapon attacks, a soul makes the player stronger, and everything else heals. */
export class PropUse extends Script<PlayerComp> {
  /** Measured by the game clock, which stops during a pause. */
  private lastAttackTime = Number.NEGATIVE_INFINITY;
  private lastSoulTime = Number.NEGATIVE_INFINITY;
  /** The label above the player that shows how much attack and health the latest souls have given. */
  private shownGain: { label: HurtLabel; Atk: number; Hp: number } | null = null;

  constructor(private readonly playerHand: PlayerHand) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_DL_SET_PROP, this, this.onSetProp);
    EventBus.On(EventNames.MVC_DL_ATK_TOUCH, this, this.onAtkTouch);
  }

  private onSetProp(prop: Prop | null): void {
    this.owner.m_wpIcon.icon = prop ? pictureUrl(prop.data.Icon) : '';
  }

  private onAtkTouch(): void {
    const { heldProp: prop } = this.playerHand;
    if (prop?.type === DlGoodsType.WQ) this.startAttack(prop.data);
    else if (prop?.type === DlGoodsType.HH) this.useSoul(prop.data);
    else if (prop) this.heal(prop.data);
  }

  private useSoul({ ID, Hp, Atk, Hun }: DLhun): void {
    if (gameClock.now - this.lastSoulTime < SOUL_INTERVAL_MS) return;
    this.lastSoulTime = gameClock.now;
    GameData.inst.addDlRoleSX(Hp, Atk, Hun);
    GameData.inst.delDlBag(ID, DlGoodsType.HH, 1);
    this.owner.m_hpBar.max = GameData.inst.DlRoleSX.Hp;
    SoundMgr.instance.playSound('DouLuo/xihun');
    this.showGain(Atk, Hp);
  }

  private heal({ ID, Result }: DLweapon): void {
    const { m_hpBar } = this.owner;
    const healed = Math.min(Result * m_hpBar.max, m_hpBar.max - m_hpBar.value);
    m_hpBar.value += healed;
    GameData.inst.delDlBag(ID, DlGoodsType.YS, 1);
    SoundMgr.instance.playSound('DouLuo/heyao');
    if (this.owner.parent) showDamage(this.owner.parent, this.owner, Math.round(healed), 'healed');
  }

  /** Adds up souls that are used in quick succession. */
  private showGain(Atk: number, Hp: number): void {
    const { owner } = this;
    const previousGain = this.shownGain?.label.disposed === false ? this.shownGain : null;
    const label = previousGain?.label ?? HurtLabel.createInstance();
    this.shownGain = { label, Atk: (previousGain?.Atk ?? 0) + Atk, Hp: (previousGain?.Hp ?? 0) + Hp };
    label.text = `攻击+${this.shownGain.Atk} 生命+${this.shownGain.Hp}`;
    label.zIndex = owner.zIndex;
    if (owner.parent)
      showOnce(owner.parent, label, owner.x, owner.y - owner.height - GAIN_LABEL_OFFSET_PX, label.m_t0);
  }

  private startAttack(weapon: DLweapon): void {
    if (gameClock.now - this.lastAttackTime < weapon.CD * 1000) return;
    this.lastAttackTime = gameClock.now;
    SoundMgr.instance.playSound('DouLuo/gongji');
    this.owner.m_atkT.play({ done: () => this.onAtk(weapon) });
  }

  /** Uses the weapon that started the attack, even if the player holds something else by now. */
  private onAtk({ Result }: DLweapon): void {
    const { x, y, width, scaleX, m_rest } = this.owner;
    m_rest.play();
    const range = width * ATTACK_RANGE.playerWidths;
    const area = {
      x: Math.min(x, x + scaleX * range),
      y: y - ATTACK_RANGE.heightPx,
      width: range,
      height: ATTACK_RANGE.heightPx,
    };
    const { DlRoleSX, dbAtkTime } = GameData.inst;
    const damage = DlRoleSX.ATK * (1 + Result) * (dbAtkTime > 0 ? 2 : 1);
    EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [damage, area]);
  }
}
