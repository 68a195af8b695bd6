import type { DisplayObject } from '#engine';
import { Component } from './Component.ts';

/** A component whose `text` and `icon` are shown by its parts named "title" and "icon". */
export class Label extends Component {
  protected get titlePart(): DisplayObject | null {
    return this.getChild('title');
  }

  protected get iconPart(): DisplayObject | null {
    return this.getChild('icon');
  }

  override get text(): string {
    return this.titlePart?.text ?? '';
  }
  override set text(text: string) {
    if (this.titlePart) this.titlePart.text = text;
  }

  override get icon(): string {
    return this.iconPart?.icon ?? '';
  }
  override set icon(url: string) {
    if (this.iconPart) this.iconPart.icon = url;
  }
}
