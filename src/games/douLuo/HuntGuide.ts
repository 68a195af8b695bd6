import type { DLguai } from '#core/rows/douLuo';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import type { Arena } from './Arena.ts';
import type { Prop } from './goods.ts';
import { bagIndexOf, bestWeapon, GoodsType, propsInBag, weaponStrengthOf } from './goods.ts';
import type { Loot } from './Loot.ts';
import type { PlayerHand } from './PlayerHand.ts';
import { bestAffordableWeapon, bestMonsterFor, cheapestBetterWeapon } from './recommendations.ts';
import type { GameUI, HuntHint } from './ui/GameDouLuo.gen.ts';

/** The hand points at buttons until the player has this much soul power. */
const EXPERIENCED_PLAYER_SOUL_POWER = 12;
/**
 * Number of souls in the bag at which the guide recommends using them. The first one is used at once, to show how it
 * works.
 */
const MIN_SOULS_TO_USE = { firstTime: 1, newPlayer: 4, experiencedPlayer: 8 } as const;
const LOW_HP_SHARE = 0.35;

/** Shows at the top what to do next, and points at it. */
export class HuntGuide extends Guide<HuntHint> {
  constructor(
    private readonly ui: GameUI,
    private readonly playerHand: PlayerHand,
    private readonly arena: Arena,
    private readonly loot: Loot,
  ) {
    super(ui.m_hint, ui.m_hand);
  }

  private get isNewPlayer(): boolean {
    return GameData.inst.DlRoleSX.HL < EXPERIENCED_PLAYER_SOUL_POWER;
  }

  private get minSoulsToUse(): number {
    const { HL: soulPower } = GameData.inst.DlRoleSX;
    if (soulPower === 0) return MIN_SOULS_TO_USE.firstTime;
    return this.isNewPlayer ? MIN_SOULS_TO_USE.newPlayer : MIN_SOULS_TO_USE.experiencedPlayer;
  }

  /** The most urgent hint comes first. */
  protected override nextHint(): GuideHint {
    const weapon = bestWeapon();
    if (!weapon) return this.shopHint('先去武器铺，拿一根免费的木棒');
    return (
      this.healingHint() ??
      this.heldPropHint(weapon) ??
      this.droppedSoulHint() ??
      this.soulsInBagHint() ??
      this.purchaseHint() ??
      this.huntHint(weapon)
    );
  }

  private shopHint(text: string): GuideHint {
    const { isPlayerAtShop, feetAreaAtShop } = this.arena;
    return [text, isPlayerAtShop ? this.ui.m_handBtn : feetAreaAtShop];
  }

  private healingHint(): GuideHint | null {
    if (this.arena.player.m_hpBar.filledShare > LOW_HP_SHARE) return null;
    if (this.playerHand.heldProp?.type === GoodsType.Potion) return ['血不多了，快吃下去', this.ui.m_atkBtn];
    const potion = propsInBag().find((prop) => prop?.type === GoodsType.Potion);
    return potion ? this.selectInBagHint(potion, '血不多了，') : null;
  }

  /** The player should use the soul in their hand, and then hold the best weapon. */
  private heldPropHint(weapon: Prop): GuideHint | null {
    const { heldProp } = this.playerHand;
    if (heldProp?.type === GoodsType.Soul) return ['按住攻击键，吸收魂魄变强', this.ui.m_atkBtn];
    const hasBetterWeapon = weaponStrengthOf(weapon) > weaponStrengthOf(heldProp);
    return hasBetterWeapon ? this.selectInBagHint(weapon) : null;
  }

  private droppedSoulHint(): GuideHint | null {
    if (!this.loot.soulAt(this.arena.playerBounds)) return null;
    return ['捡起地上的魂魄', this.isNewPlayer ? this.ui.m_handBtn : null];
  }

  private selectInBagHint(prop: Prop, prefix = ''): GuideHint {
    const name = 'Name' in prop.data ? prop.data.Name : '魂魄';
    return [`${prefix}点背包里的${name}，拿在手上`, this.bagCellOf(prop)];
  }

  /** The item's cell in the bag at the bottom of the screen. */
  private bagCellOf(prop: Prop): DisplayObject | null {
    return this.ui.m_bagList.rowAt(bagIndexOf(prop));
  }

  private soulsInBagHint(): GuideHint | null {
    const soulStacks = GameData.inst.DlBag.filter(({ type }) => type === GoodsType.Soul);
    const soulCount = soulStacks.reduce((sum, { num }) => sum + num, 0);
    if (soulCount < this.minSoulsToUse) return null;
    const firstSoul = propsInBag().find((prop) => prop?.type === GoodsType.Soul);
    return firstSoul ? [`背包里有${soulCount}个魂魄，拿来吸收`, this.bagCellOf(firstSoul)] : null;
  }

  private purchaseHint(): GuideHint | null {
    const weapon = bestAffordableWeapon();
    return weapon ? this.shopHint(`钱够了，去武器铺买${weapon.Name}`) : null;
  }

  private huntHint(ownWeapon: Prop): GuideHint {
    const monster = bestMonsterFor(ownWeapon);
    if (!monster) return [''];
    const region = this.arena.regionAt(monster.MapId);
    if (!this.arena.isPlayerIn(region)) return [`去打${monster.Name}，它的魂魄最合适`, region];
    const shouldPointAtAttack = this.isNewPlayer && this.arena.isMonsterNearPlayer;
    return [huntingHintText(monster), shouldPointAtAttack ? this.ui.m_atkBtn : null];
  }
}

/** Names the monster to hunt and, if there is a better weapon, the one to save for. */
function huntingHintText(monster: DLguai): string {
  const savingGoal = cheapestBetterWeapon();
  if (!savingGoal) return `武器全齐了！打${monster.Name}，变得更强`;
  return `打${monster.Name}，攒钱买${savingGoal.Name} ${GameData.inst.DlCoin}/${savingGoal.Price}`;
}
