import type { BaseOption } from '../options/BaseOption';
import { BuilderTask, type TaskType } from './BuilderTask';

type Callback<Data, Option extends BaseOption> = (option: Option, data: Data) => void | Promise<void>;

/** Loads something of the page's own and hands it to the option. */
export class FutureBuilderTask<Data, Option extends BaseOption = BaseOption> extends BuilderTask<Data> {
  constructor(
    type: TaskType,
    private readonly futurePromise: () => Promise<Data>,
    private readonly callback?: Callback<Data, Option>,
  ) {
    super(type);
  }

  /** Loads once for as long as the page is open. */
  static ofStatic<Data, Option extends BaseOption>(load: () => Promise<Data>, callback?: Callback<Data, Option>) {
    return new FutureBuilderTask('Static', load, callback);
  }

  static ofDynamic<Data, Option extends BaseOption>(load: () => Promise<Data>, callback?: Callback<Data, Option>) {
    return new FutureBuilderTask('Dynamic', load, callback);
  }

  /** Loads again also when the user comes back to the page. */
  static ofActive<Data, Option extends BaseOption>(load: () => Promise<Data>, callback?: Callback<Data, Option>) {
    return new FutureBuilderTask('Active', load, callback);
  }

  protected run(): Promise<Data> {
    return this.futurePromise();
  }

  protected override async onExecuted(data: Data): Promise<void> {
    if (this.option) await this.callback?.(this.option as Option, data);
  }
}

/** As a static `FutureBuilderTask`, for what the page has already begun to load. */
export class PromiseBuilderTask<Data, Option extends BaseOption = BaseOption> extends FutureBuilderTask<Data, Option> {
  constructor(promise: Promise<Data>, callback?: Callback<Data, Option>) {
    super('Static', () => promise, callback);
    // It may fail before the page waits for it, which is when it is handled.
    promise.catch(() => {});
  }
}
