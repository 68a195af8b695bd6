import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { gameClock } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { middleOf, overlap } from '#shell/map/boxes';
import type { PlayerStrength } from './fights.ts';
import { damageTakenInFight, isBeatable, rewardPerSecondOf } from './fights.ts';
import type { Land } from './Land.ts';
import { canHatchBetterPet, eggPrice, findPetSwap } from './pets.ts';
import { attackOf, currentRoleRow } from './role.ts';
import type { GameUI, Hint } from './ui/GameZaRUD.gen.ts';
import type { ZaRudMonsterScript } from './ZaRudMonsterScript.ts';

/** Up to this level, the guide also points at the buttons to press. */
const MAX_BEGINNER_LEVEL = 2;
/** At lower levels, the guide doesn't suggest eggs yet. */
const MIN_LEVEL_FOR_EGGS = 2;
/** The guide suggests picking up coins within this distance before the next fight. */
const COIN_PICKUP_RANGE_PX = 260;
/** If an attack misses a monster by less than this distance, the guide tells the player to come closer. */
const MAX_NARROW_MISS_DISTANCE_PX = 50;
const MISS_HINT_DURATION_MS = 1500;

/** Shows the player what to do next on the map, and points there. */
export class LandGuide extends Guide<Hint> {
  private target: ZaRudMonsterScript | null = null;
  private levelWhenTargetWasChosen = 0;
  private lastMissAt = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly ui: GameUI,
    private readonly land: Land,
  ) {
    super(ui.m_hint, ui.m_hand);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_ZARUD_PLAYER_ATTACK, this, this.onPlayerAttack);
  }

  private onPlayerAttack(): void {
    const isMiss = !this.touchedMonster;
    if (isMiss) this.lastMissAt = gameClock.now;
  }

  /** The most urgent hint comes first. */
  protected override nextHint(): GuideHint {
    return (
      this.tooStrongHint() ??
      this.comeCloserHint() ??
      this.petBagHint() ??
      this.eggHint() ??
      this.coinHint() ??
      this.fightHint()
    );
  }

  /** This hint comes first, because the player may be about to attack the monster. */
  private tooStrongHint(): GuideHint | null {
    const { touchedMonster } = this;
    if (!touchedMonster || isBeatable(touchedMonster.row, this.playerStrength)) return null;
    const warning = `${touchedMonster.row.Name}太强了`;
    const target = this.updateTarget();
    if (!target) return [`${warning}，快离开`];
    return [`${warning}，先去打${target.row.Name}`, target.owner.boundsInParent()];
  }

  /** Shown after an attack that just missed. A monster can look close enough when it isn't. */
  private comeCloserHint(): GuideHint | null {
    const hasJustMissed = gameClock.now - this.lastMissAt <= MISS_HINT_DURATION_MS;
    if (this.touchedMonster || !hasJustMissed) return null;
    const missedMonster = this.livingMonsters.find(({ owner }) =>
      overlap(owner.boundsInParent().pad(MAX_NARROW_MISS_DISTANCE_PX), this.land.role),
    );
    if (!missedMonster || !isBeatable(missedMonster.row, this.playerStrength)) return null;
    return ['打不到，再走近一点', missedMonster.owner.boundsInParent()];
  }

  private petBagHint(): GuideHint | null {
    const swap = findPetSwap();
    if (!swap) return null;
    const text = swap.replacedPet ? '背包里有更强的宠物，换上它' : '背包里有宠物，带上它';
    return [text, this.ui.m_petBagBtn];
  }

  /** Suggests an egg only if it could contain a better pet. */
  private eggHint(): GuideHint | null {
    const { eggNest, reachableEventPoint } = this.land;
    const { zaRUDGold, zaRUDLevel } = GameData.inst;
    const price = eggPrice();
    const isReadyForEgg = zaRUDGold >= price && zaRUDLevel >= MIN_LEVEL_FOR_EGGS;
    if (!isReadyForEgg || !canHatchBetterPet()) return null;
    if (reachableEventPoint === eggNest) return ['敲开它', this.ui.m_handBtn];
    const text = price === 0 ? '去敲一个免费的蛋，孵出宠物' : '金币够了，去敲一个蛋';
    return [text, eggNest.boundsInParent()];
  }

  /** Coins can wait until the current fight is over. */
  private coinHint(): GuideHint | null {
    const { touchedMonster } = this;
    const { role, coins } = this.land;
    const isFighting = touchedMonster && touchedMonster.owner.m_hpBar.filledShare < 1;
    if (isFighting) return null;
    const roleMiddle = middleOf(role);
    const nearbyCoin = coins.find(
      ({ x, y }) => Math.hypot(x - roleMiddle.x, y - roleMiddle.y) < COIN_PICKUP_RANGE_PX,
    );
    return nearbyCoin ? ['捡起金币', nearbyCoin.boundsInParent()] : null;
  }

  private fightHint(): GuideHint {
    const target = this.updateTarget();
    if (!target) return ['等怪物回来'];
    if (this.shouldHealBeforeFight(target)) return ['歇一会儿，血会自己回满'];

    const fightText = `打${target.row.Name}，${nextRewardText()}`;
    const isInReach = this.touchedMonster === target;
    if (!isInReach) return [`去${fightText}`, target.owner.boundsInParent()];
    const isBeginner = this.playerStrength.level.Lv <= MAX_BEGINNER_LEVEL;
    return isBeginner ? ['按住攻击键，打倒它', this.ui.m_atkBtn] : [fightText];
  }

  /** Whether the player has lost too much health for a fight that hasn't begun yet. */
  private shouldHealBeforeFight({ row, owner }: ZaRudMonsterScript): boolean {
    const { value: hp, max: maxHp } = this.land.role.m_hpBar;
    const hasFightBegun = owner.m_hpBar.filledShare !== 1;
    return !hasFightBegun && hp < maxHp && hp <= damageTakenInFight(row, this.playerStrength.attack);
  }

  // ---- Choice of the next monster

  private get playerStrength(): PlayerStrength {
    const level = currentRoleRow();
    // The second page of this button means that attack is doubled.
    const attackFactor = 1 + this.ui.m_atkDbBtn.m_state.selectedIndex;
    return { level, attack: attackOf(level) * attackFactor, maxHp: this.land.role.m_hpBar.max };
  }

  private get livingMonsters(): readonly ZaRudMonsterScript[] {
    return this.land.monsters.filter(({ owner }) => owner.visible);
  }

  /** The monster that the player overlaps, and so can hit. */
  private get touchedMonster(): ZaRudMonsterScript | undefined {
    return this.livingMonsters.find(({ owner }) => overlap(owner, this.land.role));
  }

  /** Another monster of the same kind becomes the target as soon as the player touches it. */
  private updateTarget(): ZaRudMonsterScript | null {
    const { touchedMonster } = this;
    if (touchedMonster && touchedMonster.row === this.target?.row) this.target = touchedMonster;
    else if (this.needsNewTarget) this.chooseNewTarget();
    return this.target;
  }

  private get needsNewTarget(): boolean {
    const isTargetAlive = this.target !== null && this.livingMonsters.includes(this.target);
    return !isTargetAlive || this.levelWhenTargetWasChosen !== currentRoleRow().Lv;
  }

  private chooseNewTarget(): void {
    this.target = this.findMostRewardingMonster();
    this.levelWhenTargetWasChosen = currentRoleRow().Lv;
  }

  private findMostRewardingMonster(): ZaRudMonsterScript | null {
    const { livingMonsters, playerStrength } = this;
    const rewardPerSecond = ({ row, owner }: ZaRudMonsterScript) =>
      rewardPerSecondOf(row, owner, playerStrength, this.land.role);
    const beatableMonsters = livingMonsters.filter(({ row }) => isBeatable(row, playerStrength));
    return beatableMonsters.sort((a, b) => rewardPerSecond(b) - rewardPerSecond(a))[0] ?? null;
  }
}

/** Describes the next thing to look forward to, such as a new level or look. */
function nextRewardText(): string {
  const levels = TableMgr.inst.sys_ZaRUDRole.getArr();
  const { Lv, Icon, UpExp } = currentRoleRow();
  const isLastLevel = !UpExp;
  if (isLastLevel) return canHatchBetterPet() ? '攒钱敲蛋' : '称霸全场';
  const levelWithNewLook = levels.find((level) => level.Lv > Lv && level.Icon !== Icon);
  return levelWithNewLook ? `${levelWithNewLook.Lv}级换新装` : `升到${Lv + 1}级`;
}
