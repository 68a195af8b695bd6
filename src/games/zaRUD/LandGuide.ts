import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { gameClock } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { middleOf, overlap } from '#shell/map/boxes';
import type { Fighter } from './fights.ts';
import { costOf, gainOf, isBearable } from './fights.ts';
import type { Land } from './Land.ts';
import { betterPet, canHatchBetter, eggPrice } from './pets.ts';
import { attackOf, currentRole } from './role.ts';
import type { GameUI, Hint } from './ui/GameZaRUD.gen.ts';
import type { ZaRudMonsterScript } from './ZaRudMonsterScript.ts';

/** Up to this level somebody is shown where to press. */
const NEWCOMER = 2;
/** Gold that lies so near is fetched before the next fight. */
const NEAR_PX = 260;
/** Whoever has struck so far short of a beast is told for a while. */
const SHORT_PX = 50;
const MISSED_MS = 1500;

/** Tells over the land what to do next, and points there. */
export class LandGuide extends Guide<Hint> {
  private target: ZaRudMonsterScript | null = null;
  private levelOfTarget = 0;
  private missedAt = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly ui: GameUI,
    private readonly land: Land,
  ) {
    super(ui.m_hint, ui.m_hand);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_ZARUD_PLAYER_ATTACK, this, () => {
      if (!this.here) this.missedAt = gameClock.now;
    });
  }

  protected override nextHint(): GuideHint {
    return (
      this.leave() ??
      this.comeNearer() ??
      this.carryPets() ??
      this.knockEgg() ??
      this.gather() ??
      this.fight()
    );
  }

  /** A beast that would fell him comes before all else: he may be about to strike it. */
  private leave(): GuideHint | null {
    const { here } = this;
    if (!here || isBearable(here.row, this.fighter)) return null;
    const target = this.chooseTarget();
    return target
      ? [`${here.row.Name}太强了，先去打${target.row.Name}`, target.owner.boundsInParent()]
      : [`${here.row.Name}太强了，快离开`];
  }

  /** A beast looks near before a blow reaches it. */
  private comeNearer(): GuideHint | null {
    if (this.here || gameClock.now - this.missedAt > MISSED_MS) return null;
    const beast = this.standing.find(({ owner }) =>
      overlap(owner.boundsInParent().pad(SHORT_PX), this.land.role),
    );
    if (!beast || !isBearable(beast.row, this.fighter)) return null;
    return ['打不到，再走近一点', beast.owner.boundsInParent()];
  }

  private carryPets(): GuideHint | null {
    const better = betterPet();
    if (!better) return null;
    const words = better.goes ? '背包里有更强的宠物，换上它' : '背包里有宠物，带上它';
    return [words, this.ui.m_petBagBtn];
  }

  private knockEgg(): GuideHint | null {
    const { nest, placeHere } = this.land;
    const isFree = eggPrice() === 0;
    const { zaRUDGold, zaRUDLevel } = GameData.inst;
    if (zaRUDGold < eggPrice() || zaRUDLevel < NEWCOMER || !canHatchBetter()) return null;
    const words = isFree ? '去敲一个免费的蛋，孵出宠物' : '金币够了，去敲一个蛋';
    return placeHere === nest ? ['敲开它', this.ui.m_handBtn] : [words, nest.boundsInParent()];
  }

  /** Not in the middle of a fight. */
  private gather(): GuideHint | null {
    const { role, coins } = this.land;
    if (this.here && this.here.owner.m_hpBar.share < 1) return null;
    const here = middleOf(role);
    const near = coins.find(({ x, y }) => Math.hypot(x - here.x, y - here.y) < NEAR_PX);
    return near ? ['捡起金币', near.boundsInParent()] : null;
  }

  private fight(): GuideHint {
    const { here, fighter } = this;
    const target = this.chooseTarget();
    if (!target) return ['等怪物回来'];
    const { row: monster, owner } = target;
    const { value, max } = this.land.role.m_hpBar;
    const isFresh = owner.m_hpBar.share === 1;
    if (isFresh && value < max && value <= costOf(monster, fighter.attack)) return ['歇一会儿，血会自己回满'];
    if (here !== target) return [`去打${monster.Name}，${promise()}`, owner.boundsInParent()];
    return fighter.level.Lv <= NEWCOMER
      ? ['按住攻击键，打倒它', this.ui.m_atkBtn]
      : [`打${monster.Name}，${promise()}`];
  }

  // ---- Whom to fight

  private get fighter(): Fighter {
    const level = currentRole();
    // The page of a button tells whether it has doubled anything.
    const times = 1 + this.ui.m_atkDbBtn.m_state.selectedIndex;
    return { level, attack: attackOf(level) * times, life: this.land.role.m_hpBar.max };
  }

  private get standing(): readonly ZaRudMonsterScript[] {
    return this.land.monsters.filter(({ owner }) => owner.visible);
  }

  /** The one on which he stands. */
  private get here(): ZaRudMonsterScript | undefined {
    return this.standing.find(({ owner }) => overlap(owner, this.land.role));
  }

  /** The one that pays best from here. It stays the goal until it is down, he has grown, or he stands on its like. */
  private chooseTarget(): ZaRudMonsterScript | null {
    const { target, standing, here, fighter } = this;
    if (here && here.row === target?.row) this.target = here;
    else if (!target || !standing.includes(target) || this.levelOfTarget !== fighter.level.Lv) {
      const gain = ({ row, owner }: ZaRudMonsterScript) => gainOf(row, owner, fighter, this.land.role);
      const bearable = standing.filter(({ row }) => isBearable(row, fighter));
      this.target = bearable.sort((a, b) => gain(b) - gain(a))[0] ?? null;
      this.levelOfTarget = fighter.level.Lv;
    }
    return this.target;
  }
}

/** What the next levels bring. */
function promise(): string {
  const levels = TableMgr.inst.sys_ZaRUDRole.getArr();
  const { Lv, Icon, UpExp } = currentRole();
  if (!UpExp) return canHatchBetter() ? '攒钱敲蛋' : '称霸全场';
  const change = levels.find((level) => level.Lv > Lv && level.Icon !== Icon);
  return change ? `${change.Lv}级换新装` : `升到${Lv + 1}级`;
}
