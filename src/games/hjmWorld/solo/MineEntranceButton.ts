import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { overlap } from '#shell/map/boxes';
import type { World } from '../world/World.ts';

/** Shows a button while the player is at the entrance of a mine. */
export class MineEntranceButton extends Script<DisplayObject> {
  private readonly entrances: readonly Box[];
  /** 1 to 3, or 0 if the player isn't at an entrance. */
  private mapId = 0;

  constructor(
    private readonly world: World,
    private readonly enterMine: (mapId: number) => void,
  ) {
    super();
    this.entrances = world.mineEntrances;
  }

  override awake(): void {
    this.owner.addScript(new ButtonKey('L'));
    this.owner.onClick = () => this.enterMine(this.mapId);
  }

  override update(): void {
    this.mapId = this.findMineAtPlayer();
    this.owner.visible = this.mapId > 0;
  }

  private findMineAtPlayer(): number {
    const playerArea = this.world.players[0]?.boundsInParent();
    if (!playerArea) return 0;
    return this.entrances.findIndex((entrance) => overlap(entrance, playerArea)) + 1;
  }
}
