import type { Subscription } from '../host';
import { callEach } from './listeners';

/** Subscriptions, timers and the like that end together. */
export class SubscriptionBag {
  private readonly subscriptions = new Set<Subscription>();

  /** The answer ends this one alone, before the others. */
  add(subscription: Subscription): Subscription {
    this.subscriptions.add(subscription);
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
}
