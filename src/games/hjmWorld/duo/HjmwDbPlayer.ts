/*
 * Runs one player of a pair on top of the shared player script. A countdown in update looks for
 * something to hit and triggers the attack without a button press. Damage, touched items and death
 * travel as events that carry a role, so handlers check it before they act for this player.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { Tips } from '#core/Tips';
import { overlap } from '#shell/map/boxes';
import { HJMW_AUTO_ATK_TIME } from '../constants.ts';
import { HjmwItemType, isWeapon } from '../itemTypes.ts';
import type { Role } from '../Role.ts';
import { Monster } from '../ui/GameHjmWorld.gen.ts';
import { HjmwPlayer } from '../world/HjmwPlayer.ts';
import type { World } from '../world/World.ts';
import type { DuoHud } from './DuoHud.ts';

/** One of two players. Their weapon attacks automatically. The button places blocks and eats food. */
export class HjmwDbPlayer extends HjmwPlayer {
  /** Time until the next search for a target. */
  private msUntilTargetSearch = 0;

  constructor(
    role: Role,
    world: World,
    protected override readonly hud: DuoHud,
  ) {
    super(role, world, hud);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_Hjmw_MONSTER_ATTACK, this, this.onMonsterAttack);
  }

  override update(ms: number): void {
    super.update(ms);
    // The countdown starts at 0, so the first update already searches. It is reset to the full
    // interval rather than added to, so a long frame leads to one search and not several in a row.
    this.msUntilTargetSearch -= ms;
    if (this.msUntilTargetSearch > 0) return;
    this.msUntilTargetSearch = HJMW_AUTO_ATK_TIME;
    if (this.hasTargetInRange()) this.onAttackButtonClick(true, this.role.index);
  }

  private hasTargetInRange(): boolean {
    const { attackArea, world } = this;
    const monsters = world.map.childrenOf(Monster);
    const hasMonsterInRange = monsters.some((monster) => overlap(monster.boundsInParent(), attackArea));
    // Blocks count as targets too, so the weapon also strikes with no monster near.
    return hasMonsterInRange || world.blocks.findBlocksIn(attackArea).length > 0;
  }

  protected override onTouchTool(item: HjmWorldTool, role?: number): void {
    // Ore never reaches the base handler and so is not taken in hand here. The role check keeps
    // the other player's touch from showing the tip as well.
    if (item.Type !== HjmwItemType.Ore) super.onTouchTool(item, role);
    else if (this.role.matches(role)) Tips.showTips('材料不能拿在手上，去工作台合成武器吧');
  }

  protected override holdItem(item: HjmWorldTool | null): void {
    super.holdItem(item);
    // The button is hidden for an empty hand and for weapons, which strike by themselves.
    this.hud.m_toolBtn.visible = item !== null && !isWeapon(item);
  }

  private onMonsterAttack(role: number, damage: number): void {
    if (this.role.matches(role)) this.health.takeDamage(damage);
  }

  protected override onDeath(): void {
    // Death is only announced here. The revive panel listens for this event and covers the half.
    this.role.send(EventNames.MVC_HjmwDB_RELIFE);
  }
}
