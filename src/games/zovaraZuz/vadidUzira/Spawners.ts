/*
 * Sets up the street's TitleHpBtn children once, at construction: the name of each yields the key
 * of an enemy row, which fills its labels, feeds its Warning and goes to the callback on a click.
 * The lookup by row rebuilds the same name.
 */
import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';
import type { Strength } from '../shared/prospect.ts';
import { Warning } from '../shared/Warning.ts';
import { TitleHpBtn } from '../ui/ZovaraZuz.gen.ts';

const NAME = 'addEnemy';

/** The monitors in the street by which beasts are called. */
export class Spawners {
  constructor(
    private readonly street: Component,
    strength: () => Strength,
    call: (spawner: DisplayObject, row: UpClickEnemy) => void,
  ) {
    for (const spawner of street.childrenOf(TitleHpBtn)) {
      // The name addEnemy3 gives the key '3'. Without a matching row, the button gets no text,
      // warning or click handler here.
      const row = TableMgr.inst.UpClickEnemy.getData(spawner.name.replace(NAME, ''));
      if (!row) continue;
      spawner.text = `召唤${row.ID}级怪`;
      spawner.m_titleHp.text = `${Utils.FormatCoin(row.Hp)}血\n${Utils.FormatCoin(row.Attack)}伤`;
      spawner.addScript(new Warning(row, strength));
      spawner.onClick = () => call(spawner, row);
    }
  }

  for({ ID }: UpClickEnemy): DisplayObject | null {
    return this.street.getChild(`${NAME}${ID}`);
  }
}
