import { type Failure, type Loaded, LoadedValue, type SharedValue } from '@/framework';
import type { BaseSettingController } from '../page/BaseSettingController';

/** For data that other pages show or change, too. */
export interface Sharing<Data> {
  shared?: SharedValue<Data>;
  /** Which one of several it is, such as the id of an app. */
  key?: string;
}

interface Waiting {
  resolve: () => void;
  reject: (failure: Failure) => void;
}

/**
 * Something that a setting page reads itself, beside the values of its rows. The rows that `rows.from` makes of it are
 * made anew whenever it changes.
 *
 *     const rings = new PageData(this, async () => Ring.entitysWithArray((await SettingApi.getRings()).data));
 *     await rows.show(rows.from(rings, () => rings.data.map(({ name, jump }) => rows.jump({ name, jump }))));
 */
export class PageData<Data extends object> {
  protected readonly loaded: LoadedValue<Data, string | undefined>;
  private readonly waiting: Waiting[] = [];
  /** Several rows of a page may ask for the same at once. */
  private isJustAsked = false;
  private isLoading = false;
  /** What is known could not be read anew. */
  private isOutdated = false;

  constructor(
    protected readonly page: BaseSettingController,
    read: () => Promise<Data | null | undefined>,
    { shared, key }: Sharing<Data> = {},
  ) {
    const show = (loaded: Loaded<Data>) => this.show(loaded);
    const movingFields = ['syncFields', 'waiting'];
    this.loaded = new LoadedValue(page, { load: read, show, shared, movingFields });
    // An editor changes what it doesn't show.
    this.loaded.about(key);
  }

  get isKnown(): boolean {
    return this.loaded.value !== undefined;
  }

  /** There as soon as `rows.from` makes its rows. */
  get data(): Data {
    return this.loaded.value as Data;
  }

  /** Reads anew; what is known stays until the answer is there. */
  load(): Promise<void> {
    const answer = this.nextAnswer();
    if (!this.isJustAsked) {
      this.isJustAsked = true;
      setTimeout(() => (this.isJustAsked = false));
      if (this.isKnown) this.loaded.refresh();
      else this.loaded.reload();
    }
    return answer;
  }

  /** Waits for what is being read, or will be. What is out of date is read again; when that fails, it has to do. */
  async ready(): Promise<void> {
    try {
      if (this.isLoading || !this.isKnown) await this.nextAnswer();
      else if (this.isOutdated) await this.load();
    } catch (failure) {
      if (!this.isKnown) throw failure;
    }
  }

  private nextAnswer(): Promise<void> {
    return new Promise((resolve, reject) => this.waiting.push({ resolve, reject }));
  }

  /** Writes the whole, as `LoadedValue` does. */
  change(write: (data: Data) => Promise<Data>): Promise<boolean> {
    return this.loaded.change(write);
  }

  /** Shows what has become of the data, such as after a write. */
  take(data: Data): void {
    this.loaded.take(data);
  }

  private show({ status, isOutdated = false }: Loaded<Data>): void {
    this.page.redrawRows();
    this.isLoading = status === 'loading' || status === 'refreshing';
    if (this.isLoading) return;
    this.isOutdated = isOutdated || status === 'failed';
    for (const { resolve, reject } of this.waiting.splice(0)) {
      if (status === 'ready' && !this.isOutdated) resolve();
      // What waits for it fails for the same reason.
      else reject({ msg: status === 'failed' ? this.page.refusal : undefined });
    }
  }
}
