import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { overlap } from '#shell/map/boxes';
import type { Coin } from './ui/GameZaRUD.gen.ts';

const SCATTER_MS = 500;
const SCATTER_PX = 40;
const MOST_IN_A_PIECE = 3;

/** Into how many pieces gold breaks, and what each is worth. */
export function piecesOf(gold: number): number[] {
  const count = Math.ceil(gold / MOST_IN_A_PIECE);
  const each = Math.ceil(gold / count);
  return Array.from({ length: count }, (_, i) => (i < count - 1 ? each : gold - each * (count - 1)));
}

/** A piece of gold that flies aside, and waits until somebody walks over it. */
export class ZaRudCoinFly extends Script<Coin> {
  constructor(
    private readonly role: DisplayObject,
    private readonly worth: number,
    /** Shows that it is taken. */
    private readonly onTaken: (coin: Coin) => void,
  ) {
    super();
  }

  override awake(): void {
    const aside = () => Utils.MakeRandomInt(SCATTER_PX) - SCATTER_PX / 2;
    const { x, y } = this.owner;
    Tween.to(this.owner, { x: x + aside(), y: y + aside() }, SCATTER_MS, { ease: 'backOut' });
  }

  override update(): void {
    const { owner, role } = this;
    if (!overlap(owner, role)) return;
    SoundMgr.instance.playSound('ZaRUD/coin');
    GameData.inst.zaRUDGold += this.worth;
    this.onTaken(owner);
    owner.dispose();
  }
}
