import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import type { Player } from '../ui/GameRirUzav.gen.ts';
import { Angler } from './Angler.ts';

/** One of those who stand at the water too: anybody, with any rod. */
export class RirUzavAnglerScript extends Script<Player> {
  override awake(): void {
    const { sys_RirUzavSkin, sys_RirUzavRod } = TableMgr.inst;
    const angler = this.owner.addScript(new Angler());
    angler.dress(anyOf(sys_RirUzavSkin.getArr()).ID);
    angler.hold(anyOf(sys_RirUzavRod.getArr()).Icon);
    angler.play('wait');
  }
}

const anyOf = <Row>(rows: readonly Row[]): Row => rows[Utils.MakeRandomInt(rows.length)]!;
