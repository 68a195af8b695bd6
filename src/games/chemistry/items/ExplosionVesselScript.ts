import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import { EquipmentKind } from '../kinds.ts';
import { stageAreaOf } from '../table/areas.ts';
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
    const { m_candle: candleInJar, m_touch: blower } = this.owner;
    // This candle appears when the player puts one into the jar. It is lit and has no button to throw it away.
    const { m_flame: flame, m_ljtBtn: trashButton } = candleInJar;
    flame.selectedPage = 'lit';
    trashButton.visible = false;
    // A squeeze of the blower sends air through a valve and whirls up the flour.
    blower.onClick = () => this.openValve();
  }

  get hasCandle(): boolean {
    return this.m_isPut;
  }

  /** Whether the player has squeezed the blower. */
  get isFlourRaised(): boolean {
    return this.owner.m_valve.selectedPage === 'open';
  }

  /** The marked spot for the lit candle. */
  get candleSpot(): DisplayObject {
    return this.owner.m_lz;
  }

  override dropTargetFor(carried: LabItem): DisplayObject | null {
    const isLitCandle = carried instanceof CandleScript && carried.isBurning;
    return isLitCandle && !this.hasCandle ? this.candleSpot : null;
  }

  /** Every squeeze blows flour up and restarts the time until the explosion. */
  private openValve(): void {
    this.owner.m_valve.selectedPage = 'open';
    gameClock.once(EXPLOSION_DELAY_MS, this, this.checkFire);
    SoundMgr.instance.playSound('Chemistry/puff');
    this.showRisingFlour();
  }

  private showRisingFlour(): void {
    const { m_fenMove: flour } = this.owner;
    flour.icon = UIHelper.getItemURL('GameChemistry', 'dust');
    flour.playClip({
      times: 1,
      done: () => {
        flour.icon = '';
      },
    });
  }

  /** The player has released an item. A lit candle that touches its marked spot stays in the jar. */
  private onEquipmentMoveEnd(kind: EquipmentKind, item: DisplayObject, _held: null, flamePage = 0): void {
    const isLitCandle = kind === EquipmentKind.Candle && flamePage !== 0;
    if (isLitCandle && stageAreaOf(this.candleSpot).intersects(stageAreaOf(item))) this.takeInCandle(item);
  }

  /** The candle on the table disappears, and the one in the jar appears. There may already be flour in the air. */
  private takeInCandle(candle: DisplayObject): void {
    console.log('蜡烛放进了容器');
    this.m_isPut = true;
    candle.dispose();
    this.owner.m_candleIn.selectedPage = 'candle';
    this.owner.m_open.selectedPage = 'closed';
    this.checkFire();
  }

  /** Explodes if there is a lit candle in the jar and flour in the air. */
  private checkFire(): void {
    if (!this.hasCandle || !this.isFlourRaised) return;
    console.log('粉尘爆炸');
    Tips.showTips('飞起来的粉尘，遇火会爆炸！');
    this.owner.m_candle.m_flame.selectedPage = 'unlit';
    this.owner.m_blast.play();
    EventBus.Send(EventNames.MVC_EXPLODE, [this.owner]);
  }
}
