import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { applyReaction } from '../applyReaction.ts';
import { dissolved, dried } from '../crystals.ts';
import { Chemicals, EquipmentKind, State } from '../kinds.ts';
import { areaOf, tipOf } from '../table/areas.ts';
import type { TestTube } from '../ui/GameChemistry.gen.ts';
import { EthanolFlame } from './EthanolFlame.ts';
import { LabItem } from './LabItem.ts';
import { MOVE_MS } from './LabTool.ts';
import { HOTTEST, TubeHeat } from './TubeHeat.ts';
import { TubeShow } from './TubeShow.ts';

/** From here on glass cracks under a cold liquid, and gas rises in a hot one. */
const HOT = 5;
const BOILING = 9;
const HEAT_TICK_MS = 100;
/** Goes up in violet smoke. */
const IODINE: readonly number[] = [Chemicals.Iodine, Chemicals.IodineWater];
/** A dose boils away, or burns. */
const DOSE_GONE_MS = 4000;
/** From the surface of a hot liquid to that of a boiling one, a bubble takes so much less with each degree. */
const BUBBLE_MS = 500;
/** A quicker one would not be seen. */
const QUICKEST_BUBBLE_MS = 240;
const TWEEZERS_TIP_PX = 10;
const LUMP_START_Y = -6;

/** The vessel in which things react: with each other, as soon as one more comes in, and with the flame below. */
export class TestTubeScript extends LabItem<TestTube> {
  override readonly kind = EquipmentKind.TestTube;
  private m_chemicals: readonly Chemical[] = [];
  /** Doses of all but lumps: the height of the liquid. */
  private m_dripperCount = 0;
  private m_dropSpeed = 0;
  /** So long the uppermost dose has boiled. */
  private boiledMs = 0;
  private warmth!: TubeHeat;
  /** What has come of the latest reaction and was not shown yet. */
  private formed: Chemical | null = null;
  hasReacted = false;
  private show!: TubeShow;
  private flame!: EthanolFlame;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_EQUIPMENT_MOVE_END, this, this.onEquipmentMoveEnd);
    EventBus.On(EventNames.MVC_RUBBER_DROPPER_OUT, this, this.onRubberDropperOut);
    this.warmth = this.owner.addScript(new TubeHeat());
    this.show = this.owner.addScript(new TubeShow());
    this.flame = this.owner.addScript(
      new EthanolFlame(() => this.m_chemicals.some(({ ID }) => ID === Chemicals.Ethanol)),
    );
    gameClock.loop(HEAT_TICK_MS, this, this.onHeatTick);
  }

  get contents(): readonly Chemical[] {
    return this.m_chemicals;
  }

  get heat(): number {
    return this.warmth.m_heat;
  }

  override placeFor({ kind, m_data }: LabItem): DisplayObject | null {
    const pours = [EquipmentKind.MedicineSpoon, EquipmentKind.RubberDropper, EquipmentKind.Tweezers];
    return m_data && pours.includes(kind) ? this.owner.m_xz : null;
  }

  // ---- Tools

  private onEquipmentMoveEnd(kind: EquipmentKind, tool: DisplayObject, held: Chemical | null): void {
    const reach = kind === EquipmentKind.Tweezers ? tipOf(tool, TWEEZERS_TIP_PX) : areaOf(tool);
    if (!held || !areaOf(this.owner).intersects(reach)) return;
    if (kind === EquipmentKind.MedicineSpoon) {
      this.add(held);
      // It is there at once, but seen when the spoon has come down.
      gameClock.once(2 * MOVE_MS, this, this.checkMask);
    } else if (kind === EquipmentKind.RubberDropper) this.m_dripperComp = tool;
    else if (kind === EquipmentKind.Tweezers) gameClock.once(MOVE_MS, this, this.solidFalling, [held]);
    else return;
    EventBus.Send(EventNames.MVC_CHEMICALS_PUT_BOTTLE, [EquipmentKind.TestTube, this.owner, tool]);
  }

  /** One dose with each squeeze. */
  private onRubberDropperOut(dropper: DisplayObject, chemical: Chemical | null): void {
    if (dropper === this.m_dripperComp && chemical) this.addChemical(chemical);
  }

  private solidFalling(chemical: Chemical): void {
    this.m_dropSpeed = 0;
    this.show.dropLump(LUMP_START_Y, chemical.Colour);
    gameClock.frameLoop(1, this, this.showSolidFalling, [chemical]);
  }

  private showSolidFalling(chemical: Chemical): void {
    const { m_gt } = this.owner;
    this.m_dropSpeed++;
    m_gt.y = Math.min(m_gt.y + this.m_dropSpeed, this.show.top);
    if (m_gt.y < this.show.top) return;
    gameClock.clear(this, this.showSolidFalling);
    this.addChemical(chemical);
  }

  // ---- Contents

  addChemical(chemical: Chemical): void {
    this.add(chemical);
    this.checkMask();
    if (chemical.State === State.Liquid) this.show.swirl(chemical.Colour);
  }

  private add(chemical: Chemical): void {
    const isLiquid = chemical.State === State.Liquid;
    if (isLiquid && this.heat >= HOT && !this.hasLiquid) this.crack();
    if (isLiquid) {
      this.m_chemicals = dissolved(this.m_chemicals);
      this.boiledMs = 0;
    }
    const water = isLiquid ? TableMgr.inst.sys_Chemicals.getData(Chemicals.Water) : undefined;
    this.m_chemicals = [...new Set([...this.m_chemicals, ...(water ? [water] : []), chemical])];
    if (chemical.State !== State.Lump) this.m_dripperCount++;
    if (this.reactionNa()) return;
    // Dry powders lie side by side.
    if (this.hasLiquid) this.become(applyReaction(this.m_chemicals));
    console.log('试管里有', this.m_chemicals.map(({ ID }) => ID).join(' '));
  }

  private become(after: readonly Chemical[]): void {
    if (after !== this.m_chemicals) this.formed = after.at(-1) ?? null;
    this.m_chemicals = after;
  }

  private get powders(): number {
    return this.m_chemicals.filter(({ State: state }) => state === State.Powder).length;
  }

  private get hasLiquid(): boolean {
    return this.m_chemicals.some(({ State: state }) => state === State.Liquid);
  }

  private crack(): void {
    this.owner.m_c2.selectedIndex = 1;
    SoundMgr.instance.playSound('Chemistry/crack');
  }

  /** Sodium goes off in every liquid but ethanol. */
  private reactionNa(): boolean {
    const hasSodium = this.m_chemicals.some(({ ID }) => ID === Chemicals.Sodium);
    const goesOff = ({ ID, State: state }: Chemical) => state === State.Liquid && ID !== Chemicals.Ethanol;
    if (!hasSodium || !this.m_chemicals.some(goesOff)) return false;
    console.log('钠遇水爆炸');
    this.owner.m_gt.visible = false;
    this.owner.m_c2.selectedIndex = 2;
    this.show.burst();
    EventBus.Send(EventNames.MVC_EXPLODE, [this.owner]);
    return true;
  }

  private checkMask(): void {
    const coloursOf = (wanted: number) =>
      this.m_chemicals.flatMap(({ State: state, Colour }) => (state === wanted ? [Colour] : []));
    this.show.fill(this.m_dripperCount, coloursOf(State.Liquid), coloursOf(State.Powder));
    if (!this.m_chemicals.some(({ ID, State: state }) => state === State.Lump && ID !== Chemicals.Water)) {
      this.show.dissolveLump();
    }
    if (this.formed) {
      this.hasReacted = true;
      this.show.react(this.formed);
    }
    this.formed = null;
  }

  // ---- Heat

  private onHeatTick(): void {
    const { heat } = this;
    const { m_boilState } = this.owner;
    const isHot = heat >= HOT && Math.random() * HOTTEST < heat;
    const hasIodine = this.m_chemicals.some(({ ID }) => IODINE.includes(ID));
    if (isHot && hasIodine) this.show.puff('violet');
    this.reactToHeat();
    if (this.hasLiquid) this.boilAway();
    if (!this.hasLiquid) return;
    if (heat >= BOILING) this.flame.light();
    if (heat >= BOILING && m_boilState.selectedIndex !== 2) {
      m_boilState.selectedIndex = 2;
      SoundMgr.instance.playSound('Chemistry/bubbles');
    }
    if (heat < HOT) m_boilState.selectedIndex = 0;
    if (!isHot) return;
    this.show.showBubble(Math.max(QUICKEST_BUBBLE_MS, (HOTTEST - heat) * BUBBLE_MS));
    if (heat >= BOILING) this.show.puff('steam');
  }

  private reactToHeat(): void {
    const after = applyReaction(this.m_chemicals, this.heat);
    if (after === this.m_chemicals) return;
    this.become(after);
    this.checkMask();
  }

  /** Dose by dose; what was dissolved stays. */
  private boilAway(): void {
    if (this.heat < BOILING && !this.flame.burns) return;
    this.boiledMs += HEAT_TICK_MS;
    if (this.boiledMs < DOSE_GONE_MS) return;
    this.boiledMs = 0;
    this.m_dripperCount--;
    if (this.m_dripperCount <= this.powders) {
      this.m_chemicals = dried(this.m_chemicals);
      this.m_dripperCount = this.powders;
      this.owner.m_boilState.selectedIndex = 0;
      this.formed = this.m_chemicals.at(-1) ?? null;
    }
    this.checkMask();
  }
}
