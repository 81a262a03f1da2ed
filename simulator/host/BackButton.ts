import type { Subscription } from '@/framework/host';

type Handler = () => boolean;

/** The phone's back button: the newest handler is asked first. */
export class SimulatedBackButton {
  private readonly handlers: Handler[] = [];

  addListener(handler: Handler): Subscription {
    this.handlers.push(handler);
    return {
      remove: () => {
        const index = this.handlers.lastIndexOf(handler);
        if (index >= 0) this.handlers.splice(index, 1);
      },
    };
  }

  /** Answers whether a page has used the press up. */
  press(): boolean {
    return [...this.handlers].reverse().some((handler) => handler());
  }
}
