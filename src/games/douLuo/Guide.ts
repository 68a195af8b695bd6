/*
 * Chooses the one hint that fits the current state of the hunt. The cases in lead run from most to
 * least urgent and the first that applies wins, so their order is the priority. A helper that
 * returns null passes the decision on, while hunt ends the chain with a Lead in every case.
 * Between calls only the last shown bag slot is remembered; everything else is read afresh.
 */
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import type { Lead } from '#shell/effects/WayGuide';
import { WayGuide } from '#shell/effects/WayGuide';
import type { Arena } from './Arena.ts';
import { affordable, bestPlace, nextWeapon } from './advice.ts';
import type { Prop } from './goods.ts';
import { bestWeapon, propsInBag, slotOf, strengthOf } from './goods.ts';
import type { HeldProp } from './HeldProp.ts';
import type { Loot } from './Loot.ts';
import type { GameUI, HuntHint } from './ui/GameDouLuo.gen.ts';

/** With less soul power than this he is shown where to press. */
const NEWCOMER = 12;
/** It is worth the trouble to use so many souls at once. */
const MANY_SOULS = 8;
/**
 * Health share at which healing takes over. Exactly 0.35 already counts as low.
 */
const FAINT = 0.35;

/** Tells over the arena what to do next, and points there. */
export class Guide extends WayGuide<HuntHint> {
  /**
   * The value -1 stands for no slot shown so far.
   */
  private shownSlot = -1;

  constructor(
    private readonly ui: GameUI,
    private readonly held: HeldProp,
    private readonly arena: Arena,
    private readonly loot: Loot,
  ) {
    super(ui.m_hint, ui.m_hand);
  }

  private get isNew(): boolean {
    return GameData.inst.DlRoleSX.HL < NEWCOMER;
  }

  /**
   * A soul in hand is handled before weapons are compared, so the player is told to absorb it
   * rather than to swap it for a weapon.
   */
  protected override lead(): Lead {
    const { m_handBtn, m_atkBtn } = this.ui;
    const { prop } = this.held;
    const weapon = bestWeapon();
    if (!weapon) return this.toShop('先去武器铺，拿一根免费的木棒');
    const healing = this.heal();
    if (healing) return healing;
    if (prop?.type === DlGoodsType.HH) return { words: '按住攻击键，吸收魂魄变强', press: m_atkBtn };
    if (strengthOf(weapon) > strengthOf(prop)) return this.take(weapon);
    if (this.loot.soulAt(this.arena.body))
      return { words: '捡起地上的魂魄', press: this.isNew ? m_handBtn : null };
    return this.useSouls() ?? this.shopping() ?? this.hunt(weapon);
  }

  private toShop(words: string): Lead {
    const { isInShop, shop } = this.arena;
    return isInShop ? { words, press: this.ui.m_handBtn } : { words, goal: shop };
  }

  /**
   * Null also covers low health without a potion in the bag, so the later hints still appear then.
   */
  private heal(): Lead | null {
    if (this.arena.player.m_hpBar.share > FAINT) return null;
    if (this.held.prop?.type === DlGoodsType.YS)
      return { words: '血不多了，快吃下去', press: this.ui.m_atkBtn };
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
    // Scrolling only on a change leaves the player free to move the strip while the same hint
    // stands.
    if (slot !== this.shownSlot) this.ui.m_bagList.scrollTo(slot);
    this.shownSlot = slot;
    return this.ui.m_bagList.rowAt(slot);
  }

  /**
   * Adds up all stacks: stacks of 3 and 5 souls make 8, enough for an experienced player, while a
   * new one is prompted from the first soul.
   */
  private useSouls(): Lead | null {
    const souls = GameData.inst.DlBag.filter(({ type }) => type === DlGoodsType.HH);
    const count = souls.reduce((sum, { num }) => sum + num, 0);
    if (count < (this.isNew ? 1 : MANY_SOULS)) return null;
    const soul = propsInBag().find((prop) => prop?.type === DlGoodsType.HH);
    return soul ? { words: `背包里有${count}个魂魄，拿来吸收`, press: this.showSlot(soul) } : null;
  }

  private shopping(): Lead | null {
    const ware = affordable();
    return ware ? this.toShop(`钱够了，去武器铺买${ware.Name}`) : null;
  }

  /**
   * Without a suitable monster the words are empty. At the right place, 30 coins towards a price
   * of 100 are shown as 30/100.
   */
  private hunt(weapon: Prop): Lead {
    const foe = bestPlace(weapon);
    if (!foe) return { words: '' };
    const place = this.arena.placeOf(foe.MapId);
    if (!this.arena.isAt(place)) return { words: `去打${foe.Name}，它的魂魄最合适`, goal: place };
    const next = nextWeapon();
    const words = next
      ? `打${foe.Name}，攒钱买${next.Name} ${GameData.inst.DlCoin}/${next.Price}`
      : `打${foe.Name}，吸收魂魄`;
    return { words, press: this.isNew ? this.ui.m_atkBtn : null };
  }
}
