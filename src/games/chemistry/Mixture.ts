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
  hadNoReaction = true;
  private chemicals: readonly Chemical[] = [];
  /** How long the current dose has been boiling. */
  private doseBoilingMs = 0;
  /** Result of the latest change, until `takeOutcome` is called. */
  private outcome: Outcome | null = null;

  get contents(): readonly Chemical[] {
    return this.chemicals;
  }

  /** Whether at least one of these chemicals is in the mixture. */
  hasAnyOf(...ids: readonly number[]): boolean {
    return this.chemicals.some(({ ID }) => ids.includes(ID));
  }

  get hasLiquid(): boolean {
    return this.chemicalsInState(State.Liquid).length > 0;
  }

  /** The table lists the water of a solution as a lump, so it is excluded here. */
  get hasLump(): boolean {
    return this.chemicalsInState(State.Lump).some(({ ID }) => ID !== ChemicalKind.Water);
  }

  /** Sodium explodes in every liquid except ethanol. */
  get explodes(): boolean {
    return (
      this.hasAnyOf(ChemicalKind.Na) &&
      this.chemicalsInState(State.Liquid).some(({ ID }) => ID !== ChemicalKind.Ethanol)
    );
  }

  /** Returns the colours of all liquids, lumps or powders, as indexes in `colours`. */
  coloursOf(state: number): number[] {
    return this.chemicalsInState(state).map(({ Colour }) => Colour);
  }

  private chemicalsInState(wantedState: number): readonly Chemical[] {
    return this.chemicals.filter(({ State: state }) => state === wantedState);
  }

  /** Adds water together with every liquid. The water dissolves crystals; dry powders don't react with each other. */
  add(chemical: Chemical): void {
    const isLiquid = chemical.State === State.Liquid;
    const water = isLiquid ? TableMgr.inst.sys_Chemicals.getData(ChemicalKind.Water) : undefined;
    const contentsBefore = isLiquid ? withDissolvedCrystals(this.chemicals) : this.chemicals;
    if (isLiquid) this.doseBoilingMs = 0;
    this.chemicals = [...new Set([...contentsBefore, ...(water ? [water] : []), chemical])];
    if (chemical.State !== State.Lump) this.doses++;
    this.hadNoReaction = !this.explodes;
    if (this.hasLiquid && this.hadNoReaction) this.react();
  }

  /**
   * Runs the reaction that happens at this heat. The default is room temperature. Returns whether there was a
   * reaction.
   */
  react(heat?: number): boolean {
    const reaction = findReaction(this.chemicals, heat);
    if (reaction) this.replaceContents(applyReaction(this.chemicals, reaction), reaction);
    return reaction !== undefined;
  }

  /** Boils the liquid away dose by dose; dissolved substances remain. Returns whether a dose has just disappeared. */
  boil(ms: number): boolean {
    this.doseBoilingMs += ms;
    if (this.doseBoilingMs < DOSE_BOIL_AWAY_MS) return false;
    this.doseBoilingMs = 0;
    this.doses--;
    const powderCount = this.chemicalsInState(State.Powder).length;
    if (this.doses <= powderCount) this.removeLiquids();
    return true;
  }

  /** Leaves only what doesn't boil away. */
  private removeLiquids(): void {
    this.replaceContents(boilingResidue(this.chemicals));
    this.doses = this.chemicalsInState(State.Powder).length;
  }

  private replaceContents(newContents: readonly Chemical[], reaction?: Reaction): void {
    const formed = newContents.at(-1);
    this.hadNoReaction = false;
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
