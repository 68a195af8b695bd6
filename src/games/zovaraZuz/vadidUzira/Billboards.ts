/*
 * Ties the street's buttons to enemy rows through the ID in their names: the constructor labels
 * and wires each match, and `billboardOf` goes from a row back to its button by the same naming
 * rule.
 */
import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';
import { FightWarning } from '../shared/FightWarning.ts';
import type { PlayerStrength } from '../shared/fightOutcome.ts';
import { TitleHpBtn } from '../ui/ZovaraZuz.gen.ts';

const BILLBOARD_NAME_PREFIX = 'addEnemy';

/** The billboards along the street. Each one calls an enemy when it is pressed. */
export class Billboards {
  constructor(
    private readonly street: Component,
    playerStrength: () => PlayerStrength,
    onPress: (billboard: DisplayObject, enemyRow: UpClickEnemy) => void,
  ) {
    for (const billboard of street.childrenOf(TitleHpBtn)) {
      // Without the prefix, `addEnemy12` gives the table key `12`.
      const enemyId = billboard.name.replace(BILLBOARD_NAME_PREFIX, '');
      const enemyRow = TableMgr.inst.UpClickEnemy.getData(enemyId);
      // A button whose name leads to no row keeps its text and gets neither a warning nor a click
      // handler here.
      if (!enemyRow) continue;
      showEnemyOnBillboard(billboard, enemyRow);
      // Passed as a function, since the player's strength can change later.
      billboard.addScript(new FightWarning(enemyRow, playerStrength));
      billboard.onClick = () => onPress(billboard, enemyRow);
    }
  }

  billboardOf({ ID }: UpClickEnemy): DisplayObject | null {
    return this.street.getChild(`${BILLBOARD_NAME_PREFIX}${ID}`);
  }
}

function showEnemyOnBillboard(billboard: TitleHpBtn, { ID, Hp, Attack }: UpClickEnemy): void {
  billboard.text = `召唤${ID}级怪`;
  billboard.m_titleHp.text = `${Utils.FormatCoin(Hp)}血\n${Utils.FormatCoin(Attack)}伤`;
}
