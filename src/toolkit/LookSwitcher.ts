import type { DisplayObject } from '#engine';
import type { Controller } from './Controller.ts';
import { applyLook, definedLookKeys, lookOf } from './look.ts';
import type { Look } from './PackageData.ts';

type LookChangesByPage = Readonly<Record<string, Look>>;

/**
 * Gives a part a different look on each page of a controller. Remembers what code has changed on each page: a text that
 * was set while the page "sold" was selected appears again whenever "sold" is selected.
 *
 * A page that hides the part doesn't change `visible`, which belongs to the code of the game.
 */
export class LookSwitcher {
  onPageChange: () => void = () => {};
  private readonly changingLookKeys: readonly (keyof Look)[];
  private readonly looksByPage = new Map<string, Look>();

  constructor(
    private readonly part: DisplayObject,
    private readonly controller: Controller,
    private readonly lookChangesByPage: LookChangesByPage,
  ) {
    const keys = new Set(Object.values(lookChangesByPage).flatMap(definedLookKeys));
    keys.delete('visible');
    this.changingLookKeys = [...keys];
    // On each page, the part has its initial look with the changes of this page.
    const initialLook = lookOf(part, this.changingLookKeys);
    for (const page of controller.pages)
      this.looksByPage.set(page, { ...initialLook, ...this.lookWithoutVisibility(page) });
    this.showSelectedPage();
    controller.onChange(this, this.handlePageChange);
  }

  /** Whether the selected page shows the part. */
  get isVisible(): boolean {
    return this.lookChangesByPage[this.controller.selectedPage]?.visible ?? true;
  }

  /** Stores the part's look for the previous page, and gives it that of the selected page. */
  private handlePageChange({ pages }: Controller, previousIndex: number): void {
    if (this.part.disposed) return;
    const previousPage = pages[previousIndex]!;
    const currentLook = lookOf(this.part, this.changingLookKeys);
    this.looksByPage.set(previousPage, currentLook);
    this.showSelectedPage();
    this.onPageChange();
  }

  private showSelectedPage(): void {
    applyLook(this.part, this.looksByPage.get(this.controller.selectedPage) ?? {});
  }

  /** Returns what a page changes. Hiding the part is done by `isVisible` instead. */
  private lookWithoutVisibility(page: string): Look {
    const { visible: _, ...look } = this.lookChangesByPage[page] ?? {};
    return look;
  }
}
