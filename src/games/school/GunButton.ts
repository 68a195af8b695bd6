import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { trackSingleButton } from '#shell/controls/trackHeldButton';
import type { Button } from '#toolkit';
import { equippedOfType, pictureUrlOf } from './goods.ts';
import { SchoolGoodsType } from './kinds.ts';

/** Shows the equipped gun. While the button is held, the gun fires at its own rate. */
export class GunButton extends Script<Button> {
  constructor(private readonly getPlayerFacing: () => number) {
    super();
  }

  override awake(): void {
    trackSingleButton(this.owner, {
      key: 'J',
      onPress: () => this.startShooting(),
      onRelease: () => this.stopShooting(),
    });
    EventBus.On(EventNames.MVC_EQUIP, this, this.showGun);
    this.showGun(GameData.inst.SchoolGun);
  }

  /** Shows a newly equipped gun, or hides the button if `id` is 0. Other equipment is ignored. */
  private showGun(id: number): void {
    const row = TableMgr.inst.sys_ShoolGoods.getData(id);
    if (row && row.Type !== SchoolGoodsType.Goods_Gun) return;
    this.owner.visible = row !== undefined;
    this.owner.icon = row ? pictureUrlOf(row) : '';
  }

  private startShooting(): void {
    const gun = equippedOfType(SchoolGoodsType.Goods_Gun);
    if (!gun) return;
    const shotIntervalMs = (gun.CD ?? 1) * 1000;
    this.shoot();
    gameClock.loop(shotIntervalMs, this, this.shoot);
  }

  stopShooting(): void {
    gameClock.clear(this, this.shoot);
  }

  private shoot(): void {
    EventBus.Send(EventNames.MVC_SHOOT, [GameData.inst.SchoolGun, this.getPlayerFacing()]);
  }
}
