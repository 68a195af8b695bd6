import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { Script } from '#engine';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { overlap } from '#shell/map/boxes';
import {
  HJMW_MONSTER_ATK_TIME,
  HJMW_MONSTER_ATTACK_RANGE,
  HJMW_MONSTER_OFFSET_SHARE,
  HJMW_MONSTER_SPEED,
} from '../constants.ts';
import { parseItemIds, pictureUrlOf } from '../items.ts';
import type { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { LootArguments } from './Drops.ts';
import type { MonsterStats } from './monsterStats.ts';
import { moveCharacter } from './moveCharacter.ts';
import type { World } from './World.ts';
import { updateZIndex } from './World.ts';

/** When another monster dies, the previous sound stops. */
const DEATH_SOUNDS = ['highGrade', 'color', 'star'].map((name) => `GameHjmWorld/${name}`);

const BOSS_DUST_SCALE = 2;
/** The name, health bar and damage of a boss are this much higher than those of other monsters. */
const BOSS_LABEL_OFFSET_PX = 66;
/** Replaces `HJMW_MONSTER_OFFSET_SHARE` for bosses. */
const BOSS_OFFSET_SHARE = 0.9;

/** A monster that chases and attacks players who come close. */
export class HjmwMonster extends Script<Monster> {
  private m_lastAtkTime = 0;

  constructor(
    protected readonly stats: MonsterStats,
    protected readonly world: World,
  ) {
    super();
  }

  override awake(): void {
    const { owner, stats } = this;
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, this, this.onPlayerAttack);
    owner.m_nameTF.text = stats.name;
    owner.m_hpBar.max = stats.hp;
    owner.m_hpBar.value = stats.hp;
    owner.m_Monster.icon = pictureUrlOf(stats.pictureName);
    // The size of the shadow determines where the monster can be hit.
    const { m_icon1 } = owner.m_Monster;
    m_icon1.icon = pictureUrlOf(`${stats.pictureName}_0`);
    owner.setSize(m_icon1.width, m_icon1.height);
    // In the two-player world, players are added after the monsters. `SplitScreenHalf` adds this script there.
    const [player] = this.world.players;
    if (player)
      owner.addScript(
        new AvoidHeroOverlap(player, stats.victoryMessage ? BOSS_OFFSET_SHARE : HJMW_MONSTER_OFFSET_SHARE),
      );
    // Only for a single player: in the split screen, buttons would cover the labels. Only bosses have a victory
    // message.
    if (player && stats.victoryMessage)
      for (const part of [owner.m_hpBar, owner.m_cutHp, owner.m_nameTF])
        part.drawOffsetY = -BOSS_LABEL_OFFSET_PX;
  }

  override update(ms: number): void {
    this.m_lastAtkTime -= ms;
    const { x, y } = this.owner;
    const distances = this.world.players.map((player) => Utils.GetDistance(player.x, player.y, x, y));
    const distance = Math.min(...distances);
    const nearestIndex = distances.indexOf(distance);
    if (distance <= HJMW_MONSTER_ATTACK_RANGE) this.attack(nearestIndex);
    else if (distance <= this.stats.chaseRange) this.chase(this.world.players[nearestIndex]!);
    // `AvoidHeroOverlap` can also move the drawing of a monster that stands still.
    updateZIndex(this.owner);
  }

  private attack(roleIndex: number): void {
    if (this.m_lastAtkTime > 0) return;
    this.m_lastAtkTime = HJMW_MONSTER_ATK_TIME;
    this.owner.m_atk.play();
    const { attackPower } = this.stats;
    EventBus.Send(
      EventNames.MVC_Hjmw_MONSTER_ATTACK,
      this.world.roles[roleIndex]?.isSinglePlayer ? [attackPower] : [roleIndex, attackPower],
    );
  }

  private chase({ x, y }: { x: number; y: number }): void {
    const { owner } = this;
    const angle = Utils.GetAngle(x, y, owner.x, owner.y);
    const dx = HJMW_MONSTER_SPEED * Math.cos(angle);
    owner.m_Fx.selectedIndex = dx >= 0 ? 0 : 1;
    if (!owner.m_move.playing) owner.m_move.play();
    moveCharacter(this.world, owner, dx, HJMW_MONSTER_SPEED * Math.sin(angle));
  }

  private onPlayerAttack(area: Box, damage: number, roleIndex = 0): void {
    const { owner } = this;
    if (owner.m_hpBar.value <= 0 || !overlap(owner.boundsInParent(), area)) return;
    owner.m_hpBar.value -= damage;
    owner.m_cutHp.text = `${damage}`;
    owner.m_cutHpShow.play();
    owner.m_hurtShow.play();
    owner.m_Monster.m_hurt.play();
    if (owner.m_hpBar.value <= 0) this.die(roleIndex);
  }

  private die(roleIndex: number): void {
    const { stats, world } = this;
    const { own } = world.roles[roleIndex]!;
    own.exp += stats.exp;
    const { x, y, height } = this.owner;
    world.showDustCloud(x, y - height / 2, stats.victoryMessage ? BOSS_DUST_SCALE : 1, this.owner);
    if (stats.victoryMessage) Tips.showTips(stats.victoryMessage);
    if (stats.deathSound) {
      for (const sound of DEATH_SOUNDS) SoundMgr.instance.stopSound(sound);
      SoundMgr.instance.playSound(stats.deathSound);
    }
    this.dropLootAndDispose();
  }

  /** Drops the monster's loot and removes the monster. */
  protected dropLootAndDispose(): void {
    const { x, y, height } = this.owner;
    const { droppedItems: drop, coins, rollDiamondCount: rollDiamonds } = this.stats;
    this.sendLoot(x, y - height / 2, parseItemIds(drop), coins, rollDiamonds());
    this.owner.dispose();
  }

  protected sendLoot(...loot: LootArguments): void {
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, loot);
  }
}
