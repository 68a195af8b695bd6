import type { DisplayObject } from '#engine';
import { Point } from '#engine';
import { GameData } from '#savedata/GameData';
import { petWithId, pictureUrlOf } from './pets.ts';
import { PetFollower } from './ui/GameZaRUD.gen.ts';

const MAX_VISIBLE_PETS = 5;
/** Number of steps between two pets, and between the player and the first pet. */
const STEPS_BETWEEN_PETS = 10;
const PATH_LENGTH_STEPS = (MAX_VISIBLE_PETS + 1) * STEPS_BETWEEN_PETS;
/** A pet counts as left or right of the player, or below, only if it is farther away than this. */
const MIN_SIDE_DISTANCE_PX = 20;
/** Pets that are at least this far above or below the player are not covered by the player. */
const MIN_VISIBLE_DISTANCE_Y_PX = 76;
/** Pets that the player would cover are drawn this far to the side. */
const OFFSET_BESIDE_PLAYER_PX = 52;
/** Pets below the player are drawn farther to the side, so that the life bar doesn't cover them. */
const OFFSET_BESIDE_HP_BAR_PX = 116;
/** Share of the remaining sideways distance that a pet is moved per step of the player. */
const DRAW_OFFSET_SHARE_PER_STEP = 0.1;

/** Remembers the player's path and lets the carried pets follow it. They stop when the player stops. */
export class PetTrail {
  /** The latest position comes first. */
  private readonly path: readonly Point[] = Array.from({ length: PATH_LENGTH_STEPS }, () => new Point());
  private pets: PetFollower[] = [];

  initPath(x: number, y: number): void {
    for (const point of this.path) point.set(x, y);
  }

  /** Replaces the pets on the map with those that the player carries now. */
  showCarriedPets(layer: DisplayObject): void {
    for (const pet of this.pets) pet.dispose();
    const ids = GameData.inst.getZaRUDEqPetIds().slice(0, MAX_VISIBLE_PETS);
    this.pets = ids.map((id, i) => this.addPet(layer, id, i));
  }

  private addPet(layer: DisplayObject, id: number, petIndex: number): PetFollower {
    const pet = layer.addChild(PetFollower.createInstance());
    const startPosition = this.positionAt(petIndex * STEPS_BETWEEN_PETS);
    pet.icon = pictureUrlOf(petWithId(id)?.Icon ?? '');
    pet.position.copyFrom(startPosition);
    pet.drawOffsetX = this.sideOffsetOf(petIndex, startPosition);
    return pet;
  }

  followPath(x: number, y: number): void {
    for (let i = PATH_LENGTH_STEPS - 1; i > 0; i--) this.positionAt(i).copyFrom(this.positionAt(i - 1));
    this.positionAt(0).set(x, y);
    for (const [i, pet] of this.pets.entries()) this.movePet(pet, i);
  }

  /** Moves a pet along the player's path. If the player would cover it there, it is slowly drawn to the side. */
  private movePet(pet: PetFollower, petIndex: number): void {
    const pathIndex = (petIndex + 1) * STEPS_BETWEEN_PETS;
    const position = this.positionAt(pathIndex);
    const previousPosition = this.positionAt(pathIndex + 1);
    pet.position.copyFrom(position);
    turnPet(pet, position.x > previousPosition.x ? 'right' : 'left');
    const targetOffset = this.sideOffsetOf(petIndex, position) * pet.scaleX;
    pet.drawOffsetX += (targetOffset - pet.drawOffsetX) * DRAW_OFFSET_SHARE_PER_STEP;
  }

  /** Returns how far to the right of its real position a pet must be drawn, so that the player doesn't cover it. */
  private sideOffsetOf(petIndex: number, position: Point): number {
    const playerPosition = this.positionAt(0);
    const dx = position.x - playerPosition.x;
    const dy = position.y - playerPosition.y;
    const isBelowPlayer = dy > MIN_SIDE_DISTANCE_PX;
    const visibleDistance = isBelowPlayer ? OFFSET_BESIDE_HP_BAR_PX : OFFSET_BESIDE_PLAYER_PX;
    const isCovered = Math.abs(dx) < visibleDistance && Math.abs(dy) < MIN_VISIBLE_DISTANCE_Y_PX;
    return isCovered ? placeBesidePlayer(petIndex, dx) * visibleDistance - dx : 0;
  }

  private positionAt(pathIndex: number): Point {
    return this.path[pathIndex]!;
  }
}

/** Turns a pet, but draws it at the same place as before. Its offset is mirrored together with its picture. */
function turnPet(pet: PetFollower, direction: 'left' | 'right'): void {
  // The pictures of pets face left.
  const scaleX = direction === 'left' ? 1 : -1;
  if (scaleX !== pet.scaleX) pet.drawOffsetX *= -1;
  pet.scaleX = scaleX;
}

/** Returns 1 for the first place to the right of the player, -2 for the second place to the left, and so on. */
function placeBesidePlayer(petIndex: number, dx: number): number {
  const alternatingSide = petIndex % 2 ? 1 : -1;
  const side = Math.abs(dx) > MIN_SIDE_DISTANCE_PX ? Math.sign(dx) : alternatingSide;
  return side * Math.ceil((petIndex + 1) / 2);
}
