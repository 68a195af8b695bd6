import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Mineral as MineralRow } from '#core/rows/zezOzovud';
import { gameClock, Script, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { boosted } from './boosts.ts';
import { pictureOf } from './goods.ts';
import { keepInTheOpen } from './keepInTheOpen.ts';
import type { Mineral } from './ui/ZezOzovud.gen.ts';
import { HurtComp } from './ui/ZezOzovud.gen.ts';

const BAR_SHOWN_MS = 500;
const HURT_RISE = { px: 100, ms: 500 } as const;
/** Numbers of one moment stand beside each other, as far apart as they are long. */
const HURT_PLACES = [0, -1, 1];
const DIGIT_PX = 26;

/** Whether somebody at `x` who looks to a side (1 right, -1 left) strikes an ore from there. */
export function reaches(ore: Pick<Mineral, 'x' | 'width'>, x: number, side: number, reach: number): boolean {
  const way = ore.x - x;
  return Math.abs(way) <= ore.width / 2 || (Math.abs(way) <= reach && Math.sign(way) === side);
}

/** An ore: pays each time it breaks, and is whole again at once. */
export class ZezOzovudMineralScript extends Script<Mineral> {
  private hurts = 0;

  constructor(
    private readonly m_data: MineralRow,
    private readonly onPaid: (ore: Mineral) => void,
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
    if (HpAdd > 0) gameClock.loop(1000, this, this.heal);
    EventBus.On(EventNames.MVC_Player_ATKEnd, this, this.onPlayerAtkEnd);
  }

  override update(): void {
    keepInTheOpen(this.owner.m_about, this.owner);
  }

  private heal(): void {
    const { m_hpBar } = this.owner;
    m_hpBar.value = Math.min(m_hpBar.max, m_hpBar.value + this.m_data.HpAdd);
  }

  private onPlayerAtkEnd(x: number, side: number, reach: number, damage: number): void {
    const { owner } = this;
    if (!reaches(owner, x, side, reach)) return;
    const { m_hpBar } = owner;
    m_hpBar.value -= damage;
    m_hpBar.visible = true;
    if (m_hpBar.value <= 0) {
      m_hpBar.value = m_hpBar.max;
      this.pay();
    }
    gameClock.once(BAR_SHOWN_MS, this, this.hideBar);
    this.showHurt(damage);
    owner.m_hit.play();
  }

  private pay(): void {
    const { CoinType, Coin } = this.m_data;
    GameData.inst.addCash(CoinType, boosted('income', Coin));
    this.onPaid(this.owner);
  }

  private hideBar(): void {
    this.owner.m_hpBar.visible = false;
  }

  private showHurt(damage: number): void {
    const { owner } = this;
    const hurt = HurtComp.createInstance();
    hurt.text = `${damage}`;
    const aside = HURT_PLACES[this.hurts++ % HURT_PLACES.length]! * DIGIT_PX * (hurt.text.length + 0.5);
    owner.addChild(hurt).moveTo(owner.width / 2 + aside, 0);
    Tween.to(hurt, { y: -HURT_RISE.px }, HURT_RISE.ms, { ease: 'quadOut', done: () => hurt.dispose() });
  }
}
