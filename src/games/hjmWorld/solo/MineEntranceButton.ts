import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { overlap } from '#shell/map/boxes';
import type { World } from '../world/World.ts';

/** A button that is there while the player stands at a mine, and takes him down. */
export class MineEntranceButton extends Script<DisplayObject> {
  private readonly entrances: readonly Box[];
  /** 1 to 3; 0 where there is none. */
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
    const [player] = this.world.players;
    const playerArea = player?.boundsInParent();
    this.mapId = playerArea ? this.entrances.findIndex((entrance) => overlap(entrance, playerArea)) + 1 : 0;
    this.owner.visible = this.mapId > 0;
  }
}
