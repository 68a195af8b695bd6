import type { DisplayObject } from '#engine';
import { Point } from '#engine';
import { GameData } from '#savedata/GameData';
import { MIN_TURN_DISTANCE_PX } from '#shell/map/AvoidHeroOverlap';
import { petOf, pictureOf } from './pets.ts';
import { PetFollower } from './ui/GameZaRUD.gen.ts';

const MOST_PETS = 5;
/** So many steps each of them is behind the one before, and the first one behind him. */
const APART = 10;
const LENGTH = (MOST_PETS + 1) * APART;
/** Nobody hides a pet that is so far above or below him, in pixels. */
const CLEAR_Y = 76;
/** The others are seen so far beside him, and those below him so far beside the bar of his life. */
const [BESIDE_HIM, BESIDE_LIFE] = [52, 116];
/** So much of the way aside, and back, it takes in each step that he walks. */
const PACE = 0.1;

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
      const place = this.at(i * APART);
      pet.position.copyFrom(place);
      pet.drawOffsetX = this.asideOf(i, place);
      return pet;
    });
  }

  followPath(x: number, y: number): void {
    for (let i = LENGTH - 1; i > 0; i--) this.at(i).copyFrom(this.at(i - 1));
    this.at(0).set(x, y);
    this.pets.forEach((pet, i) => {
      const here = (i + 1) * APART;
      const place = this.at(here);
      pet.position.copyFrom(place);
      const before = pet.drawOffsetX * pet.scaleX;
      const aside = before + (this.asideOf(i, place) - before) * PACE;
      pet.scaleX = this.at(here + 1).x - place.x >= 0 ? 1 : -1;
      pet.drawOffsetX = aside * pet.scaleX;
    });
  }

  /** So far beside its place a pet is drawn that he would hide, with more room for each further one. */
  private asideOf(i: number, place: Point): number {
    const { x, y } = this.at(0);
    const [dx, dy] = [place.x - x, place.y - y];
    const beside = dy > MIN_TURN_DISTANCE_PX ? BESIDE_LIFE : BESIDE_HIM;
    if (Math.abs(dx) >= beside || Math.abs(dy) >= CLEAR_Y) return 0;
    const ownSide = i % 2 ? 1 : -1;
    const side = Math.abs(dx) > MIN_TURN_DISTANCE_PX ? Math.sign(dx) : ownSide;
    return side * Math.ceil((i + 1) / 2) * beside - dx;
  }

  private at(i: number): Point {
    return this.path[i]!;
  }
}
