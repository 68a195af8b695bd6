import type { DisplayObject } from '#engine';
import { Point } from '#engine';
import { GameData } from '#savedata/GameData';
import { petOf, pictureOf } from './pets.ts';
import { PetFollower } from './ui/GameZaRUD.gen.ts';

const MOST_PETS = 5;
/** So many steps the first of them is behind him: nobody stands on his pet, whichever way he goes. */
const FIRST = 20;
/** So many steps each of them is behind the one before. */
const APART = 11;
const LENGTH = FIRST + MOST_PETS * APART;
/** So far beside him a pet is drawn that he would hide, with more room for each further one. */
const BESIDE = 52;
/** So much of that is left after each step that he walks. */
const JOINING = 0.9;

/** Where somebody has walked, and his pets on it. They stand when he stands. */
export class PetTrail {
  /** The latest place first. */
  private readonly path: readonly Point[] = Array.from({ length: LENGTH }, () => new Point());
  private pets: PetFollower[] = [];

  initPath(x: number, y: number): void {
    for (const point of this.path) point.set(x, y);
  }

  /** Lets those that are carried now come along, on the layer of their owner. */
  setPet(layer: DisplayObject): void {
    for (const pet of this.pets) pet.dispose();
    const ids = GameData.inst.getZaRUDEqPetIds().slice(0, MOST_PETS);
    this.pets = ids.map((id, i) => {
      const pet = layer.addChild(PetFollower.createInstance());
      pet.icon = pictureOf(petOf(id)?.Icon ?? '');
      const place = this.at(FIRST + i * APART);
      pet.position.copyFrom(place);
      if (place.equals(this.at(0))) pet.aside = (i % 2 ? 1 : -1) * Math.ceil((i + 1) / 2) * BESIDE;
      return pet;
    });
  }

  followPath(x: number, y: number): void {
    for (let i = LENGTH - 1; i > 0; i--) this.at(i).copyFrom(this.at(i - 1));
    this.at(0).set(x, y);
    this.pets.forEach((pet, i) => {
      const here = FIRST + i * APART;
      pet.position.copyFrom(this.at(here));
      const beside = pet.aside * pet.scaleX * JOINING;
      pet.scaleX = this.at(here + 1).x - this.at(here).x >= 0 ? 1 : -1;
      pet.aside = beside * pet.scaleX;
    });
  }

  private at(i: number): Point {
    return this.path[i]!;
  }
}
