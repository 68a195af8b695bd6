import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { overlap } from '#shell/map/boxes';
import type { Coin } from './ui/GameZaRUD.gen.ts';

const COIN_SCATTER_DURATION_MS = 500;
const COIN_SCATTER_AREA_SIZE_PX = 40;
const MAX_COIN_VALUE = 3;

/** Splits a reward into several coins. Returns the value of each one. */
export function splitIntoCoins(reward: number): number[] {
  const count = Math.ceil(reward / MAX_COIN_VALUE);
  const coinValue = Math.ceil(reward / count);
  const lastCoinValue = reward - coinValue * (count - 1);
  return Array.from({ length: count }, (_, i) => (i < count - 1 ? coinValue : lastCoinValue));
}

/** A coin that flies a short distance from a dead monster and waits until the player walks over it. */
export class ZaRudCoinFly extends Script<Coin> {
  constructor(
    private readonly role: DisplayObject,
    private readonly coinValue: number,
    /** Shows the coin flying to the coin counter. */
    private readonly onPickUp: (coin: Coin) => void,
  ) {
    super();
  }

  override awake(): void {
    const randomOffset = () => Utils.MakeRandomInt(COIN_SCATTER_AREA_SIZE_PX) - COIN_SCATTER_AREA_SIZE_PX / 2;
    const { x, y } = this.owner;
    const destination = { x: x + randomOffset(), y: y + randomOffset() };
    Tween.to(this.owner, destination, COIN_SCATTER_DURATION_MS, { ease: 'backOut' });
  }

  override update(): void {
    const { owner, role } = this;
    if (!overlap(owner, role)) return;
    SoundMgr.instance.playSound('ZaRUD/coin');
    GameData.inst.zaRUDGold += this.coinValue;
    this.onPickUp(owner);
    owner.dispose();
  }
}
