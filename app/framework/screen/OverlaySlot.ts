import type { ArgsOf, ChildView, ViewClass, ViewContainer } from './ViewContainer';

interface Shown<View> {
  question?: unknown;
  view?: View;
}

/** The place of a screen's one sheet, or of its one dialog layer. */
export class OverlaySlot<View extends ChildView> {
  private open: Shown<View> | undefined;
  private readonly waiting: { question: unknown; show: () => void }[] = [];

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

  /** While another one is open, a question waits for its turn; anything else answers nothing. */
  async show(args: ArgsOf<View>, question?: unknown): Promise<View | undefined> {
    if (!this.open) return this.mount(args, question);
    const isAsked = [this.open, ...this.waiting].some((other) => other.question === question);
    if (question === undefined || isAsked) return undefined;
    return new Promise((resolve) => {
      this.waiting.push({ question, show: () => resolve(this.mount(args, question)) });
    });
  }

  private async mount(args: ArgsOf<View>, question: unknown): Promise<View | undefined> {
    const mine: Shown<View> = { question };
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
    // What the answer itself leads to comes first.
    void Promise.resolve().then(() => this.open ?? this.waiting.shift()?.show());
    return view;
  }

  /** Nobody answers any more, nor is asked what has waited. Answers whether something was open. */
  clear(): boolean {
    this.waiting.length = 0;
    const wasTaken = this.isTaken;
    if (wasTaken) this.remove(this.take());
    return wasTaken;
  }

  remove(view: View | undefined): void {
    if (view) this.container()?.removeChild(view);
  }
}
