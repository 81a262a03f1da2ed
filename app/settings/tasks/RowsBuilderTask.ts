import type { BaseOption } from '../options/BaseOption';
import type { GroupOption } from '../options/GroupOption';
import { keepPlaces } from '../options/keepPlaces';
import type { OptionMutualHandler } from '../page/OptionMutualHandler';
import { BuilderTask } from './BuilderTask';
import { TraverseValueBuilderTask } from './TraverseValueBuilderTask';

/** What rows are made of, as a `PageData`. */
export interface RowSource {
  readonly isKnown: boolean;
  load(): Promise<void>;
}

/** Fills a group with rows that follow from what the page has read, anew whenever that changes. */
export class RowsBuilderTask extends BuilderTask<void> {
  override readonly makesRows = true;
  private valueTask: TraverseValueBuilderTask | undefined;

  constructor(
    private readonly sources: readonly RowSource[],
    /** The rows show these when they come, but don't wait for them. */
    private readonly later: readonly RowSource[],
    private readonly makeRows: () => BaseOption[],
    private readonly handler: OptionMutualHandler,
  ) {
    super('Active');
  }

  override onCollectedAllTask(tasks: BuilderTask[]): void {
    this.valueTask = tasks.find((task) => task instanceof TraverseValueBuilderTask);
  }

  protected async run(): Promise<void> {
    const loads = this.sources.map((source) => source.load());
    // These may wait for what the others are reading now.
    for (const source of this.later) source.load().catch(() => {});
    await Promise.all(loads);
  }

  /** Data that isn't known, or not any more, has no rows. */
  rebuild(): void {
    const group = this.option as GroupOption | undefined;
    if (!group) return;
    const rows = this.sources.every(({ isKnown }) => isKnown) ? this.makeRows() : [];
    keepPlaces(rows, group.children ?? [], (from, to) => this.handler.moveConsumer(from, to));
    group.children = rows;
    for (const row of rows) this.valueTask?.fill(row);
  }
}
