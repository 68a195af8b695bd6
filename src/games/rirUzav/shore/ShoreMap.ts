import type { Box } from '#engine';
import { areasNamed, overlap } from '#shell/map/boxes';
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';

/**
 * A place on a map where the player can do something. In the map component, the areas have the same names in lower
 * case.
 */
export type Zone = 'Car' | 'Exchange' | 'Skin' | 'She';
const allZones: readonly Zone[] = ['Car', 'Exchange', 'Skin', 'She'];

/** A map. The names of its parts mark walls, the water and the zones; all other parts are scenery. */
export class ShoreMap {
  readonly view: Component;
  readonly walls: readonly Box[];
  private readonly water: Box | undefined;
  private readonly zoneAreas: readonly (readonly [Zone, Box | undefined])[];

  constructor(id: number) {
    const view = UIHelper.getComp('GameRirUzav', `Map${id}`);
    if (!view) throw new Error(`there is no map ${id}`);
    this.view = view;
    this.walls = areasNamed(view, 'wall');
    this.water = this.areaOf('water');
    this.zoneAreas = allZones.map((zone) => [zone, this.areaOf(zone.toLowerCase())]);
  }

  /** The player starts in front of the car. */
  get startPosition(): { x: number; y: number } {
    const { x, y, width, height } = this.areaOf('car') ?? this.view;
    return { x: x + width / 2, y: y + height };
  }

  isAtWater(body: Box): boolean {
    return this.water !== undefined && overlap(this.water, body);
  }

  zoneAt(body: Box): Zone | null {
    return this.zoneAreas.find(([, area]) => area && overlap(area, body))?.[0] ?? null;
  }

  private areaOf(name: string): Box | undefined {
    return this.view.getChild(name)?.boundsInParent();
  }
}
