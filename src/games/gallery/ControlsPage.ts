import { SoundMgr } from '#core/SoundMgr';
import { Script } from '#engine';
import { showPrice } from '#shell/controls/showPrice';
import { UIHelper } from '#shell/UIHelper';
import type { ControlsPage as ControlsView } from './ui/Gallery.gen.ts';
import { GoodsCard } from './ui/Gallery.gen.ts';

interface Goods {
  readonly name: string;
  readonly price: number;
}

const GOODS: readonly Goods[] = Array.from({ length: 12 }, (_, i) => ({
  name: `盆栽${i + 1}号`,
  price: (i + 1) * 50,
}));
const QUALITY_COUNT = 5;
/** Higher prices are shown as too expensive. */
const AVAILABLE_COINS = 400;
const DAMAGE_PER_HIT = 13.5;

/** A list, bars, a slider and switches to try out. */
export class ControlsPage extends Script<ControlsView> {
  private coins = 0;

  constructor(private readonly showCoins: (coins: number) => void) {
    super();
  }

  override awake(): void {
    const { m_goodsList, m_amount, m_share, m_health, m_hitBtn, m_music } = this.owner;
    m_goodsList.setRenderer(GoodsCard, (card, i) => this.fillCard(card, i));
    m_goodsList.count = GOODS.length;
    m_share.max = m_amount.max;
    m_share.value = m_amount.value;
    m_amount.listen('change', this, (value: number) => m_share.tweenTo(value, 300));
    m_hitBtn.onClick = () => {
      m_health.value -= DAMAGE_PER_HIT;
      SoundMgr.instance.playSound('gallery/punch');
      if (m_health.value <= 0) m_health.tweenTo(m_health.max, 800);
    };
    m_music.selected = true;
    m_music.onClick = () => {
      if (m_music.selected) SoundMgr.instance.resumeMusic();
      else SoundMgr.instance.stopMusic();
    };
  }

  private fillCard(card: GoodsCard, index: number): void {
    const { name, price } = GOODS[index]!;
    card.m_worth.selectedIndex = index % QUALITY_COUNT;
    card.text = name;
    card.icon = UIHelper.getItemURL('Gallery', 'plant');
    showPrice(card, price, AVAILABLE_COINS);
    card.m_buyBtn.onClick = () => {
      this.coins += price;
      this.showCoins(this.coins);
      SoundMgr.instance.playSound('gallery/coin');
    };
  }
}
