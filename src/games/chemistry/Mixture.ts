import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { applyReaction, findReaction } from './applyReaction.ts';
import { boilingResidue, withDissolvedCrystals } from './crystals.ts';
import { ChemicalKind, State } from './kinds.ts';

/** Time until one dose has boiled away or burnt up. */
const DOSE_BOIL_AWAY_MS = 4000;

/** Result of a change in the mixture. */
export interface Outcome {
  readonly product: Chemical;
  /** Missing if the mixture has only boiled dry. */
  readonly reaction?: Reaction;
}

/** The chemicals in a vessel. They react when another chemical is added and when the vessel is heated. */
export class Mixture {
  /** Doses of liquid and powder, which determine the filling height. Lumps don't count. */
  doses = 0;
  /** Whether the latest addition caused no reaction. */
  isUnchanged = true;
  private chemicals: readonly Chemical[] = [];
  /** How long the current dose has been boiling. */
  private doseBoiledMs = 0;
  /** Result of the latest change, until `takeOutcome` is called. */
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

  /** The table lists the water of a solution as a lump, so it is excluded here. */
  get hasLump(): boolean {
    return this.withState(State.Lump).some(({ ID }) => ID !== ChemicalKind.Water);
  }

  /** Sodium explodes in every liquid except ethanol. */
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

  /** Adds water together with every liquid. The water dissolves crystals; dry powders don't react with each other. */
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

  /**
   * Runs the reaction that happens at this heat, or without `heat` at room temperature. Returns whether there was one.
   */
  react(heat?: number): boolean {
    const reaction = findReaction(this.chemicals, heat);
    if (reaction) this.replaceContents(applyReaction(this.chemicals, reaction), reaction);
    return reaction !== undefined;
  }

  /** Boils the liquid away dose by dose; dissolved substances remain. Returns whether a dose has just disappeared. */
  boil(ms: number): boolean {
    this.doseBoiledMs += ms;
    if (this.doseBoiledMs < DOSE_BOIL_AWAY_MS) return false;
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

  /** Returns the result of the latest change, but only once. */
  takeOutcome(): Outcome | null {
    const { outcome } = this;
    this.outcome = null;
    return outcome;
  }
}
