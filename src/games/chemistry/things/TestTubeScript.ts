/*
 * Holds the mixture of one tube and turns what happens to it into pictures, sounds, tips and
 * events. Tools arrive through EventBus: a spoon adds its powder at once, tweezers let a lump fall
 * first, and a dropper is remembered so that its later squeezes count. Besides that, a clock tick
 * every 100 ms lets heat drive reactions, boiling, bubbles and puffs. Both paths meet in
 * showContents, which redraws the filling and reports any outcome.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { ChemicalKind, EquipmentKind, HOTTEST, State } from '../kinds.ts';
import { Mixture } from '../Mixture.ts';
import { Silence } from '../Silence.ts';
import { areaOf, tipOf } from '../table/areas.ts';
import type { TestTube } from '../ui/GameChemistry.gen.ts';
import { EthanolFlame } from './EthanolFlame.ts';
import { LabItem } from './LabItem.ts';
import { MOVE_MS } from './LabTool.ts';
import { TubeHeat } from './TubeHeat.ts';
import { TubeShow } from './TubeShow.ts';

/** From here on glass cracks under a cold liquid, and gas rises in a hot one. */
const HOT = 5;
const BOILING = 9;
const HEAT_TICK_MS = 100;
/** From the surface of a hot liquid to that of a boiling one, a bubble takes so much less with each degree. */
const BUBBLE_MS = 500;
/** A quicker one would not be seen. */
const QUICKEST_BUBBLE_MS = 240;
const TWEEZERS_TIP_PX = 10;

/** The vessel in which things react. It takes them from the tools, and tells and shows what its mixture does. */
export class TestTubeScript extends LabItem<TestTube> {
  override readonly kind = EquipmentKind.TestTube;
  protected override readonly headRoom = 50;
  hasReacted = false;
  private readonly mixture = new Mixture();
  private readonly silence = new Silence();
  private warmth!: TubeHeat;
  private show!: TubeShow;
  private flame!: EthanolFlame;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_EQUIPMENT_MOVE_END, this, this.onEquipmentMoveEnd);
    EventBus.On(EventNames.MVC_RUBBER_DROPPER_OUT, this, this.onRubberDropperOut);
    this.warmth = this.owner.addScript(new TubeHeat());
    this.show = this.owner.addScript(new TubeShow());
    this.flame = this.owner.addScript(new EthanolFlame(() => this.mixture.has(ChemicalKind.Ethanol)));
    gameClock.loop(HEAT_TICK_MS, this, this.onHeatTick);
  }

  get contents(): readonly Chemical[] {
    return this.mixture.contents;
  }

  /**
   * Valid only after awake, which creates warmth.
   */
  get heat(): number {
    return this.warmth.m_heat;
  }

  override placeFor({ kind, m_data }: LabItem): DisplayObject | null {
    const pours = [EquipmentKind.MedicineSpoon, EquipmentKind.RubberDropper, EquipmentKind.Tweezers];
    return m_data && pours.includes(kind) ? this.owner.m_xz : null;
  }

  // ---- What the tools bring

  private onEquipmentMoveEnd(kind: EquipmentKind, tool: DisplayObject, held: Chemical | null): void {
    // For tweezers only the area at the tip counts, not their whole area. A tool that holds
    // nothing is ignored.
    const reach = kind === EquipmentKind.Tweezers ? tipOf(tool, TWEEZERS_TIP_PX) : areaOf(tool);
    if (!held || !areaOf(this.owner).intersects(reach)) return;
    if (kind === EquipmentKind.MedicineSpoon) {
      this.add(held);
      // It is there at once, but seen when the spoon has come down.
      gameClock.once(2 * MOVE_MS, this, this.showNews, [held]);
    } else if (kind === EquipmentKind.RubberDropper) this.m_dripperComp = tool;
    else if (kind === EquipmentKind.Tweezers) gameClock.once(MOVE_MS, this, this.dropLump, [held]);
    else return;
    EventBus.Send(EventNames.MVC_CHEMICALS_PUT_BOTTLE, [EquipmentKind.TestTube, this.owner, tool]);
  }

  /** One dose with each squeeze. */
  private onRubberDropperOut(dropper: DisplayObject, chemical: Chemical | null): void {
    // A dropper becomes m_dripperComp here only by ending a move over the tube with a load;
    // squeezes of others, and empty ones, add nothing.
    if (dropper === this.m_dripperComp && chemical) this.addChemical(chemical);
  }

  private dropLump(chemical: Chemical): void {
    // The lump joins the mixture only when its fall has ended, so it cannot react in mid-air.
    this.show.dropLump(chemical.Colour, () => this.addChemical(chemical));
  }

  addChemical(chemical: Chemical): void {
    this.add(chemical);
    this.showNews(chemical);
  }

  /** What has just come in, and what comes of it. */
  private showNews({ State: state, Colour }: Chemical): void {
    const { show, mixture, silence } = this;
    this.showContents();
    if (state === State.Liquid) show.swirl(Colour);
    if (state === State.Powder) show.sprinkle(Colour);
    const words = mixture.isStill && silence.wordsFor(mixture.contents);
    if (words) Tips.showTips(words);
  }

  private add(chemical: Chemical): void {
    const { mixture } = this;
    // Checked before mixture.add, or the new liquid would already count. At heat 5 the first
    // liquid cracks the glass, while a second one does not.
    if (chemical.State === State.Liquid && this.heat >= HOT && !mixture.hasLiquid) this.crack();
    mixture.add(chemical);
    if (mixture.goesOff) this.explode();
    else console.log('试管里有', mixture.contents.map(({ ID }) => ID).join(' '));
  }

  private crack(): void {
    this.owner.m_c2.selectedIndex = 1;
    SoundMgr.instance.playSound('Chemistry/crack');
  }

  private explode(): void {
    console.log('钠遇水爆炸');
    Tips.showTips('钠遇水会爆炸！');
    this.owner.m_gt.visible = false;
    this.owner.m_c2.selectedIndex = 2;
    this.show.burst();
    EventBus.Send(EventNames.MVC_EXPLODE, [this.owner]);
  }

  private showContents(): void {
    const { mixture, show } = this;
    show.fill(mixture.doses, mixture.coloursOf(State.Liquid), mixture.coloursOf(State.Powder));
    if (!mixture.hasLump) show.dissolveLump();
    // Without an outcome only the filling is redrawn. An outcome that has no reaction is announced
    // as a tube boiled dry.
    const outcome = mixture.takeOutcome();
    if (!outcome) return;
    this.hasReacted = true;
    show.react(outcome);
    Tips.showTips(outcome.reaction?.Name ?? '煮干了');
  }

  // ---- Over a flame

  private onHeatTick(): void {
    const { heat, mixture, flame, show } = this;
    const { m_boilState } = this.owner;
    // Never true below 5; from there on the chance in each tick is heat / HOTTEST, so bubbles and
    // puffs come at random, and more often as the tube gets hotter.
    const isHot = heat >= HOT && Math.random() * HOTTEST < heat;
    if (isHot && mixture.has(ChemicalKind.I2, ChemicalKind.IodineWater)) show.puff('violet');
    if (mixture.react(heat)) this.showContents();
    // Burning ethanol keeps the liquid boiling even when heat is below 9.
    const boils = mixture.hasLiquid && (heat >= BOILING || flame.burns);
    if (boils && mixture.boil(HEAT_TICK_MS)) this.showContents();
    // hasLiquid is read again because boil may have used up the last of it.
    if (heat < HOT || !mixture.hasLiquid) m_boilState.selectedIndex = 0;
    if (!mixture.hasLiquid) return;
    if (heat >= BOILING) flame.light();
    // Page 2 also marks that the sound has been played. If heat falls from 9 to 7 and climbs back,
    // it stays silent; the page returns to 0 only below 5 or without liquid, and then the next
    // boiling is heard again.
    if (heat >= BOILING && m_boilState.selectedIndex !== 2) {
      m_boilState.selectedIndex = 2;
      SoundMgr.instance.playSound('Chemistry/bubbles');
    }
    if (!isHot) return;
    // One degree below HOTTEST gives 500 ms, two give 1000; at HOTTEST the product is 0, and 240
    // is used.
    show.showBubble(Math.max(QUICKEST_BUBBLE_MS, (HOTTEST - heat) * BUBBLE_MS));
    if (heat >= BOILING) show.puff('steam');
  }
}
