import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { SchoolMonster } from '#core/rows/school';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import type { Component } from '#toolkit';
import type { Player } from '../ui/GameSchool.gen.ts';
import { Monster } from '../ui/GameSchool.gen.ts';
import { SchoolMonsterScript } from './SchoolMonsterScript.ts';

const GUN_RANGE_PX = 500;

/** Adds the monsters of a room to its map and handles shots and attacks there. */
export class Monsters extends Script<Component> {
  /** Dead monsters are removed from `monsterRows`, so they don't return during the same run. */
  constructor(
    private readonly monsterRows: SchoolMonster[],
    private readonly player: Player,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_SHOOT, this, this.onShoot);
    EventBus.On(EventNames.MVC_MONSTER_ATK, this, this.onMonsterAtk);
    EventBus.On(EventNames.MVC_MONSTER_DEAD, this, this.onMonsterDead);
    for (const row of this.monsterRows) {
      const monster = this.owner.addChild(Monster.createInstance());
      monster.x = Utils.MakeRandomInt(this.owner.width - monster.width) + monster.width / 2;
      monster.addScript(new SchoolMonsterScript(row, this.player));
      monster.addScript(new AvoidHeroOverlap(this.player));
    }
  }

  private onShoot(gunId: number, facing: number): void {
    const target = this.findMonsterToShoot(facing);
    if (!target) return;
    const damage = TableMgr.inst.sys_ShoolGoods.getData(gunId)?.Atk ?? 0;
    showDamage(this.owner, target, damage, 'dealt');
    target.getScript(SchoolMonsterScript)?.beAtk(damage);
  }

  /** Returns the nearest monster in front of the player. One at exactly the player's position can't be hit. */
  private findMonsterToShoot(facing: number): Monster | undefined {
    const distanceAhead = (monster: Monster) => (monster.x - this.player.x) * facing;
    return this.owner
      .childrenOf(Monster)
      .filter((monster) => distanceAhead(monster) > 0 && distanceAhead(monster) < GUN_RANGE_PX)
      .sort((a, b) => distanceAhead(a) - distanceAhead(b))[0];
  }

  /** Shows the full damage of the attack, even if the player's clothes reduce it. */
  private onMonsterAtk(attack: number): void {
    showDamage(this.owner, this.player, attack, 'lost');
  }

  private onMonsterDead(monster: Monster, row: SchoolMonster): void {
    remove(this.monsterRows, row);
    const { x, y } = monster.middleIn(this.owner);
    playClip(this.owner, 'GameSchool', 'puff', x, y);
    SoundMgr.instance.playSound('School/gone');
    monster.dispose();
  }
}
