/*
 * Fills the page in awake: the list draws its cards from a constant table, the slider drives a
 * bar, and the buttons get their handlers. The only running state is the sum of the clicked
 * prices. It leaves the page through the callback given to the constructor, so the page needs no
 * knowledge of the counter that shows it.
 */
import { SoundMgr } from '#core/SoundMgr';
import { Script } from '#engine';
import { showPrice } from '#shell/controls/showPrice';
import { UIHelper } from '#shell/UIHelper';
import type { ControlsPage as ControlsView } from './ui/Gallery.gen.ts';
import { GoodsCard } from './ui/Gallery.gen.ts';

const QUALITY_COUNT = 5;
/**
 * Prices run from 50 to 600 while quality cycles through 0 to 4: the seventh item (i = 6) costs
 * 350 and has quality 1.
 */
const GOODS = Array.from({ length: 12 }, (_, i) => ({
  name: `盆栽${i + 1}号`,
  price: (i + 1) * 50,
  quality: i % QUALITY_COUNT,
}));
/** Higher prices are shown as too expensive. */
const AVAILABLE_COINS = 400;
const DAMAGE_PER_HIT = 13.5;
const BAR_ANIMATION = { changeMs: 300, refillMs: 800 } as const;

/** A list, bars, a slider and switches to try out. */
export class ControlsPage extends Script<ControlsView> {
  private spentCoins = 0;

  constructor(private readonly showCoins: (coins: number) => void) {
    super();
  }

  override awake(): void {
    const { m_goodsList, m_hitBtn, m_music } = this.owner;
    m_goodsList.setRenderer(GoodsCard, (card, i) => this.showGoods(card, GOODS[i]!));
    // The count equals the table's length, which is what makes GOODS[i]! valid in the renderer.
    m_goodsList.count = GOODS.length;
    this.connectSliderToBar();
    m_hitBtn.onClick = () => this.reduceHealth();
    // Starts switched on because GalleryWnd plays the music when it is shown.
    m_music.selected = true;
    m_music.onClick = () => this.resumeOrStopMusic();
  }

  private showGoods(card: GoodsCard, { name, price, quality }: (typeof GOODS)[number]): void {
    card.m_worth.selectedIndex = quality;
    card.text = name;
    card.icon = UIHelper.getItemURL('Gallery', 'plant');
    showPrice(card, price, AVAILABLE_COINS);
    // Assigned, not added, so drawing the card again replaces the handler together with the price
    // it captured.
    card.m_buyBtn.onClick = () => this.addToSpentCoins(price);
  }

  /** Nothing is sold here: the counter adds up the prices. */
  private addToSpentCoins(price: number): void {
    this.spentCoins += price;
    this.showCoins(this.spentCoins);
    SoundMgr.instance.playSound('gallery/coin');
  }

  private connectSliderToBar(): void {
    const { m_amount: slider, m_share: bar } = this.owner;
    // Range and start value are copied once; after that only the value follows the slider.
    bar.max = slider.max;
    bar.value = slider.value;
    slider.listen('change', this, (value: number) => bar.tweenTo(value, BAR_ANIMATION.changeMs));
  }

  /** An empty bar fills up again. */
  private reduceHealth(): void {
    const { m_health: healthBar } = this.owner;
    // From the layout's 70, five hits leave 2.5 and the sixth starts the refill.
    healthBar.value -= DAMAGE_PER_HIT;
    SoundMgr.instance.playSound('gallery/punch');
    if (healthBar.value <= 0) healthBar.tweenTo(healthBar.max, BAR_ANIMATION.refillMs);
  }

  private resumeOrStopMusic(): void {
    if (this.owner.m_music.selected) SoundMgr.instance.resumeMusic();
    else SoundMgr.instance.stopMusic();
  }
}
