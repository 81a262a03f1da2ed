import { BaseController, DApplication, LoadedValue } from '@/framework';
import { loadLate } from '@/framework/late/lateModules';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { loadSorting } from '@/widgets/sorting/loadSorting';
import { GuardApi } from '../../api/GuardApi';
import type { ContentState, EntranceContentView } from './EntranceContentView';

/** What an entrance of the device holds: the parents add to it, sort it and take something out. */
export abstract class EntranceContentController<Row, Params extends object> extends BaseController<Params> {
  protected code = '';
  private page: EntranceContentView<Row> | undefined;
  /** The rows as the parent has changed them; nothing unless they are being edited. */
  private draft: Row[] | undefined;
  private readonly content: LoadedValue<Row[]> = new LoadedValue<Row[]>(this, {
    load: async () => {
      // What sorts the rows draws them, too.
      const [{ data }] = await Promise.all([GuardApi.getEntranceContentList(this.code), loadLate(loadSorting)]);
      return data ? this.readRows([...new Set(data.map(String))]) : (this.content.value ?? []);
    },
    show: ({ status }) => this.show(status),
  });

  protected abstract readRows(ids: string[]): Promise<Row[]>;
  protected abstract idOf(row: Row): string;
  protected abstract openAddPage(ids: string[]): void;

  /** What the page shows once the server has it. */
  protected takeSaved(rows: Row[], _ids?: string[]): Row[] {
    return rows;
  }

  /** Shows the contents, and follows what other pages add. */
  protected start(page: EntranceContentView<Row>): void {
    this.page = page;
    page
      .on('onExclusiveAdd', () => void this.add())
      .on('onRemove', (row) => this.edit((this.draft ?? []).filter((other) => other !== row)))
      .on('onSorted', (rows) => this.edit(rows))
      .on('onReloadPress', this.content.reload);
    this.content.load();
  }

  protected readonly refresh = (): void => this.content.refresh();

  private show(status: ContentState<Row>['status'] = 'ready'): void {
    this.page?.reloadData({ rows: this.draft ?? this.content.value ?? [], status });
  }

  private edit(rows: Row[] | undefined): void {
    this.draft = rows;
    this.page?.reloadEdit(rows !== undefined);
    this.show();
  }

  private idsOf(rows: readonly Row[] = []): string[] {
    return rows.map((row) => this.idOf(row));
  }

  private mayLoseDraft(): boolean | Promise<boolean> {
    const isChanged = this.draft && this.idsOf(this.draft).join('\n') !== this.idsOf(this.content.value).join('\n');
    return !isChanged || askToLeave(this);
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
    else if (this.content.value) this.edit(this.content.value);
  }

  private async endEditing(): Promise<boolean> {
    if (!(await this.mayLoseDraft())) return false;
    if (this.draft) this.edit(undefined);
    return true;
  }

  private async save(rows: Row[]): Promise<void> {
    const contents = this.idsOf(rows);
    const isSaved = await this.content.change(async () => {
      const { data } = await GuardApi.postEntrancePatch(this.code, { contents });
      return this.takeSaved(rows, data);
    });
    if (!isSaved) return;
    this.edit(undefined);
    DApplication.showToast('保存成功');
  }

  private async add(): Promise<void> {
    if (await this.endEditing()) this.openAddPage(this.idsOf(this.content.value));
  }
}
