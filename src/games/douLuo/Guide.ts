import type { DisplayObject, Rectangle } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import type { Lead } from '#shell/effects/WayGuide';
import { WayGuide } from '#shell/effects/WayGuide';
import { affordable, bestPlace, nextWeapon } from './advice.ts';
import type { Prop } from './goods.ts';
import { bestWeapon, propsInBag, slotOf, strengthOf } from './goods.ts';
import type { GameUI, HuntHint } from './ui/GameDouLuo.gen.ts';

/** With less soul power than this he is shown where to press. */
const NEWCOMER = 12;
/** It is worth the trouble to use so many souls at once. */
const MANY_SOULS = 8;
const FAINT = 0.35;

/** What the guide sees of the game. */
interface Scene {
  readonly held: Prop | null;
  readonly life: number;
  readonly isInShop: boolean;
  readonly hasSoulHere: boolean;
  readonly shop: Rectangle;
  readonly placeOf: (mapId: number) => Rectangle;
  readonly isAt: (place: Rectangle) => boolean;
}

/** Tells over the arena what to do next, and points there. */
export class Guide extends WayGuide<HuntHint> {
  private shownSlot = -1;

  constructor(
    private readonly ui: GameUI,
    private readonly look: () => Scene | null,
  ) {
    super(ui.m_hint, ui.m_hand);
  }

  protected override lead(): Lead | null {
    const scene = this.look();
    return scene && this.next(scene);
  }

  private get isNew(): boolean {
    return GameData.inst.DlRoleSX.HL < NEWCOMER;
  }

  private next(scene: Scene): Lead {
    const { held, isInShop, shop, hasSoulHere } = scene;
    const { m_handBtn, m_atkBtn } = this.ui;
    const weapon = bestWeapon();
    if (!weapon) {
      const words = '先去武器铺，拿一根免费的木棒';
      return isInShop ? { words, press: m_handBtn } : { words, goal: shop };
    }
    const healing = this.inNeed(scene);
    if (healing) return healing;
    if (held?.type === DlGoodsType.HH) return { words: '按住攻击键，吸收魂魄变强', press: m_atkBtn };
    if (strengthOf(weapon) > strengthOf(held)) return this.take(weapon);
    if (hasSoulHere) return { words: '捡起地上的魂魄', press: this.isNew ? m_handBtn : null };
    return this.useSouls() ?? this.shopping(scene) ?? this.hunt(scene, weapon);
  }

  private inNeed({ life, held }: Scene): Lead | null {
    if (life > FAINT) return null;
    if (held?.type === DlGoodsType.YS) return { words: '血不多了，快吃下去', press: this.ui.m_atkBtn };
    const potion = propsInBag().find((prop) => prop?.type === DlGoodsType.YS);
    return potion ? this.take(potion, '血不多了，') : null;
  }

  private take(prop: Prop, before = ''): Lead {
    const name = 'Name' in prop.data ? prop.data.Name : '魂魄';
    return { words: `${before}点背包里的${name}，拿在手上`, press: this.showSlot(prop) };
  }

  /** Its place in the strip, which is brought into view once. */
  private showSlot(prop: Prop): DisplayObject | null {
    const slot = slotOf(prop);
    if (slot !== this.shownSlot) this.ui.m_bagList.scrollTo(slot);
    this.shownSlot = slot;
    return this.ui.m_bagList.rowAt(slot);
  }

  private useSouls(): Lead | null {
    const souls = GameData.inst.DlBag.filter(({ type }) => type === DlGoodsType.HH);
    const count = souls.reduce((sum, { num }) => sum + num, 0);
    if (count < (this.isNew ? 1 : MANY_SOULS)) return null;
    const soul = propsInBag().find((prop) => prop?.type === DlGoodsType.HH);
    return soul ? { words: `背包里有${count}个魂魄，拿来吸收`, press: this.showSlot(soul) } : null;
  }

  private shopping({ isInShop, shop }: Scene): Lead | null {
    const ware = affordable();
    if (!ware) return null;
    const words = `钱够了，去武器铺买${ware.Name}`;
    return isInShop ? { words, press: this.ui.m_handBtn } : { words, goal: shop };
  }

  private hunt({ placeOf, isAt }: Scene, weapon: Prop): Lead {
    const foe = bestPlace(weapon);
    if (!foe) return { words: '' };
    const place = placeOf(foe.MapId);
    if (!isAt(place)) return { words: `去打${foe.Name}，它的魂魄最合适`, goal: place };
    const next = nextWeapon();
    const words = next
      ? `打${foe.Name}，攒钱买${next.Name} ${GameData.inst.DlCoin}/${next.Price}`
      : `打${foe.Name}，吸收魂魄`;
    return { words, press: this.isNew ? this.ui.m_atkBtn : null };
  }
}
