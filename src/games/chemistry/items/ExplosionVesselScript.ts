import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import { EquipmentKind } from '../kinds.ts';
import { areaOf } from '../table/areas.ts';
import type { DustVessel } from '../ui/GameChemistry.gen.ts';
import { CandleScript } from './CandleScript.ts';
import { LabItem } from './LabItem.ts';

/** Time that the flour needs to reach the flame. */
const EXPLOSION_DELAY_MS = 2000;

/** A jar with flour and a blower. It explodes if the flour is blown up while a lit candle is inside. */
export class ExplosionVesselScript extends LabItem<DustVessel> {
  /** Whether the lit candle is in the jar. */
  private m_isPut = false;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_EQUIPMENT_MOVE_END, this, this.onEquipmentMoveEnd);
    const { m_candle, m_touch } = this.owner;
    m_candle.m_flame.selectedIndex = 1;
    m_candle.m_ljtBtn.visible = false;
    m_touch.onClick = () => this.openValve();
  }

  get hasCandle(): boolean {
    return this.m_isPut;
  }

  /** Whether the player has squeezed the blower. */
  get isFlourRaised(): boolean {
    return this.owner.m_valve.selectedIndex === 1;
  }

  override dropTargetFor(carried: LabItem): DisplayObject | null {
    return carried instanceof CandleScript && carried.isBurning && !this.m_isPut ? this.owner.m_lz : null;
  }

  /** Every squeeze blows flour up and restarts the time until the explosion. */
  private openValve(): void {
    const { m_valve, m_fenMove } = this.owner;
    m_valve.selectedIndex = 1;
    gameClock.once(EXPLOSION_DELAY_MS, this, this.checkFire);
    SoundMgr.instance.playSound('Chemistry/puff');
    m_fenMove.icon = UIHelper.getItemURL('GameChemistry', 'dust');
    m_fenMove.playClip({
      times: 1,
      done: () => {
        m_fenMove.icon = '';
      },
    });
  }

  /** The player has released an item. A lit candle that touches its marked spot stays in the jar. */
  private onEquipmentMoveEnd(kind: EquipmentKind, candle: DisplayObject, _held: null, flamePage = 0): void {
    if (kind !== EquipmentKind.Candle || !flamePage || !areaOf(this.owner.m_lz).intersects(areaOf(candle)))
      return;
    console.log('蜡烛放进了容器');
    this.m_isPut = true;
    candle.dispose();
    this.owner.m_candleIn.selectedIndex = 1;
    this.owner.m_open.selectedIndex = 1;
    this.checkFire();
  }

  /** Explodes if there is a lit candle in the jar and flour in the air. */
  private checkFire(): void {
    if (!this.m_isPut || !this.isFlourRaised) return;
    console.log('粉尘爆炸');
    Tips.showTips('飞起来的粉尘，遇火会爆炸！');
    this.owner.m_candle.m_flame.selectedIndex = 0;
    this.owner.m_blast.play();
    EventBus.Send(EventNames.MVC_EXPLODE, [this.owner]);
  }
}
