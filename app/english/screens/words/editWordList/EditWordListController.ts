/*
 * Lets a child pick words and sends them on, to the reading device or to the Memoro notebook.
 * Words come either ready from the params or page by page from a picture book; each report of the
 * list goes to the view, which holds the choice and returns the chosen words with the press. The
 * device type is read once at mount and decides the limit, the button's text, the first choice and
 * the destination.
 */
import { BaseController, DApplication, DJumpManager } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedList } from '@/widgets/lists/PagedList';
import { EnglishApi } from '../../../api/EnglishApi';
import { isMemoro, isReadingDevice, LetterUtil } from '../../../flows/LetterUtil';
import { readPage } from '../../../records/readPage';
import { PLAIN_CARD, readWords, WordEntity } from '../../../records/WordEntity';
import { EditWordListView } from './EditWordListView';

interface EditWordListParams {
  /** The words to choose from. */
  data?: object[];
  /** In their place the picture book whose words they are. */
  bookId?: Id;
  bookName?: string;
}

/** What a reading device takes at once. */
const MOST_WORDS = 80;
const CHOSEN_AT_FIRST = 10;

/** Words to study on the reading device, or to collect in the notebook of a Memoro device. */
export class EditWordListController extends BaseController<EditWordListParams, EditWordListView> {
  private deviceType = '';
  /**
   * True until the first report with status 'ready'; after that the page never makes a choice of
   * its own again.
   */
  private isFirstSelected = true;
  /** As many as the server likes to send at once. */
  private limit = 1000;

  private readonly words = new PagedList<WordEntity>(this, {
    load: async ({ offset }) => {
      const { data, bookId = 0 } = this.getParams();
      // Words given in the params are one finished page, so neither the server nor the limit comes
      // into play.
      if (data) return { rows: readWords(data), isOver: true };
      const answer = await EnglishApi.getLetterByBookId(bookId, { offset, limit: this.limit });
      const page = readPage(WordEntity, answer, { offset, extra: PLAIN_CARD });
      // If a page comes back with a limit of 50, the next request asks for 50; without one the
      // last limit stays.
      this.limit = page.limit ?? this.limit;
      return page;
    },
    show: (paged) => {
      this.viewPage?.reloadData(paged);
      // The rows go to the view first, so that the choice made next refers to words it already
      // has.
      if (paged.status === 'ready') this.selectFirst(paged.rows);
    },
  });

  override async controllerMount(): Promise<void> {
    // Must be known before the view is made and the words are loaded: the view's arguments and
    // selectFirst both depend on it. Without device info it stays empty.
    this.deviceType = (await DApplication.getCurrentDeviceInfo())?.codeName ?? '';
    const page = await this.initPageView(EditWordListView, {
      most: isReadingDevice(this.deviceType) ? MOST_WORDS : undefined,
      buttonText: isMemoro(this.deviceType) ? '加入难点收藏' : '开始学习',
    });
    page
      .on('onPressBack', () => this.dissmissViewController())
      .on('onLoadMore', this.words.loadMore)
      .on('onReloadPress', this.words.reload)
      .on('onFull', () => DApplication.showToast(`每次最多选择${MOST_WORDS}个单词学习`))
      .on('onPressStudy', (words) => void this.onPressStudy(words));
    this.words.reload();
  }

  /** So that a child can begin at once. */
  private selectFirst(words: readonly WordEntity[]): void {
    // Of 100 words the first 10 are chosen, of 6 all 6.
    if (this.isFirstSelected && isReadingDevice(this.deviceType)) {
      this.viewPage?.reloadDefaultCount(words.slice(0, CHOSEN_AT_FIRST).map(({ uid }) => uid));
    }
    // Cleared on other devices too. Were it left set, loading a further page would replace what
    // the child has ticked meanwhile.
    this.isFirstSelected = false;
  }

  private async onPressStudy(words: WordEntity[]): Promise<void> {
    if (!isMemoro(this.deviceType)) {
      await LetterUtil.pushToDevice(words, LetterUtil.type.word, 0, this);
      return;
    }
    // The notebook is sent wordId, while the choice on the page is kept by uid.
    const uids = words.map(({ wordId }) => wordId);
    const answer = await callOnce(this, () => EnglishApi.postNotebookNewWords(uids), { waitText: '正在添加...' });
    // Without an answer the choice stays as it is, so the child can press again.
    if (!answer) return;
    DApplication.showToast(answer.data ? '添加成功' : '添加失败，请重试');
    // The page may have been left during the request; the toast is still shown, but no jump is
    // made from a page that is no longer active.
    if (!answer.data || !this.controllerIsActive) return;
    this.viewPage?.reloadDefaultCount([]);
    await DJumpManager.doJump({ code: 'NewWords' }, this);
  }
}
