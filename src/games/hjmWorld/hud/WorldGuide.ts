import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { DisplayObject, input } from '#engine';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { craftableWeapons } from '../crafting.ts';
import { HjmwItemType, HjmwMapItemType } from '../itemTypes.ts';
import type { Role } from '../Role.ts';
import type { GameUI } from '../ui/GameHjmWorld.gen.ts';
import { Monster } from '../ui/GameHjmWorld.gen.ts';
import { monsterStatsOfRing, RING_COUNT } from '../world/monsterStats.ts';
import type { World } from '../world/World.ts';
import type { Hud } from './Hud.ts';
import { needsPickUpHint } from './needsPickUpHint.ts';
import type { RecommendedStep } from './nextStep.ts';
import { describeMissingCosts, nextStep } from './nextStep.ts';
import type { OreHeapPointer } from './OreHeapPointer.ts';

const PLAYER_ATTACK_RANGE_PX = 150;
/** `ID` of the tree with the most hit points. */
const STRONGEST_TREE_ID = 6;
/** The two-player world is created again when the players return from the trial. */
const NEW_WORLD_HINT_TEXT = '去一趟试炼，回来就有新的';

/** Shows a hint about what to do next, and points at the button for it. */
export class WorldGuide extends Guide {
  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
    private readonly world: World,
    private readonly orePointer: OreHeapPointer,
    /** Buttons that only a single player is sent to. Null in the two-player world. */
    private readonly soloButtons: Pick<GameUI, 'm_btnAttack' | 'm_btnOre' | 'm_btnFb'> | null = null,
  ) {
    super(hud.m_hint, hud.m_hand);
  }

  protected override nextHint(): GuideHint {
    const { role, world } = this;
    const player = world.players[role.index];
    if (player && needsPickUpHint(world, role.own, player)) return ['走过去捡起来'];
    const step = nextStep(role.own);
    const [text, target] = this.hintForStep(step);
    // The guide scrolls to a weapon that is out of view, so only check whether something covers the whole bag.
    const objectToCheck = step.kind === 'wield' ? this.hud.m_bagList : target;
    return isTargetCovered(objectToCheck) ? [text] : [text, target];
  }

  /** Returns the text for a step, and the button or the slot in the bag that the player should press. */
  private hintForStep(step: RecommendedStep): GuideHint {
    const { hud } = this;
    switch (step.kind) {
      case 'fell':
        return this.hintForFirstTree();
      case 'wield': {
        const bagIndex = this.role.own.bag.findIndex(({ id }) => id === step.item.ID);
        return [`点背包里的${step.item.Name}，拿在手上`, hud.m_bagList.rowAt(bagIndex)];
      }
      case 'use':
        return [this.textForUsingItem(step.item)];
      case 'gather':
        return this.hintForGathering(step.item);
      case 'craft':
        return [`材料够了，去工作台合成${step.item.Name}`, hud.m_btnGzt];
      case 'buy':
        return [`钻石够了，去商店买${step.item.Name}`, hud.m_btnShop];
      case 'fetch':
        return [`手上没有武器，去仓库取${step.item.Name}`, hud.m_ckBtn];
      case 'borrow':
        return ['没有武器了，让同伴放一把到仓库里'];
      case 'prove':
        return this.hintForLastFights();
    }
  }

  private hintForFirstTree(): GuideHint {
    if (!this.soloButtons) return ['走到树旁，武器会自己砍'];
    if (!this.isNextToTree) return ['走到树旁，按住攻击键'];
    return ['按住攻击键，砍倒旁边的树', this.soloButtons.m_btnAttack];
  }

  /** Whether an attack to the left or to the right would hit a tree, or something that breaks as easily. */
  private get isNextToTree(): boolean {
    // The position of a player is that of their feet, so the area extends upwards from there.
    const feet = this.world.players[this.role.index]!;
    const attackArea = {
      x: feet.x - PLAYER_ATTACK_RANGE_PX,
      y: feet.y - PLAYER_ATTACK_RANGE_PX,
      width: 2 * PLAYER_ATTACK_RANGE_PX,
      height: PLAYER_ATTACK_RANGE_PX,
    };
    const { Hp: maxTreeHp = 0 } = TableMgr.inst.sys_HjmWorldMapItem.getData(STRONGEST_TREE_ID) ?? {};
    const nearbyBlocks = this.world.blocks.findSolidBlocksIn(attackArea);
    return nearbyBlocks.some(({ row: { Hp = 0 } }) => Hp <= maxTreeHp);
  }

  /** Explains how to use a block or food, and how to get the weapon back into the hand. */
  private textForUsingItem({ Type }: HjmWorldTool): string {
    const buttonText = this.soloButtons ? '按攻击键' : '按手掌';
    const takeWeaponText = '点背包里的武器换回来';
    if (Type === HjmwItemType.MapItem) return `${buttonText}放下它，${takeWeaponText}`;
    if (Type === HjmwItemType.Meat) return `${buttonText}吃掉它，${takeWeaponText}`;
    return takeWeaponText;
  }

  private hintForGathering(weapon: HjmWorldTool): GuideHint {
    const { soloButtons, orePointer, role } = this;
    const missingCosts = describeMissingCosts(weapon, role.own);
    // Two players have no mines, so they can run out of ore.
    if (!soloButtons)
      return [orePointer.isOreExhausted ? `矿石挖光了，${NEW_WORLD_HINT_TEXT}` : missingCosts];
    // After the first weapon, the player knows the way to the mine.
    const isFirstWeapon = weapon === craftableWeapons()[0];
    return [missingCosts, isFirstWeapon ? soloButtons.m_btnOre : null];
  }

  private hintForLastFights(): GuideHint {
    if (this.soloButtons) return ['武器都齐了，去试炼看看能撑几波', this.soloButtons.m_btnFb];
    if (this.isLastBossAlive) return ['武器都齐了，去最外圈打BOSS吧'];
    return [`最外圈的BOSS打倒了，${NEW_WORLD_HINT_TEXT}`];
  }

  private get isLastBossAlive(): boolean {
    const { name: bossName } = monsterStatsOfRing(HjmwMapItemType.Boss, RING_COUNT);
    return this.world.map.childrenOf(Monster).some(({ m_nameTF }) => m_nameTF.text === bossName);
  }
}

/** Whether a window or a panel is in front of a button, so that the player can't press it. */
const isTargetCovered = (target: GuideHint[1]) => target instanceof DisplayObject && !input.canPress(target);
