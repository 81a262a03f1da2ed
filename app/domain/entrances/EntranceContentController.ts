import { BaseController, DApplication, LoadedValue } from '@/framework';
import { orFind } from '@/framework/http/orFind';
import { arrangeEntries } from '@/framework/loading/entries';
import { askToLeave } from '@/widgets/flows/askToLeave';
import type { ContentState, EntranceContentView } from './EntranceContentView';
import type { EntranceCalls } from './entranceCalls';

interface Content<Row> {
  /** All that the entrance holds, also what has no record any more. */
  ids: string[];
  rows: Row[];
}

/** The newest contents after the parent has sorted some of them and taken others out. */
const withEdit = (ids: readonly string[], before: readonly string[], edited: readonly string[]): string[] =>
  arrangeEntries(
    ids.filter((id) => edited.includes(id) || !before.includes(id)),
    edited,
    String,
  );

/** What an entrance of the device holds: the parents add to it, sort it and take something out. */
export abstract class EntranceContentController<Row, Params extends object> extends BaseController<
  Params,
  EntranceContentView<Row>
> {
  protected abstract readonly calls: Pick<EntranceCalls, 'getEntranceContentList' | 'postEntrancePatch'>;
  protected code = '';
  /** The rows as the parent has changed them; nothing unless they are being edited. */
  private draft: Row[] | undefined;
  /** What was shown when the parent began to edit. */
  private idsBefore: string[] = [];
  private readonly content = new LoadedValue<Content<Row>>(this, {
    load: async () => {
      const { data = [] } = await this.calls.getEntranceContentList(this.code);
      const ids = [...new Set(data.map(String))];
      return { ids, rows: await this.readRows(ids) };
    },
    show: ({ status }) => this.show(status),
  });

  protected abstract readRows(ids: string[]): Promise<Row[]>;
  protected abstract idOf(row: Row): string;
  /** On pages with the button for it. */
  protected openAddPage(_ids: string[]): void {}
  /** What must follow, also when the parent has gone back meanwhile. */
  protected onSaved(): void {}
  protected askToLeave(): Promise<boolean> {
    return askToLeave(this);
  }

  /** The rows of what was saved, among those that are known. */
  protected findRows(ids: string[], known: readonly Row[]): Row[] {
    return ids.flatMap((id) => known.find((row) => this.idOf(row) === id) ?? []);
  }

  /** Shows the contents, and follows what other pages add. */
  protected start(page: EntranceContentView<Row>): void {
    page
      .on('onExclusiveAdd', () => void this.add())
      .on('onRemove', (row) => this.edit((this.draft ?? []).filter((other) => other !== row)))
      .on('onSorted', (rows) => this.edit(rows))
      .on('onReloadPress', this.content.reload);
    this.content.load();
  }

  private get rows(): Row[] {
    return this.content.value?.rows ?? [];
  }

  protected readonly refresh = (): void => this.content.refresh();

  private show(status: ContentState<Row>['status'] = 'ready'): void {
    this.viewPage?.reloadData({ rows: this.draft ?? this.rows, status });
  }

  private edit(rows: Row[] | undefined): void {
    this.draft = rows;
    this.viewPage?.reloadEdit(rows !== undefined);
    this.show();
  }

  private startEditing(): void {
    this.idsBefore = this.idsOf(this.rows);
    this.edit(this.rows);
  }

  private idsOf(rows: readonly Row[]): string[] {
    return rows.map((row) => this.idOf(row));
  }

  private mayLoseDraft(): boolean | Promise<boolean> {
    const isChanged = this.draft && this.idsOf(this.draft).join('\n') !== this.idsBefore.join('\n');
    return !isChanged || this.askToLeave();
  }

  override canLeave(): boolean | Promise<boolean> {
    return this.mayLoseDraft();
  }

  /** While the rows are edited, the bar's button only ends that. */
  override navLeftButtonPress(): void {
    if (this.draft) void this.endEditing();
    else super.navLeftButtonPress();
  }

  override navRightButtonPress(): void {
    if (this.draft) void this.save(this.draft);
    else if (this.content.value) this.startEditing();
  }

  private async endEditing(): Promise<boolean> {
    if (!(await this.mayLoseDraft())) return false;
    if (this.draft) this.edit(undefined);
    return true;
  }

  private async save(rows: Row[]): Promise<void> {
    const isSaved = await this.content.change(async (content) => {
      const contents = withEdit(content.ids, this.idsBefore, this.idsOf(rows));
      const isAsBefore = contents.join('\n') === content.ids.join('\n');
      const answer = await orFind(
        () => this.calls.postEntrancePatch(this.code, { contents }),
        // Where nothing has changed, nothing was lost with the answer, either.
        async () => (isAsBefore ? { code: 200, data: contents } : undefined),
      );
      const ids = answer.data ?? contents;
      return { ids, rows: this.findRows(ids, [...rows, ...content.rows]) };
    });
    if (!isSaved) return;
    this.onSaved();
    this.edit(undefined);
    DApplication.showToast('保存成功');
  }

  private async add(): Promise<void> {
    if (await this.endEditing()) this.openAddPage(this.content.value?.ids ?? []);
  }
}
