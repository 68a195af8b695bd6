import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { applyReaction, findReaction } from './applyReaction.ts';
import { boilingResidue, withDissolvedCrystals } from './crystals.ts';
import { ChemicalKind, State } from './kinds.ts';

/** A dose boils away, or burns. */
const DOSE_BOIL_MS = 4000;

/** What has come of a change. */
export interface Outcome {
  readonly product: Chemical;
  /** Unless it has only dried. */
  readonly reaction?: Reaction;
}

/** What is in a vessel, and what becomes of it: when one more thing comes in, and in the heat. */
export class Mixture {
  /** All but lumps: so high it stands. */
  doses = 0;
  /** Whether nothing has happened since the latest thing came in. */
  isUnchanged = true;
  private chemicals: readonly Chemical[] = [];
  /** So long the uppermost dose has boiled. */
  private doseBoiledMs = 0;
  /** What has come of the latest change, until somebody asks for it. */
  private outcome: Outcome | null = null;

  get contents(): readonly Chemical[] {
    return this.chemicals;
  }

  has(...ids: readonly number[]): boolean {
    return this.chemicals.some(({ ID }) => ids.includes(ID));
  }

  get hasLiquid(): boolean {
    return this.withState(State.Liquid).length > 0;
  }

  /** Water, which comes with every solution, counts as one in the table. */
  get hasLump(): boolean {
    return this.withState(State.Lump).some(({ ID }) => ID !== ChemicalKind.Water);
  }

  /** Sodium does, in every liquid but ethanol. */
  get explodes(): boolean {
    return (
      this.has(ChemicalKind.Na) && this.withState(State.Liquid).some(({ ID }) => ID !== ChemicalKind.Ethanol)
    );
  }

  coloursOf(state: number): number[] {
    return this.withState(state).map(({ Colour }) => Colour);
  }

  private withState(wantedState: number): readonly Chemical[] {
    return this.chemicals.filter(({ State: state }) => state === wantedState);
  }

  /** With every liquid comes water, which dissolves crystals. Dry powders lie side by side. */
  add(chemical: Chemical): void {
    const isLiquid = chemical.State === State.Liquid;
    const water = isLiquid ? TableMgr.inst.sys_Chemicals.getData(ChemicalKind.Water) : undefined;
    const contentsBefore = isLiquid ? withDissolvedCrystals(this.chemicals) : this.chemicals;
    if (isLiquid) this.doseBoiledMs = 0;
    this.chemicals = [...new Set([...contentsBefore, ...(water ? [water] : []), chemical])];
    if (chemical.State !== State.Lump) this.doses++;
    this.isUnchanged = !this.explodes;
    if (this.hasLiquid && this.isUnchanged) this.react();
  }

  /** By itself, or in such a heat. Tells whether anything has changed. */
  react(heat?: number): boolean {
    const reaction = findReaction(this.chemicals, heat);
    if (reaction) this.replaceContents(applyReaction(this.chemicals, reaction), reaction);
    return reaction !== undefined;
  }

  /** Dose by dose it goes; what was dissolved stays. Tells whether a dose is gone. */
  boil(ms: number): boolean {
    this.doseBoiledMs += ms;
    if (this.doseBoiledMs < DOSE_BOIL_MS) return false;
    this.doseBoiledMs = 0;
    this.doses--;
    const powderCount = this.withState(State.Powder).length;
    if (this.doses <= powderCount) this.dryOut();
    return true;
  }

  private dryOut(): void {
    this.replaceContents(boilingResidue(this.chemicals));
    this.doses = this.withState(State.Powder).length;
  }

  private replaceContents(newContents: readonly Chemical[], reaction?: Reaction): void {
    const formed = newContents.at(-1);
    this.isUnchanged = false;
    this.outcome = formed ? { product: formed, reaction } : null;
    this.chemicals = newContents;
  }

  /** Tells once what has come of the latest change. */
  takeOutcome(): Outcome | null {
    const { outcome } = this;
    this.outcome = null;
    return outcome;
  }
}
