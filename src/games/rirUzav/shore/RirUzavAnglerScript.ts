import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { overlap } from '#shell/map/boxes';
import type { Player } from '../ui/GameRirUzav.gen.ts';
import { Angler } from './Angler.ts';

const IN_FRONT = 2;
/** Whoever stands before the player hides neither him nor his rod. */
const SEEN_THROUGH = 0.35;

/** One of those who stand at the water too: anybody, with any rod. */
export class RirUzavAnglerScript extends Script<Player> {
  constructor(private readonly player: Player) {
    super();
  }

  override awake(): void {
    const { sys_RirUzavSkin, sys_RirUzavRod } = TableMgr.inst;
    const angler = this.owner.addScript(new Angler());
    angler.dress(anyOf(sys_RirUzavSkin.getArr()).ID);
    angler.hold(anyOf(sys_RirUzavRod.getArr()).Icon);
    angler.play('wait');
  }

  override update(): void {
    const { owner, player } = this;
    const isInFront = owner.y > player.y;
    owner.zIndex = isInFront ? IN_FRONT : 0;
    owner.alpha = isInFront && overlap(owner.boundsInParent(), player.boundsInParent()) ? SEEN_THROUGH : 1;
  }
}

const anyOf = <Row>(rows: readonly Row[]): Row => rows[Utils.MakeRandomInt(rows.length)]!;
