import type { Box } from '#engine';
import { areasNamedLike, overlap } from '#shell/map/boxes';
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';

/**
 * A place on a map where the player can do something. "She" is Chinese for "snake": the serpent that the player can ride.
 * In the map component, the areas have the same names in lower case.
 */
export type Zone = 'Car' | 'Exchange' | 'Skin' | 'She';
const allZones: readonly Zone[] = ['Car', 'Exchange', 'Skin', 'She'];

/** A map. The names of its parts mark walls, the water and the zones; all other parts are scenery. */
export class ShoreMap {
  readonly mapComponent: Component;
  readonly walls: readonly Box[];
  private readonly waterArea: Box | undefined;
  private readonly zoneAreas: readonly (readonly [Zone, Box | undefined])[];

  constructor(id: number) {
    const mapComponent = UIHelper.getComp('GameRirUzav', `Map${id}`);
    if (!mapComponent) throw new Error(`there is no map ${id}`);
    this.mapComponent = mapComponent;
    this.walls = areasNamedLike(mapComponent, 'wall');
    this.waterArea = this.areaOfPart('water');
    this.zoneAreas = allZones.map((zone) => [zone, this.areaOfPart(zone.toLowerCase())]);
  }

  /** The player starts in front of the car. */
  get playerStartPosition(): { x: number; y: number } {
    const { x, y, width, height } = this.areaOfPart('car') ?? this.mapComponent;
    return { x: x + width / 2, y: y + height };
  }

  isAtWater(body: Box): boolean {
    return this.waterArea !== undefined && overlap(this.waterArea, body);
  }

  zoneAt(body: Box): Zone | null {
    return this.zoneAreas.find(([, area]) => area && overlap(area, body))?.[0] ?? null;
  }

  private areaOfPart(name: string): Box | undefined {
    return this.mapComponent.getChild(name)?.boundsInParent();
  }
}
