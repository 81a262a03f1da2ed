import type { ArgsOf, ChildView, ViewClass, ViewContainer } from './ViewContainer';

/** The place of a screen's one sheet, or of its one dialog layer. */
export class OverlaySlot<View extends ChildView> {
  private open: { view?: View } | undefined;

  constructor(
    private readonly viewClass: ViewClass<View>,
    private readonly container: () => ViewContainer | null | undefined,
    /** The place was taken or has become free. */
    private readonly onChange: () => void,
  ) {}

  get isTaken(): boolean {
    return this.open !== undefined;
  }

  get view(): View | undefined {
    return this.open?.view;
  }

  /** Answers nothing while another one is open. */
  async show(args: ArgsOf<View>): Promise<View | undefined> {
    if (this.open) return undefined;
    const mine: { view?: View } = {};
    this.open = mine;
    this.onChange();
    const view = await this.container()?.addChild(this.viewClass, args);
    if (this.open === mine) {
      mine.view = view;
      return view;
    }
    // It was closed before it was drawn.
    this.remove(view);
    return undefined;
  }

  /** Frees the place at once, so that the next one can open while this one is still leaving. */
  take(): View | undefined {
    const view = this.open?.view;
    this.open = undefined;
    this.onChange();
    return view;
  }

  remove(view: View | undefined): void {
    if (view) this.container()?.removeChild(view);
  }
}
