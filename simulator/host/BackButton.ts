import type { Subscription } from '@/framework/host';
import type { PhoneState } from '../phone/PhoneState';

type Handler = () => boolean;

/**
 * The phone's back button. A dialog, a guide or a page of the host's own takes the press itself, and the app below doesn't
 * hear of it; of the app's handlers the newest is asked first. Each counts once.
 */
export class SimulatedBackButton {
  private readonly handlers: Handler[] = [];

  constructor(private readonly phone: PhoneState) {}

  addListener(handler: Handler): Subscription {
    if (!this.handlers.includes(handler)) this.handlers.push(handler);
    return {
      remove: () => {
        const index = this.handlers.lastIndexOf(handler);
        if (index >= 0) this.handlers.splice(index, 1);
      },
    };
  }

  /** Answers whether somebody has used the press up. */
  press(): boolean {
    const { dialog, guide, layers } = this.phone.getScreen();
    if (dialog) {
      this.phone.change({ dialog: null });
      dialog.onBack?.();
      return true;
    }
    if (guide) {
      guide.onSkip();
      return true;
    }
    if (layers.at(-1)?.kind === 'native') {
      this.phone.close();
      return true;
    }
    return [...this.handlers].reverse().some((handler) => handler());
  }
}
