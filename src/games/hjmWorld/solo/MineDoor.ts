import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { overlap } from '#shell/map/boxes';
import type { World } from '../world/World.ts';

/** A button that is there while the player stands at a mine, and takes him down. */
export class MineDoor extends Script<DisplayObject> {
  private readonly mines: readonly Box[];
  /** 1 to 3; 0 where there is none. */
  private mine = 0;

  constructor(
    private readonly world: World,
    private readonly goDown: (mapId: number) => void,
  ) {
    super();
    this.mines = world.mines;
  }

  override awake(): void {
    this.owner.addScript(new ButtonKey('L'));
    this.owner.onClick = () => this.goDown(this.mine);
  }

  override update(): void {
    const [player] = this.world.players;
    const body = player?.boundsInParent();
    this.mine = body ? this.mines.findIndex((mine) => overlap(mine, body)) + 1 : 0;
    this.owner.visible = this.mine > 0;
  }
}
