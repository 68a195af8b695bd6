import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { overlap } from '#shell/map/boxes';
import type { Ground } from '../world/Ground.ts';

/** A button that is there while the player stands at a mine, and takes him down. */
export class MineDoor extends Script<DisplayObject> {
  private readonly mines: readonly Box[];
  /** 1 to 3; 0 where there is none. */
  private mine = 0;

  constructor(
    private readonly ground: Ground,
    private readonly goDown: (mapId: number) => void,
  ) {
    super();
    this.mines = ground.mines;
  }

  override awake(): void {
    this.owner.addScript(new ButtonKey('L'));
    this.owner.onClick = () => this.goDown(this.mine);
  }

  override update(): void {
    const [player] = this.ground.players;
    const body = player?.boundsInParent();
    this.mine = body ? this.mines.findIndex((mine) => overlap(mine, body)) + 1 : 0;
    this.owner.visible = this.mine > 0;
  }
}
