import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Mineral as MineralRow } from '#core/rows/zezOzovud';
import { gameClock, Script, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { withBoost } from './boosts.ts';
import { pictureOf } from './goods.ts';
import { keepClearOfControls } from './keepClearOfControls.ts';
import type { Mineral } from './ui/ZezOzovud.gen.ts';
import { HurtComp } from './ui/ZezOzovud.gen.ts';

const HP_BAR_DURATION_MS = 500;
const DAMAGE_TEXT_RISE = { px: 100, ms: 500 } as const;
/** Damage numbers appear in three columns in turn, so that simultaneous ones don't overlap. */
const DAMAGE_TEXT_COLUMNS = [0, -1, 1];
const DAMAGE_DIGIT_WIDTH_PX = 26;

/**
 * Returns whether an attack hits the ore. `facing` is 1 for right and -1 for left; an ore directly at the attacker is
 * hit in both cases.
 */
export function isInAttackRange(
  ore: Pick<Mineral, 'x' | 'width'>,
  attackerX: number,
  facing: number,
  range: number,
): boolean {
  const distance = ore.x - attackerX;
  const isAtAttacker = Math.abs(distance) <= ore.width / 2;
  const isAhead = Math.sign(distance) === facing;
  return isAtAttacker || (isAhead && Math.abs(distance) <= range);
}

/** An ore. When it breaks, the player gets coins, and it is immediately whole again. */
export class ZezOzovudMineralScript extends Script<Mineral> {
  private damageTextCount = 0;

  constructor(
    private readonly m_data: MineralRow,
    private readonly onBreak: () => void,
  ) {
    super();
  }

  override awake(): void {
    const { ID, Hp, HpAdd, Coin, CoinType } = this.m_data;
    const { m_icon, m_hpTF, m_coinTF, m_coinType, m_hpBar, m_rehpTF } = this.owner;
    m_icon.icon = pictureOf(`m${ID}`);
    m_hpTF.text = `${Hp}血`;
    m_coinTF.text = `${Coin}`;
    m_coinType.selectedIndex = CoinType;
    m_hpBar.max = Hp;
    m_hpBar.value = Hp;
    m_hpBar.visible = false;
    m_rehpTF.visible = HpAdd > 0;
    m_rehpTF.text = `每秒恢复${HpAdd}血`;
    if (HpAdd > 0) gameClock.loop(1000, this, this.recoverHp);
    EventBus.On(EventNames.MVC_Player_ATKEnd, this, this.onPlayerAtkEnd);
  }

  override update(): void {
    keepClearOfControls(this.owner.m_about, this.owner);
  }

  private recoverHp(): void {
    const { m_hpBar } = this.owner;
    m_hpBar.value = Math.min(m_hpBar.max, m_hpBar.value + this.m_data.HpAdd);
  }

  /** The player or a pet has attacked. The attack hits every ore in range. */
  private onPlayerAtkEnd(attackerX: number, facing: number, range: number, damage: number): void {
    const { owner } = this;
    if (!isInAttackRange(owner, attackerX, facing, range)) return;
    this.takeDamage(damage);
    gameClock.once(HP_BAR_DURATION_MS, this, this.hideBar);
    this.showHurt(damage);
    owner.m_hit.play();
  }

  /** An ore without hit points breaks: the player gets coins, and the ore is whole again. */
  private takeDamage(damage: number): void {
    const { m_hpBar } = this.owner;
    m_hpBar.value -= damage;
    m_hpBar.visible = true;
    const isBroken = m_hpBar.value <= 0;
    if (!isBroken) return;
    m_hpBar.value = m_hpBar.max;
    this.giveCoins();
  }

  private giveCoins(): void {
    const { CoinType, Coin } = this.m_data;
    GameData.inst.addCash(CoinType, withBoost('income', Coin));
    this.onBreak();
  }

  private hideBar(): void {
    this.owner.m_hpBar.visible = false;
  }

  /** Shows a number that rises above the ore. Successive numbers appear in different columns. */
  private showHurt(damage: number): void {
    const { owner } = this;
    const damageText = HurtComp.createInstance();
    damageText.text = `${damage}`;
    const column = DAMAGE_TEXT_COLUMNS[this.damageTextCount % DAMAGE_TEXT_COLUMNS.length]!;
    this.damageTextCount++;
    // Half a digit is left free between two columns.
    const columnWidth = DAMAGE_DIGIT_WIDTH_PX * (damageText.text.length + 0.5);
    owner.addChild(damageText).moveTo(owner.width / 2 + column * columnWidth, 0);
    Tween.to(damageText, { y: -DAMAGE_TEXT_RISE.px }, DAMAGE_TEXT_RISE.ms, {
      ease: 'quadOut',
      done: () => damageText.dispose(),
    });
  }
}
