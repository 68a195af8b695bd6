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
  HJMW_BITE_RANGE,
  HJMW_MONSTER_ASIDE,
  HJMW_MONSTER_ATK_TIME,
  HJMW_MONSTER_SPEED,
} from '../constants.ts';
import { idsOf, pictureOf } from '../goods.ts';
import type { Monster } from '../ui/GameHjmWorld.gen.ts';
import type { Remains } from './Drops.ts';
import type { Foe } from './foes.ts';
import type { World } from './World.ts';
import { showInRow } from './World.ts';
import { stepOn } from './stepOn.ts';

/** Only the last one that has fallen is heard. */
const FALL_SOUNDS = ['highGrade', 'color', 'star'].map((name) => `GameHjmWorld/${name}`);

/** In cells, as a boss is drawn. */
const BOSS_SIZE = 2;
/** So much higher than others a boss has its name, its life and what it loses, in pixels. */
const BOSS_HEAD = 66;
/** How far beside a player a boss is drawn, as `HJMW_MONSTER_ASIDE` is for others. */
const BOSS_ASIDE = 0.9;

/** Comes to whoever is near, and bites. */
export class HjmwMonster extends Script<Monster> {
  private m_lastAtkTime = 0;

  constructor(
    protected readonly foe: Foe,
    protected readonly world: World,
  ) {
    super();
  }

  override awake(): void {
    const { owner, foe } = this;
    EventBus.On(EventNames.MVC_Hjmw_PLAYER_ATTACK, this, this.onPlayerAttack);
    owner.m_nameTF.text = foe.name;
    owner.m_hpBar.max = foe.hp;
    owner.m_hpBar.value = foe.hp;
    owner.m_Monster.icon = pictureOf(foe.icon);
    // It is as large as the ground that it stands on.
    const { m_icon1 } = owner.m_Monster;
    m_icon1.icon = pictureOf(`${foe.icon}_0`);
    owner.setSize(m_icon1.width, m_icon1.height);
    // Where two play they come later, each to a map of his own.
    const [player] = this.world.players;
    if (player) owner.addScript(new AvoidHeroOverlap(player, foe.triumph ? BOSS_ASIDE : HJMW_MONSTER_ASIDE));
    // In half of a screen there are buttons over its head.
    if (player && foe.triumph)
      for (const part of [owner.m_hpBar, owner.m_cutHp, owner.m_nameTF]) part.drawOffsetY = -BOSS_HEAD;
  }

  override update(ms: number): void {
    this.m_lastAtkTime -= ms;
    const { x, y } = this.owner;
    const distances = this.world.players.map((player) => Utils.GetDistance(player.x, player.y, x, y));
    const distance = Math.min(...distances);
    const nearest = distances.indexOf(distance);
    if (distance <= HJMW_BITE_RANGE) this.bite(nearest);
    else if (distance <= this.foe.sight) this.chase(this.world.players[nearest]!);
    // Whoever stands is seen to make room for others, too.
    showInRow(this.owner);
  }

  private bite(role: number): void {
    if (this.m_lastAtkTime > 0) return;
    this.m_lastAtkTime = HJMW_MONSTER_ATK_TIME;
    this.owner.m_atk.play();
    const { atk } = this.foe;
    EventBus.Send(
      EventNames.MVC_Hjmw_MONSTER_ATTACK,
      this.world.roles[role]?.isSinglePlayer ? [atk] : [role, atk],
    );
  }

  private chase({ x, y }: { x: number; y: number }): void {
    const { owner } = this;
    const angle = Utils.GetAngle(x, y, owner.x, owner.y);
    const dx = HJMW_MONSTER_SPEED * Math.cos(angle);
    owner.m_Fx.selectedIndex = dx >= 0 ? 0 : 1;
    if (!owner.m_move.playing) owner.m_move.play();
    stepOn(this.world, owner, dx, HJMW_MONSTER_SPEED * Math.sin(angle));
  }

  private onPlayerAttack(area: Box, damage: number, role = 0): void {
    const { owner } = this;
    if (owner.m_hpBar.value <= 0 || !overlap(owner.boundsInParent(), area)) return;
    owner.m_hpBar.value -= damage;
    owner.m_cutHp.text = `${damage}`;
    owner.m_cutHpShow.play();
    owner.m_hurtShow.play();
    owner.m_Monster.m_hurt.play();
    if (owner.m_hpBar.value <= 0) this.fall(role);
  }

  private fall(role: number): void {
    const { foe, world } = this;
    const { own } = world.roles[role]!;
    own.exp += foe.exp;
    const { x, y, height } = this.owner;
    world.raiseDust(x, y - height / 2, foe.triumph ? BOSS_SIZE : 1, this.owner);
    if (foe.triumph) Tips.showTips(foe.triumph);
    if (foe.sound) {
      for (const sound of FALL_SOUNDS) SoundMgr.instance.stopSound(sound);
      SoundMgr.instance.playSound(foe.sound);
    }
    this.leave();
  }

  /** Tells what it leaves behind, and goes. */
  protected leave(): void {
    const { x, y, height } = this.owner;
    const { drop, coins, diamonds } = this.foe;
    this.tellOf(x, y - height / 2, idsOf(drop), coins, diamonds());
    this.owner.dispose();
  }

  protected tellOf(...remains: Remains): void {
    EventBus.Send(EventNames.MVC_Hjmw_KILL_DROP_ITEM, remains);
  }
}
