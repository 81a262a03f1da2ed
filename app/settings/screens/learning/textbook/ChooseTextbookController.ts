/*
 * Lets the user pick a textbook of one subject from tabs of grades, with a row of publishers
 * inside each grade. Mounting creates the view and then shows the tabs, for which loadTabs,
 * openTabs and loadBooks supply the grades and their rows. A change of publisher only sets
 * publisherIndex on the grade and reloads that tab, so loadBooks finds the choice on the grade
 * itself. A tapped book leads on to the page of its units.
 */
import type { Id } from '@/framework/records/Id';
import type { Page } from '@/widgets/lists/PagedList';
import { SettingApi } from '../../../api/SettingApi';
import { Textbook, TextbookGrade, TextbookPublisher } from '../../../records/TextbookRecords';
import { BookTabsController } from '../books/BookTabsController';
import { ChooseTextbookView } from './ChooseTextbookView';

interface ChooseTextbookParams {
  /** The subject. */
  categoryId?: Id;
}

/**
 * The uid 0 means no filter: readBooks sends a publisherId only when it is above 0.
 */
const ALL_PUBLISHERS = TextbookPublisher.entityWithObject({ uid: 0, name: '全部' });

/** The textbooks of one subject, by grade and publisher. */
export class ChooseTextbookController extends BookTabsController<ChooseTextbookParams, TextbookGrade, Textbook> {
  /** What was read for each grade and publisher; it stays while the page is open. */
  private readonly known = new Map<string, Textbook[]>();

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ChooseTextbookView, {});
    page.on('onChangeChildTab', (grade, index) => this.onChangeChildTab(grade, index));
    this.showTabs(page);
  }

  protected async loadTabs(): Promise<TextbookGrade[]> {
    const { categoryId = 0 } = this.getParams();
    return TextbookGrade.entitysWithArray((await SettingApi.getTextBookTags({ categoryId })).data);
  }

  /** What is chosen in a grade is kept in a copy: it doesn't make another one of what the server has. */
  protected override openTabs(grades: TextbookGrade[]): void {
    super.openTabs(grades.map((grade) => TextbookGrade.copy(grade)));
  }

  protected async loadBooks(grade: TextbookGrade): Promise<Page<Textbook>> {
    const { tagId, categoryId, publisherIndex } = grade;
    // The publishers are read once for each grade copy. "All" is put in front, so index 0 is no
    // filter and index 2 is the server's second publisher; it also keeps the list from being
    // empty, so a grade without publishers isn't asked about again.
    if (grade.publishers.length === 0) {
      const { data } = await SettingApi.getPublisherList({ tagId, categoryId });
      grade.publishers = [ALL_PUBLISHERS, ...TextbookPublisher.entitysWithArray<TextbookPublisher>(data)];
    }
    const publisherId = grade.publishers[publisherIndex]?.uid ?? 0;
    // Grade 12 with publisher 3 gives "12 3"; the space keeps it apart from grade 1 with publisher
    // 23.
    const key = `${tagId} ${publisherId}`;
    const rows = this.known.get(key) ?? (await this.readBooks({ categoryId, tagId, publisherId }));
    // Reached only after a successful read, so a failed one is tried again at the next load. An
    // empty list is kept too.
    this.known.set(key, rows);
    return { rows, isOver: true };
  }

  private async readBooks({ publisherId, ...grade }: { categoryId: Id; tagId: number; publisherId: number }) {
    // Spreading false adds nothing, so for 0 the request has no publisherId at all.
    const { data } = await SettingApi.postTextBookList({ ...grade, ...(publisherId > 0 && { publisherId }) });
    return Textbook.entitysWithArray<Textbook>(data?.datas);
  }

  private onChangeChildTab(grade: TextbookGrade, index: number): void {
    grade.publisherIndex = index;
    this.tabs.reload(grade.code);
  }

  protected onPressCell({ textBookId, isChinese }: Textbook): void {
    this.openPage('SettingTextBookUnit', { textbookId: textBookId, isChinese });
  }
}
