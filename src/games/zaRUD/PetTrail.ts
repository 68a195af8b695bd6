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
    this.pets = ids.map((id, i) => {
      const pet = layer.addChild(PetFollower.createInstance());
      pet.icon = pictureUrlOf(petWithId(id)?.Icon ?? '');
      // As soon as the player walks on, `movePet()` puts the pets one place farther back.
      const position = this.positionAt(i * STEPS_BETWEEN_PETS);
      pet.position.copyFrom(position);
      pet.drawOffsetX = this.sideOffsetOf(i, position);
      return pet;
    });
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
    const isWalkingRight = position.x > previousPosition.x;
    pet.position.copyFrom(position);

    // Unlike `drawOffsetX`, these offsets are not mirrored when the pet turns.
    const oldOffsetToRight = pet.drawOffsetX * pet.scaleX;
    const missingOffset = this.sideOffsetOf(petIndex, position) - oldOffsetToRight;
    const newOffsetToRight = oldOffsetToRight + missingOffset * DRAW_OFFSET_SHARE_PER_STEP;
    // The pictures of pets face left.
    pet.scaleX = isWalkingRight ? -1 : 1;
    pet.drawOffsetX = newOffsetToRight * pet.scaleX;
  }

  /** Returns how far to the right of its real position a pet must be drawn, so that the player doesn't cover it. */
  private sideOffsetOf(petIndex: number, position: Point): number {
    const playerPosition = this.positionAt(0);
    const dx = position.x - playerPosition.x;
    const dy = position.y - playerPosition.y;
    const isBelowPlayer = dy > MIN_SIDE_DISTANCE_PX;
    const visibleDistance = isBelowPlayer ? OFFSET_BESIDE_HP_BAR_PX : OFFSET_BESIDE_PLAYER_PX;
    const isCovered = Math.abs(dx) < visibleDistance && Math.abs(dy) < MIN_VISIBLE_DISTANCE_Y_PX;
    if (!isCovered) return 0;

    // Pets that are neither left nor right of the player go to both sides in turn, each pair farther out.
    const alternatingSide = petIndex % 2 ? 1 : -1;
    const side = Math.abs(dx) > MIN_SIDE_DISTANCE_PX ? Math.sign(dx) : alternatingSide;
    const pairNumber = Math.ceil((petIndex + 1) / 2);
    const visibleDx = side * pairNumber * visibleDistance;
    return visibleDx - dx;
  }

  private positionAt(pathIndex: number): Point {
    return this.path[pathIndex]!;
  }
}
