import { isSame } from '@/framework/loading/isSame';

/**
 * What the server, the host and the device tell comes in any order. Each field shows what was asked or heard last, and
 * nothing that was asked before it.
 */
export class NewestNews<Fields extends object> {
  private moment = 0;
  private readonly knownSince = new Map<string, number>();

  /** Now, as a moment: taken before something is asked. */
  now(): number {
    this.moment += 1;
    return this.moment;
  }

  /** What of it is news; `since` is when it was asked. */
  sift(known: Fields, news: Partial<Fields>, since = this.now()): Partial<Fields> {
    const isNewest = ([name]: [string, unknown]) => (this.knownSince.get(name) ?? 0) <= since;
    const newest = Object.entries(news).filter(isNewest);
    for (const [name] of newest) this.knownSince.set(name, since);
    return Object.fromEntries(
      newest.filter(([name, value]) => !isSame(known[name as keyof Fields], value)),
    ) as Partial<Fields>;
  }
}
