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
import { pictureOf } from './goods.ts';
import type { HeldProp } from './HeldProp.ts';
import type { PlayerComp } from './ui/GameDouLuo.gen.ts';
import { HurtLabel } from './ui/GameDouLuo.gen.ts';

/** A blow reaches so far: in widths of the player, and upwards from his feet. */
const REACH = { widths: 2, height: 160 } as const;
/** Who keeps the button down uses one soul after the other. */
const SOUL_MS = 140;
/** Words begin above the numbers of the last blow. */
const OVER_NUMBERS = 120;

/** What the player holds, and what it does when he uses it: a weapon strikes, a soul strengthens, all else heals. */
export class PropUse extends Script<PlayerComp> {
  /** When the last blow began, and when the last soul was used, by the clock that a pause stops. */
  private struckAt = Number.NEGATIVE_INFINITY;
  private soulUsedAt = Number.NEGATIVE_INFINITY;
  /** What rises from him in words. */
  private gain: { words: HurtLabel; Atk: number; Hp: number } | null = null;

  constructor(private readonly held: HeldProp) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_DL_SET_PROP, this, this.onSetProp);
    EventBus.On(EventNames.MVC_DL_ATK_TOUCH, this, this.onAtkTouch);
  }

  private onSetProp(prop: Prop | null): void {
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
}
