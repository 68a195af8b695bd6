import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { Script } from '#engine';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { overlap } from '#shell/map/boxes';
import type { Belongings } from '../Belongings.ts';
import {
  HJMW_MONSTER_ATK_TIME,
  HJMW_MONSTER_ATTACK_RANGE,
  HJMW_MONSTER_OFFSET_PER_WIDTH,
  HJMW_MONSTER_SPEED,
} from '../constants.ts';
import { parseItemIds, pictureUrlOf } from '../items.ts';
import type { Monster, Player } from '../ui/GameHjmWorld.gen.ts';
import type { LootArguments } from './Drops.ts';
import type { MonsterStats } from './monsterStats.ts';
import { moveCharacter } from './moveCharacter.ts';
import type { World } from './World.ts';
import { updateZIndex } from './World.ts';

const DEATH_SOUNDS = ['highGrade', 'color', 'star'].map((name) => `GameHjmWorld/${name}`);

const BOSS_DUST_SCALE = 2;
/** The name, health bar and damage of a boss are this much higher than those of other monsters. */
const BOSS_LABEL_OFFSET_PX = 66;
/** Replaces `HJMW_MONSTER_OFFSET_PER_WIDTH` for bosses. */
const BOSS_OFFSET_PER_WIDTH = 0.9;

/** A monster that chases and attacks players who come close. */
export class HjmwMonster extends Script<Monster> {
  /** Time until the next attack is possible, ms. */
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
    this.showBodyAndShadow();
    // A single player is already in the world. Two players are added after the monsters.
    const [singlePlayer] = this.world.players;
    if (singlePlayer) this.avoidHiding(singlePlayer);
  }

  /** In the split screen, `SplitScreenHalf` does this, and the labels stay low, because buttons would cover them. */
  private avoidHiding(player: Player): void {
    const offsetShare = this.isBoss ? BOSS_OFFSET_PER_WIDTH : HJMW_MONSTER_OFFSET_PER_WIDTH;
    this.owner.addScript(new AvoidHeroOverlap(player, offsetShare));
    if (this.isBoss) this.raiseLabelsAboveBoss();
  }

  /** The size of the shadow determines where the monster can be hit. */
  private showBodyAndShadow(): void {
    const { m_Monster: body } = this.owner;
    const { m_icon1: shadow } = body;
    body.icon = pictureUrlOf(this.stats.pictureName);
    shadow.icon = pictureUrlOf(`${this.stats.pictureName}_0`);
    this.owner.setSize(shadow.width, shadow.height);
  }

  private raiseLabelsAboveBoss(): void {
    const { m_hpBar, m_cutHp, m_nameTF } = this.owner;
    for (const label of [m_hpBar, m_cutHp, m_nameTF]) label.drawOffsetY = -BOSS_LABEL_OFFSET_PX;
  }

  /** Only bosses have a victory message. */
  private get isBoss(): boolean {
    return Boolean(this.stats.victoryMessage);
  }

  override update(ms: number): void {
    this.m_lastAtkTime -= ms;
    this.attackOrChaseNearestPlayer();
    // Also while the monster stands still, because `AvoidHeroOverlap` may draw it lower.
    updateZIndex(this.owner);
  }

  private attackOrChaseNearestPlayer(): void {
    const { x, y } = this.owner;
    const distances = this.world.players.map((player) => Utils.GetDistance(player.x, player.y, x, y));
    const nearestDistance = Math.min(...distances);
    const nearestPlayer = this.world.players[distances.indexOf(nearestDistance)]!;
    if (nearestDistance <= HJMW_MONSTER_ATTACK_RANGE) this.attack(nearestPlayer);
    else if (nearestDistance <= this.stats.chaseRange) this.chase(nearestPlayer);
  }

  /** Attacks a player, if the last attack was long enough ago. */
  private attack(player: Player): void {
    if (this.m_lastAtkTime > 0) return;
    this.m_lastAtkTime = HJMW_MONSTER_ATK_TIME;
    this.owner.m_atk.play();
    const { attackPower } = this.stats;
    const roleIndex = this.world.players.indexOf(player);
    const isSinglePlayer = this.world.roles[roleIndex]?.isSinglePlayer;
    if (isSinglePlayer) EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [attackPower]);
    // Both of two players receive this event, so it begins with the index of the one who is attacked.
    else EventBus.Send(EventNames.MVC_Hjmw_MONSTER_ATTACK, [roleIndex, attackPower]);
  }

  private chase(player: PointData): void {
    const { owner } = this;
    const angle = Utils.GetAngle(player.x, player.y, owner.x, owner.y);
    const dx = HJMW_MONSTER_SPEED * Math.cos(angle);
    const dy = HJMW_MONSTER_SPEED * Math.sin(angle);
    owner.m_Fx.selectedPage = dx >= 0 ? 'right' : 'left';
    if (!owner.m_move.playing) owner.m_move.play();
    moveCharacter(this.world, owner, dx, dy);
  }

  private onPlayerAttack(area: Box, damage: number, roleIndex = 0): void {
    const { m_hpBar } = this.owner;
    if (m_hpBar.value <= 0 || !overlap(this.owner.boundsInParent(), area)) return;
    m_hpBar.value -= damage;
    this.showDamage(damage);
    if (m_hpBar.value <= 0) this.die(this.world.roles[roleIndex]!.own);
  }

  private showDamage(damage: number): void {
    const { m_cutHp, m_cutHpShow, m_hurtShow, m_Monster } = this.owner;
    m_cutHp.text = `${damage}`;
    m_cutHpShow.play();
    m_hurtShow.play();
    m_Monster.m_hurt.play();
  }

  private die(killer: Belongings): void {
    const { owner, stats } = this;
    killer.exp += stats.exp;
    const { x, y, height } = owner;
    this.world.showDustCloud(x, y - height / 2, this.isBoss ? BOSS_DUST_SCALE : 1, owner);
    if (stats.victoryMessage) Tips.showTips(stats.victoryMessage);
    if (stats.deathSound) playDeathSound(stats.deathSound);
    this.dropLootAndDispose();
  }

  /** Drops the monster's loot and removes the monster. */
  protected dropLootAndDispose(): void {
    const { x, y, height } = this.owner;
    const { droppedItems, coins, rollDiamondCount } = this.stats;
    this.sendLoot(x, y - height / 2, parseItemIds(droppedItems), coins, rollDiamondCount());
    this.owner.dispose();
  }

  protected sendLoot(...loot: LootArguments): void {
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, loot);
  }
}

/** Plays a death sound. If another one is still playing, it stops. */
function playDeathSound(sound: string): void {
  for (const deathSound of DEATH_SOUNDS) SoundMgr.instance.stopSound(deathSound);
  SoundMgr.instance.playSound(sound);
}
