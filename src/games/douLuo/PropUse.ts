import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLhun, DLweapon } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { showDamage } from '#shell/effects/damageNumber';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import type { Prop } from './goods.ts';
import { GoodsType, pictureUrl } from './goods.ts';
import type { PlayerHand } from './PlayerHand.ts';
import type { PlayerComp } from './ui/GameDouLuo.gen.ts';
import { HurtLabel } from './ui/GameDouLuo.gen.ts';

/** An attack reaches this far in front of the player, as a multiple of the player's width, and this far up. */
const ATTACK_RANGE = { playerWidths: 2, heightPx: 160 } as const;
/** While the button is held, one soul is used per interval. */
const SOUL_USE_INTERVAL_MS = 140;
/** Keeps the label above the damage numbers. */
const GAIN_LABEL_OFFSET_PX = 120;

interface SoulGain {
  readonly label: HurtLabel;
  attack: number;
  hp: number;
}

/** Uses the held item: a weapon attacks, a soul makes the player stronger, and everything else heals. */
export class PropUse extends Script<PlayerComp> {
  /** Measured by the game clock, which stops during a pause. */
  private lastAttackTime = Number.NEGATIVE_INFINITY;
  private lastSoulTime = Number.NEGATIVE_INFINITY;
  /** The label above the player that shows how much attack and health the latest souls have given. */
  private latestSoulGain: SoulGain | null = null;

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
    const { heldProp } = this.playerHand;
    if (heldProp?.type === GoodsType.Weapon) this.startAttack(heldProp.data);
    else if (heldProp?.type === GoodsType.Soul) this.useSoul(heldProp.data);
    else if (heldProp) this.heal(heldProp.data);
  }

  /** A soul permanently increases attack, health and soul power. */
  private useSoul({ ID, Hp, Atk, Hun }: DLhun): void {
    const isCoolingDown = gameClock.now - this.lastSoulTime < SOUL_USE_INTERVAL_MS;
    if (isCoolingDown) return;
    this.lastSoulTime = gameClock.now;
    GameData.inst.addDlRoleSX(Hp, Atk, Hun);
    GameData.inst.delDlBag(ID, GoodsType.Soul, 1);
    this.owner.m_hpBar.max = GameData.inst.DlRoleSX.Hp;
    SoundMgr.instance.playSound('DouLuo/xihun');
    this.showSoulGain(Atk, Hp);
  }

  /** A potion restores a share of the full health. */
  private heal({ ID, Result: healedShare }: DLweapon): void {
    const { m_hpBar } = this.owner;
    const missingHp = m_hpBar.max - m_hpBar.value;
    const healedHp = Math.min(healedShare * m_hpBar.max, missingHp);
    m_hpBar.value += healedHp;
    GameData.inst.delDlBag(ID, GoodsType.Potion, 1);
    SoundMgr.instance.playSound('DouLuo/heyao');
    if (this.owner.parent) showDamage(this.owner.parent, this.owner, Math.round(healedHp), 'healed');
  }

  /** If several souls are used in quick succession, one label shows their sum. */
  private showSoulGain(attack: number, hp: number): void {
    const visibleGain = this.latestSoulGain?.label.disposed ? null : this.latestSoulGain;
    const gain = visibleGain ?? { label: HurtLabel.createInstance(), attack: 0, hp: 0 };
    gain.attack += attack;
    gain.hp += hp;
    this.latestSoulGain = gain;
    gain.label.text = `攻击+${gain.attack} 生命+${gain.hp}`;
    this.showAbovePlayer(gain.label);
  }

  /** If the label is already visible, it moves back to the player and its animation starts again. */
  private showAbovePlayer(label: HurtLabel): void {
    const { owner } = this;
    const y = owner.y - owner.height - GAIN_LABEL_OFFSET_PX;
    label.zIndex = owner.zIndex;
    if (owner.parent) playEffectOnce(owner.parent, label, owner.x, y, label.m_t0);
  }

  private startAttack(weapon: DLweapon): void {
    const isCoolingDown = gameClock.now - this.lastAttackTime < weapon.CD * 1000;
    if (isCoolingDown) return;
    this.lastAttackTime = gameClock.now;
    SoundMgr.instance.playSound('DouLuo/gongji');
    this.owner.m_atkT.play({ done: () => this.onAtk(weapon) });
  }

  /** Called at the end of the swing. The weapon hits even if the player holds something else by now. */
  private onAtk({ Result: weaponBonus }: DLweapon): void {
    this.owner.m_rest.play();
    const { DlRoleSX, dbAtkTime } = GameData.inst;
    const boostFactor = dbAtkTime > 0 ? 2 : 1;
    const damage = DlRoleSX.ATK * (1 + weaponBonus) * boostFactor;
    EventBus.Send(EventNames.MVC_DL_PLAYER_ATK, [damage, this.attackArea]);
  }

  /** The area in front of the player. */
  private get attackArea(): Box {
    const { x, y, width: playerWidth, scaleX: direction } = this.owner;
    const width = playerWidth * ATTACK_RANGE.playerWidths;
    const height = ATTACK_RANGE.heightPx;
    return { x: Math.min(x, x + direction * width), y: y - height, width, height };
  }
}
