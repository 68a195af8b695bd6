import type { Chemical, Reaction } from '#core/rows/chemistry';
import { TableMgr } from '#core/TableMgr';
import { applyReaction, findReaction } from './applyReaction.ts';
import { boilingResidue, withDissolvedCrystals } from './crystals.ts';
import { ChemicalKind, State } from './kinds.ts';

/** Time until one dose has boiled away or burnt up. */
const DOSE_BOIL_AWAY_MS = 4000;

/** Result of a change in the mixture. */
export interface MixtureOutcome {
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
  private outcome: MixtureOutcome | null = null;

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
  get isExplosive(): boolean {
    const hasReactiveLiquid = this.chemicalsInState(State.Liquid).some(
      ({ ID }) => ID !== ChemicalKind.Ethanol,
    );
    return hasReactiveLiquid && this.hasAnyOf(ChemicalKind.Na);
  }

  /** Returns the colours of all liquids, lumps or powders, as indexes in `colours`. */
  colourPagesOf(state: number): number[] {
    return this.chemicalsInState(state).map(({ Colour }) => Colour);
  }

  private chemicalsInState(wantedState: number): readonly Chemical[] {
    return this.chemicals.filter(({ State: state }) => state === wantedState);
  }

  /** Adds a chemical, which may react with the others. Dry powders don't react with each other. */
  add(chemical: Chemical): void {
    if (chemical.State === State.Liquid) this.addWater();
    this.chemicals = [...new Set([...this.chemicals, chemical])];
    if (chemical.State !== State.Lump) this.doses++;
    this.hadNoReaction = !this.isExplosive;
    if (this.hadNoReaction && this.hasLiquid) this.react();
  }

  /** Every liquid contains water, which dissolves crystals. */
  private addWater(): void {
    const water = TableMgr.inst.sys_Chemicals.getData(ChemicalKind.Water);
    const dissolvedContents = withDissolvedCrystals(this.chemicals);
    this.chemicals = water ? [...dissolvedContents, water] : dissolvedContents;
    this.doseBoilingMs = 0;
  }

  /** Runs the reaction that happens at this heat, or else at room temperature. Returns whether there was one. */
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
    const hasOnlyPowderLeft = this.doses <= this.powderCount;
    if (hasOnlyPowderLeft) this.removeLiquids();
    return true;
  }

  /** Leaves only what doesn't boil away. */
  private removeLiquids(): void {
    this.replaceContents(boilingResidue(this.chemicals));
    this.doses = this.powderCount;
  }

  private get powderCount(): number {
    return this.chemicalsInState(State.Powder).length;
  }

  /** The last chemical counts as the product of the change. */
  private replaceContents(newContents: readonly Chemical[], reaction?: Reaction): void {
    const product = newContents.at(-1);
    this.chemicals = newContents;
    this.hadNoReaction = false;
    this.outcome = product ? { product, reaction } : null;
  }

  /** Returns the result of the latest change, but only once. */
  takeOutcome(): MixtureOutcome | null {
    const { outcome } = this;
    this.outcome = null;
    return outcome;
  }
}
