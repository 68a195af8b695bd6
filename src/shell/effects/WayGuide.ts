import type { DisplayObject, Rectangle } from '#engine';
import type { Advice } from './Guide.ts';
import { Guide } from './Guide.ts';

/** What to do next, with what to press for it, or where to go. */
export interface Lead {
  readonly words: string;
  readonly press?: DisplayObject | null;
  readonly goal?: Rectangle | null;
}

/** A guide over a map: what is to be done lies somewhere else now and then, and an arrow shows the way to its `goals`. */
export abstract class WayGuide<Panel extends DisplayObject = DisplayObject> extends Guide<Panel> {
  goals: readonly Rectangle[] = [];

  protected abstract lead(): Lead | null;

  protected override advise(): Advice | null {
    const lead = this.lead();
    this.goals = lead?.goal ? [lead.goal] : [];
    return lead && [lead.words, lead.press];
  }
}
