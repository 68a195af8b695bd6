import { Tips } from '#core/Tips';
import { storage } from '#engine';

/** Tells the player, once, that nothing is kept: as soon as a write was refused and a message can be shown. */
export function tellOfRefusedSaves(): void {
  storage.onRefused = () => {
    if (Tips.showTips('进度无法保存，退出后将会丢失')) storage.onRefused = () => {};
  };
}
