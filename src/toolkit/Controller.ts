import { Dispatcher } from '#engine';

/** Called after a page change, with the index of the page that was selected before. */
export type PageChangeListener = (controller: Controller, previousIndex: number) => unknown;

/** Switches a component between named states, its pages. One page is always selected. */
export class Controller {
  private currentIndex = 0;
  private readonly events = new Dispatcher();

  constructor(
    readonly name: string,
    readonly pages: readonly string[],
  ) {}

  get selectedIndex(): number {
    return this.currentIndex;
  }
  /** An index without a page is ignored. */
  set selectedIndex(index: number) {
    if (index === this.currentIndex || this.pages[index] === undefined) return;
    const previousIndex = this.currentIndex;
    this.currentIndex = index;
    this.events.send('change', [this, previousIndex]);
  }

  get selectedPage(): string {
    return this.pages[this.currentIndex] ?? '';
  }
  set selectedPage(page: string) {
    this.selectedIndex = this.pages.indexOf(page);
  }

  /** Calls the listener whenever another page has been selected, by a click or by code. */
  onChange(caller: object | null, listener: PageChangeListener): void {
    this.events.on('change', caller, listener);
  }
}
