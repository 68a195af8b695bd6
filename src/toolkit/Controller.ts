import { Dispatcher } from '#engine';

/** Hears of a change: the controller has its new page already. */
export type PageListener = (controller: Controller, before: number) => unknown;

/** A component's state by pages, one of which is selected. */
export class Controller {
  private index = 0;
  private readonly events = new Dispatcher();

  constructor(
    readonly name: string,
    readonly pages: readonly string[],
  ) {}

  get selectedIndex(): number {
    return this.index;
  }
  /** A page that does not exist changes nothing. */
  set selectedIndex(index: number) {
    if (index === this.index || this.pages[index] === undefined) return;
    const before = this.index;
    this.index = index;
    this.events.send('change', [this, before]);
  }

  get selectedPage(): string {
    return this.pages[this.index] ?? '';
  }
  set selectedPage(page: string) {
    this.selectedIndex = this.pages.indexOf(page);
  }

  /** Calls after each real change, whoever made it, with the index of the page before. */
  onChange(caller: object | null, listener: PageListener): void {
    this.events.on('change', caller, listener);
  }
}
