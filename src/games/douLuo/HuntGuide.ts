import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import type { Arena } from './Arena.ts';
import type { Prop } from './goods.ts';
import { bestWeapon, propsInBag, slotOf, strengthOf } from './goods.ts';
import type { HeldProp } from './HeldProp.ts';
import type { Loot } from './Loot.ts';
import { affordable, bestPlace, nextWeapon } from './nextStep.ts';
import type { GameUI, HuntHint } from './ui/GameDouLuo.gen.ts';

/** With less soul power than this he is shown where to press. */
const NEWCOMER = 12;
/** So many souls are worth the trouble of taking them in hand: the first one shows how, later he gathers more of them. */
const SOULS = { first: 1, newcomer: 4, later: 8 } as const;
const FAINT = 0.35;

/** Tells over the arena what to do next, and points there. */
export class HuntGuide extends Guide<HuntHint> {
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

  private get soulsAtOnce(): number {
    if (GameData.inst.DlRoleSX.HL === 0) return SOULS.first;
    return this.isNew ? SOULS.newcomer : SOULS.later;
  }

  protected override nextHint(): GuideHint {
    const { m_handBtn, m_atkBtn } = this.ui;
    const { prop } = this.held;
    const weapon = bestWeapon();
    if (!weapon) return this.toShop('先去武器铺，拿一根免费的木棒');
    const healing = this.heal();
    if (healing) return healing;
    if (prop?.type === DlGoodsType.HH) return ['按住攻击键，吸收魂魄变强', m_atkBtn];
    if (strengthOf(weapon) > strengthOf(prop)) return this.take(weapon);
    if (this.loot.soulAt(this.arena.body)) return ['捡起地上的魂魄', this.isNew ? m_handBtn : null];
    return this.useSouls() ?? this.shopping() ?? this.hunt(weapon);
  }

  private toShop(words: string): GuideHint {
    const { isInShop, shop } = this.arena;
    return isInShop ? [words, this.ui.m_handBtn] : [words, shop];
  }

  private heal(): GuideHint | null {
    if (this.arena.player.m_hpBar.share > FAINT) return null;
    if (this.held.prop?.type === DlGoodsType.YS) return ['血不多了，快吃下去', this.ui.m_atkBtn];
    const potion = propsInBag().find((prop) => prop?.type === DlGoodsType.YS);
    return potion ? this.take(potion, '血不多了，') : null;
  }

  private take(prop: Prop, before = ''): GuideHint {
    const name = 'Name' in prop.data ? prop.data.Name : '魂魄';
    return [`${before}点背包里的${name}，拿在手上`, this.placeOf(prop)];
  }

  /** Its place in the strip. */
  private placeOf(prop: Prop): DisplayObject | null {
    return this.ui.m_bagList.rowAt(slotOf(prop));
  }

  private useSouls(): GuideHint | null {
    const souls = GameData.inst.DlBag.filter(({ type }) => type === DlGoodsType.HH);
    const count = souls.reduce((sum, { num }) => sum + num, 0);
    if (count < this.soulsAtOnce) return null;
    const soul = propsInBag().find((prop) => prop?.type === DlGoodsType.HH);
    return soul ? [`背包里有${count}个魂魄，拿来吸收`, this.placeOf(soul)] : null;
  }

  private shopping(): GuideHint | null {
    const ware = affordable();
    return ware ? this.toShop(`钱够了，去武器铺买${ware.Name}`) : null;
  }

  private hunt(weapon: Prop): GuideHint {
    const foe = bestPlace(weapon);
    if (!foe) return [''];
    const place = this.arena.placeOf(foe.MapId);
    if (!this.arena.isAt(place)) return [`去打${foe.Name}，它的魂魄最合适`, place];
    const next = nextWeapon();
    const words = next
      ? `打${foe.Name}，攒钱买${next.Name} ${GameData.inst.DlCoin}/${next.Price}`
      : `武器全齐了！打${foe.Name}，变得更强`;
    return [words, this.isNew && this.arena.hasMonsterNear ? this.ui.m_atkBtn : null];
  }
}
