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
    onPress: (spawner: DisplayObject, row: UpClickEnemy) => void,
  ) {
    for (const billboard of street.childrenOf(TitleHpBtn)) {
      const row = TableMgr.inst.UpClickEnemy.getData(billboard.name.replace(BILLBOARD_NAME_PREFIX, ''));
      if (!row) continue;
      billboard.text = `召唤${row.ID}级怪`;
      billboard.m_titleHp.text = `${Utils.FormatCoin(row.Hp)}血\n${Utils.FormatCoin(row.Attack)}伤`;
      billboard.addScript(new FightWarning(row, playerStrength));
      billboard.onClick = () => onPress(billboard, row);
    }
  }

  billboardOf({ ID }: UpClickEnemy): DisplayObject | null {
    return this.street.getChild(`${BILLBOARD_NAME_PREFIX}${ID}`);
  }
}
