import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Chemical } from '#core/rows/chemistry';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { ChemicalKind, EquipmentKind, MAX_HEAT, State } from '../kinds.ts';
import { Mixture } from '../Mixture.ts';
import { NoReactionHint } from '../NoReactionHint.ts';
import { squareAround, stageAreaOf } from '../table/areas.ts';
import type { TestTube } from '../ui/GameChemistry.gen.ts';
import { EthanolFlame } from './EthanolFlame.ts';
import { LabItem } from './LabItem.ts';
import { TOOL_MOVE_MS } from './LabTool.ts';
import { TubeEffects } from './TubeEffects.ts';
import { TubeHeat } from './TubeHeat.ts';

/** From this heat on, the glass cracks if a cold liquid is added. Liquids start to bubble. */
const MIN_HOT_HEAT = 5;
/** From this heat on, liquids boil away. */
const MIN_BOILING_HEAT = 9;
const HEAT_EFFECTS_INTERVAL_MS = 100;
/** Bubbles need less time to reach the surface in a hotter liquid: this much less for each degree. */
const BUBBLE_RISE_MS_PER_DEGREE = 500;
/** Shortest time in which a bubble rises. Faster bubbles would not be visible. */
const MIN_BUBBLE_RISE_MS = 240;
/** The tools that can bring a chemical to the tube. */
const TUBE_TOOLS: readonly EquipmentKind[] = [
  EquipmentKind.MedicineSpoon,
  EquipmentKind.RubberDropper,
  EquipmentKind.Tweezers,
];
/** Size of the area around the tips of the tweezers that has to touch the tube. */
const TWEEZERS_TIP_SIZE_PX = 10;

/** The vessel for reactions. Receives chemicals from the tools and shows what its mixture does. */
export class TestTubeScript extends LabItem<TestTube> {
  override readonly kind = EquipmentKind.TestTube;
  protected override readonly dropperOverhangPx = 50;
  /** Whether the contents have reacted or boiled dry. */
  hasResult = false;
  private readonly mixture = new Mixture();
  private readonly noReactionHint = new NoReactionHint();
  private tubeHeat!: TubeHeat;
  private effects!: TubeEffects;
  private ethanolFlame!: EthanolFlame;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_EQUIPMENT_MOVE_END, this, this.onEquipmentMoveEnd);
    EventBus.On(EventNames.MVC_RUBBER_DROPPER_OUT, this, this.onRubberDropperOut);
    this.tubeHeat = this.owner.addScript(new TubeHeat());
    this.effects = this.owner.addScript(new TubeEffects());
    this.ethanolFlame = this.owner.addScript(
      new EthanolFlame(() => this.mixture.hasAnyOf(ChemicalKind.Ethanol)),
    );
    gameClock.loop(HEAT_EFFECTS_INTERVAL_MS, this, this.onHeatTick);
  }

  get contents(): readonly Chemical[] {
    return this.mixture.contents;
  }

  hasAnyOf(...ids: readonly number[]): boolean {
    return this.mixture.hasAnyOf(...ids);
  }

  get heat(): number {
    return this.tubeHeat.m_heat;
  }

  get mouth(): DisplayObject {
    return this.owner.m_xz;
  }

  override dropTargetFor({ kind, m_data: heldChemical }: LabItem): DisplayObject | null {
    return heldChemical && TUBE_TOOLS.includes(kind) ? this.mouth : null;
  }

  // ---- Chemicals from the tools

  /** The player has released a tool. If it touches this tube, the tube receives the chemical that the tool holds. */
  private onEquipmentMoveEnd(kind: EquipmentKind, tool: DisplayObject, heldChemical: Chemical | null): void {
    if (!heldChemical || !TUBE_TOOLS.includes(kind) || !this.isTouchedBy(tool, kind)) return;
    if (kind === EquipmentKind.MedicineSpoon) this.receivePowder(heldChemical);
    // The lump falls when the tweezers have reached the tube.
    if (kind === EquipmentKind.Tweezers) gameClock.once(TOOL_MOVE_MS, this, this.dropLump, [heldChemical]);
    // The liquid follows when the player squeezes the dropper.
    if (kind === EquipmentKind.RubberDropper) this.m_dripperComp = tool;
    // The event makes the tool move into the tube.
    EventBus.Send(EventNames.MVC_CHEMICALS_PUT_BOTTLE, [EquipmentKind.TestTube, this.owner, tool]);
  }

  private isTouchedBy(tool: DisplayObject, kind: EquipmentKind): boolean {
    const toolArea =
      kind === EquipmentKind.Tweezers ? squareAround(tool, TWEEZERS_TIP_SIZE_PX) : stageAreaOf(tool);
    return stageAreaOf(this.owner).intersects(toolArea);
  }

  /** The mixture changes at once, but the player sees it when the spoon has reached the tube. */
  private receivePowder(powder: Chemical): void {
    this.addToMixture(powder);
    gameClock.once(2 * TOOL_MOVE_MS, this, this.showAddition, [powder]);
  }

  /** Each squeeze of the dropper adds one dose. */
  private onRubberDropperOut(dropper: DisplayObject, chemical: Chemical | null): void {
    if (dropper === this.m_dripperComp && chemical) this.addChemical(chemical);
  }

  private dropLump(chemical: Chemical): void {
    this.effects.dropLump(chemical.Colour, () => this.addChemical(chemical));
  }

  addChemical(chemical: Chemical): void {
    this.addToMixture(chemical);
    this.showAddition(chemical);
  }

  /** Shows the added chemical and what it has caused. */
  private showAddition({ State: state, Colour }: Chemical): void {
    const { effects, mixture, noReactionHint } = this;
    this.updateAfterChange();
    if (state === State.Liquid) effects.showSwirl(Colour);
    if (state === State.Powder) effects.showFallingPowder(Colour);
    const hintText = mixture.hadNoReaction ? noReactionHint.firstTimeTextFor(mixture.contents) : null;
    if (hintText) Tips.showTips(hintText);
  }

  /** Adds a chemical. A cold liquid cracks hot, dry glass, and sodium explodes in most liquids. */
  private addToMixture(chemical: Chemical): void {
    const { mixture } = this;
    const isHotAndDry = this.heat >= MIN_HOT_HEAT && !mixture.hasLiquid;
    if (isHotAndDry && chemical.State === State.Liquid) this.crack();
    mixture.add(chemical);
    if (mixture.isExplosive) this.explode();
    else console.log('试管里有', mixture.contents.map(({ ID }) => ID).join(' '));
  }

  private crack(): void {
    const { m_c2: glassState } = this.owner;
    glassState.selectedPage = 'cracked';
    SoundMgr.instance.playSound('Chemistry/crack');
  }

  private explode(): void {
    console.log('钠遇水爆炸');
    Tips.showTips('钠遇水会爆炸！');
    const { m_gt: lump, m_c2: glassState } = this.owner;
    lump.visible = false;
    glassState.selectedPage = 'burst';
    this.effects.showExplosion();
    EventBus.Send(EventNames.MVC_EXPLODE, [this.owner]);
  }

  /** The mixture has changed: shows its contents and, if they have just reacted or boiled dry, the result. */
  private updateAfterChange(): void {
    const { mixture, effects } = this;
    const liquidPages = mixture.colourPagesOf(State.Liquid);
    effects.showContents(mixture.doses, liquidPages, mixture.colourPagesOf(State.Powder));
    if (!mixture.hasLump) effects.dissolveLump();
    const outcome = mixture.takeOutcome();
    if (!outcome) return;
    this.hasResult = true;
    effects.showReaction(outcome);
    // Without a reaction, the liquid has only boiled away.
    Tips.showTips(outcome.reaction?.Name ?? '煮干了');
  }

  // ---- Heat

  /** Runs everything that heat causes: vapour, reactions, boiling, bubbles and steam. */
  private onHeatTick(): void {
    const { heat } = this;
    // The hotter the tube, the more often it gives off a bubble or vapour.
    const isGasDue = heat >= MIN_HOT_HEAT && Math.random() * MAX_HEAT < heat;
    if (isGasDue) this.showIodineVapour();
    this.heatMixture();
    this.showHeat(isGasDue);
  }

  /** Hot iodine turns to violet vapour, even without a liquid. */
  private showIodineVapour(): void {
    const hasIodine = this.mixture.hasAnyOf(ChemicalKind.I2, ChemicalKind.IodineWater);
    if (hasIodine) this.effects.showSmoke('violet');
  }

  /** Lets the mixture react and boil away. Boiling ethanol catches fire. */
  private heatMixture(): void {
    const { heat, mixture } = this;
    if (mixture.react(heat)) this.updateAfterChange();
    if (this.isBoilingAway && mixture.boil(HEAT_EFFECTS_INTERVAL_MS)) this.updateAfterChange();
    if (heat >= MIN_BOILING_HEAT && mixture.hasLiquid) this.ethanolFlame.ignite();
  }

  /** A hot liquid gives off bubbles. Once it boils, it is shown boiling until it is no longer hot. */
  private showHeat(isBubbleDue: boolean): void {
    const { heat, mixture, owner } = this;
    const isHotLiquid = heat >= MIN_HOT_HEAT && mixture.hasLiquid;
    if (!isHotLiquid) {
      owner.m_boilState.selectedPage = 'calm';
      return;
    }
    if (heat >= MIN_BOILING_HEAT) this.showBoiling();
    if (isBubbleDue) this.showBubble();
  }

  private get isBoilingAway(): boolean {
    const isHotEnough = this.heat >= MIN_BOILING_HEAT || this.ethanolFlame.isBurning;
    return isHotEnough && this.mixture.hasLiquid;
  }

  private showBoiling(): void {
    const { m_boilState } = this.owner;
    if (m_boilState.selectedPage === 'boiling') return;
    m_boilState.selectedPage = 'boiling';
    SoundMgr.instance.playSound('Chemistry/bubbles');
  }

  private showBubble(): void {
    const { heat, effects } = this;
    const riseMs = (MAX_HEAT - heat) * BUBBLE_RISE_MS_PER_DEGREE;
    effects.showBubble(Math.max(MIN_BUBBLE_RISE_MS, riseMs));
    if (heat >= MIN_BOILING_HEAT) effects.showSmoke('steam');
  }
}
