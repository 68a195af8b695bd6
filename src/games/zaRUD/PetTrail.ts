import type { DisplayObject } from '#engine';
import { Point } from '#engine';
import { GameData } from '#savedata/GameData';
import { MIN_TURN_DISTANCE_PX } from '#shell/map/AvoidHeroOverlap';
import { petWithId, pictureUrlOf } from './pets.ts';
import { PetFollower } from './ui/GameZaRUD.gen.ts';

const MAX_VISIBLE_PETS = 5;
/** Number of steps between two pets, and between the player and the first pet. */
const STEPS_BETWEEN_PETS = 10;
const PATH_LENGTH_STEPS = (MAX_VISIBLE_PETS + 1) * STEPS_BETWEEN_PETS;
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
      // New pets appear one place closer to the player than they follow later.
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
    pet.position.copyFrom(position);

    // `drawOffsetX` is mirrored when the pet turns. These offsets are not: they are always positive to the right.
    const oldOffset = pet.drawOffsetX * pet.scaleX;
    const targetOffset = this.sideOffsetOf(petIndex, position);
    const newOffset = oldOffset + (targetOffset - oldOffset) * DRAW_OFFSET_SHARE_PER_STEP;

    // The pictures of pets face left.
    const isWalkingRight = position.x > previousPosition.x;
    pet.scaleX = isWalkingRight ? -1 : 1;
    pet.drawOffsetX = newOffset * pet.scaleX;
  }

  /**
   * Returns how far to draw a pet beside its real position, so that the player doesn't cover it. Later pets are drawn
   * farther out.
   */
  private sideOffsetOf(petIndex: number, position: Point): number {
    const playerPosition = this.positionAt(0);
    const dx = position.x - playerPosition.x;
    const dy = position.y - playerPosition.y;
    const isBelowPlayer = dy > MIN_TURN_DISTANCE_PX;
    const minOffset = isBelowPlayer ? OFFSET_BESIDE_HP_BAR_PX : OFFSET_BESIDE_PLAYER_PX;
    const isCovered = Math.abs(dx) < minOffset && Math.abs(dy) < MIN_VISIBLE_DISTANCE_Y_PX;
    if (!isCovered) return 0;

    // Pets right behind the player go to the left and right in turn.
    const alternatingSide = petIndex % 2 ? 1 : -1;
    const side = Math.abs(dx) > MIN_TURN_DISTANCE_PX ? Math.sign(dx) : alternatingSide;
    const placeOnThisSide = Math.ceil((petIndex + 1) / 2);
    const offsetFromPlayer = side * placeOnThisSide * minOffset;
    return offsetFromPlayer - dx;
  }

  private positionAt(pathIndex: number): Point {
    return this.path[pathIndex]!;
  }
}
