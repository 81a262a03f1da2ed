import type { Subscription } from '../host';
import { callEach } from './listeners';

/** Subscriptions, timers and the like that end together. */
export class SubscriptionBag {
  private readonly subscriptions = new Set<Subscription>();
  private isClosed = false;

  /** The answer ends this one alone, before the others. */
  add(subscription: Subscription): Subscription {
    if (this.isClosed) subscription.remove();
    else this.subscriptions.add(subscription);
    return {
      remove: () => {
        if (this.subscriptions.delete(subscription)) subscription.remove();
      },
    };
  }

  removeAll(): void {
    const all = [...this.subscriptions];
    this.subscriptions.clear();
    callEach(all, (subscription) => subscription.remove());
  }

  /** What comes late, as after an answer, ends at once. */
  close(): void {
    this.isClosed = true;
    this.removeAll();
  }
}
