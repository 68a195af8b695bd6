import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { applyReaction, reactionIn } from './applyReaction.ts';
import { dissolved, dried } from './crystals.ts';
import { ChemicalKind, State } from './kinds.ts';

/** A dose boils away, or burns. */
const DOSE_GONE_MS = 4000;

/** What has come of a change. */
export interface Outcome {
  readonly formed: Chemical;
  /** Unless it has only dried. */
  readonly reaction?: Reaction;
}

/** What is in a vessel, and what becomes of it: when one more thing comes in, and in the heat. */
export class Mixture {
  /** All but lumps: so high it stands. */
  doses = 0;
  /** Whether nothing has happened since the latest thing came in. */
  isStill = true;
  private chemicals: readonly Chemical[] = [];
  /** So long the uppermost dose has boiled. */
  private boiledMs = 0;
  /** What has come of the latest change, until somebody asks for it. */
  private outcome: Outcome | null = null;

  get contents(): readonly Chemical[] {
    return this.chemicals;
  }

  has(...ids: readonly number[]): boolean {
    return this.chemicals.some(({ ID }) => ids.includes(ID));
  }

  get hasLiquid(): boolean {
    return this.ofState(State.Liquid).length > 0;
  }

  /** Water, which comes with every solution, counts as one in the table. */
  get hasLump(): boolean {
    return this.ofState(State.Lump).some(({ ID }) => ID !== ChemicalKind.Water);
  }

  /** Sodium does, in every liquid but ethanol. */
  get goesOff(): boolean {
    return (
      this.has(ChemicalKind.Na) && this.ofState(State.Liquid).some(({ ID }) => ID !== ChemicalKind.Ethanol)
    );
  }

  coloursOf(state: number): number[] {
    return this.ofState(state).map(({ Colour }) => Colour);
  }

  private ofState(wanted: number): readonly Chemical[] {
    return this.chemicals.filter(({ State: state }) => state === wanted);
  }

  /** With every liquid comes water, which dissolves crystals. Dry powders lie side by side. */
  add(chemical: Chemical): void {
    const isLiquid = chemical.State === State.Liquid;
    const water = isLiquid ? TableMgr.inst.sys_Chemicals.getData(ChemicalKind.Water) : undefined;
    const before = isLiquid ? dissolved(this.chemicals) : this.chemicals;
    if (isLiquid) this.boiledMs = 0;
    this.chemicals = [...new Set([...before, ...(water ? [water] : []), chemical])];
    if (chemical.State !== State.Lump) this.doses++;
    this.isStill = !this.goesOff;
    if (this.hasLiquid && this.isStill) this.react();
  }

  /** By itself, or in such a heat. Tells whether anything has changed. */
  react(heat?: number): boolean {
    const reaction = reactionIn(this.chemicals, heat);
    if (reaction) this.become(applyReaction(this.chemicals, reaction), reaction);
    return reaction !== undefined;
  }

  /** Dose by dose it goes; what was dissolved stays. Tells whether a dose is gone. */
  boil(ms: number): boolean {
    this.boiledMs += ms;
    if (this.boiledMs < DOSE_GONE_MS) return false;
    this.boiledMs = 0;
    this.doses--;
    const powders = this.ofState(State.Powder).length;
    if (this.doses <= powders) this.dry();
    return true;
  }

  private dry(): void {
    this.become(dried(this.chemicals));
    this.doses = this.ofState(State.Powder).length;
  }

  private become(after: readonly Chemical[], reaction?: Reaction): void {
    const formed = after.at(-1);
    this.isStill = false;
    this.outcome = formed ? { formed, reaction } : null;
    this.chemicals = after;
  }

  /** Tells once what has come of the latest change. */
  takeOutcome(): Outcome | null {
    const { outcome } = this;
    this.outcome = null;
    return outcome;
  }
}
