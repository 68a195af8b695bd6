import { DisplayObject } from '#engine';

/**
 * Parts of a component that are moved, faded and hidden together. They stay children of the component; the
 * group only passes its own changes on.
 */
export class Group extends DisplayObject {
  readonly members: DisplayObject[] = [];
  /** Tells the component that the members' visibility must be worked out anew. */
  onShownChange: () => void = () => {};

  override get x(): number {
    return super.x;
  }
  override set x(x: number) {
    const by = x - super.x;
    super.x = x;
    for (const member of this.members) member.x += by;
  }

  override get y(): number {
    return super.y;
  }
  override set y(y: number) {
    const by = y - super.y;
    super.y = y;
    for (const member of this.members) member.y += by;
  }

  override get alpha(): number {
    return super.alpha;
  }
  override set alpha(alpha: number) {
    super.alpha = alpha;
    for (const member of this.members ?? []) member.alpha = alpha;
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(visible: boolean) {
    super.visible = visible;
    this.onShownChange?.();
  }

  override moveTo(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }
}
