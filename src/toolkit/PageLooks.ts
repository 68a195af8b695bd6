import type { DisplayObject } from '#engine';
import type { Controller } from './Controller.ts';
import { applyLook, keysOf, lookOf } from './look.ts';
import type { Look } from './PackageData.ts';

type Pages = Readonly<Record<string, Look>>;

/**
 * Changes a part with the pages of one controller. What code changes on a page is remembered for it: a text
 * that was set while "sold" was selected is there again when "sold" comes back.
 *
 * Pages hide a part beside its own `visible`, so that neither undoes the other.
 */
export class PageLooks {
  private readonly keys: readonly (keyof Look)[];
  private readonly seen = new Map<string, Look>();

  constructor(
    private readonly part: DisplayObject,
    private readonly controller: Controller,
    private readonly pages: Pages,
    private readonly onShownChange: () => void,
  ) {
    const keys = new Set(Object.values(pages).flatMap(keysOf));
    keys.delete('visible');
    this.keys = [...keys];
    const first = lookOf(part, this.keys);
    for (const page of controller.pages) this.seen.set(page, { ...first, ...this.lookOn(page) });
    applyLook(part, this.seen.get(controller.selectedPage) ?? {});
    controller.onChange(this, this.turn);
  }

  /** Whether the selected page shows the part. */
  get shows(): boolean {
    return this.pages[this.controller.selectedPage]?.visible ?? true;
  }

  private turn(_controller: Controller, before: number): void {
    if (this.part.disposed) return;
    this.seen.set(this.controller.pages[before] ?? '', lookOf(this.part, this.keys));
    applyLook(this.part, this.seen.get(this.controller.selectedPage) ?? {});
    this.onShownChange();
  }

  private lookOn(page: string): Look {
    const { visible: _, ...look } = this.pages[page] ?? {};
    return look;
  }
}
