/*
 * Runs the detail page of a letter, phoneme, spelling or word. The abstract class holds all the
 * behaviour, and the subclasses at the end pick an entry of studyDetails that says what to ask for
 * and how to read it. The item and its history load separately, and both push their results into
 * the view, whose events come back to the handlers here.
 */
import { BaseController, LoadedValue } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { LetterUtil } from '../../../flows/LetterUtil';
import { EvaluationEntity } from '../../../records/EvaluationEntity';
import { readPage } from '../../../records/readPage';
import type { StudyItem } from '../../../records/StudyItem';
import { StudyDetailView } from './StudyDetailView';
import { type StudyDetail, studyDetails } from './studyDetails';

const { highTrack } = TrackDecorators;

/** One thing that the child studies, and how it went each time. */
abstract class StudyDetailController extends BaseController<{ uid?: Id }, StudyDetailView> {
  /**
   * Subclass fields are set after the fields of this class. The initialisers below may therefore
   * use it inside their callbacks, which run later, but not directly.
   */
  protected abstract readonly detail: StudyDetail;

  private readonly sound = new PageSound(this);
  /**
   * The answer's data is turned into the right entity by the detail's own read, so the rest of the
   * class needs to know only StudyItem.
   */
  private readonly loadedItem = new LoadedValue<StudyItem>(this, {
    load: async () => this.detail.read((await this.detail.getDetail(this.mUid)).data),
    show: ({ value: item, status }) => this.viewPage?.reloadData({ item, status }),
  });
  /**
   * Pages are asked for by offset, and the same offset goes to readPage along with the answer.
   */
  private readonly history = new PagedList<EvaluationEntity>(this, {
    load: async ({ offset }) =>
      readPage(EvaluationEntity, await this.detail.getHistory(this.mUid, { offset }), { offset }),
    show: (history) => this.viewPage?.reloadData({ history }),
  });

  /** For reports. */
  get item(): StudyItem | undefined {
    return this.loadedItem.value;
  }

  override async controllerMount({ uid = 0 }: { uid?: Id }): Promise<void> {
    // Comes first because both loaders read mUid. Loading itself starts at the end, once the page
    // and its handlers are there.
    this.mUid = uid;
    const { detail, sound } = this;
    const page = await this.initPageView(StudyDetailView, { detail, sound });
    page
      .on('onLoadMore', this.history.loadMore)
      .on('onReloadHistory', this.history.reload)
      .on('onPressPlay', (evaluation) => this.onPressPlay(evaluation))
      .on('onPressRelated', () => this.onPressRelated())
      .on('onPressReload', () => this.load())
      .on(
        'onPressBottom',
        () => void LetterUtil.pushToDevice(this.item ? [this.item] : [], detail.pushType ?? '', 0, this),
      );
    this.load();
  }

  /**
   * Also serves the reload button of the page. The history alone can be reloaded through
   * onReloadHistory.
   */
  private load(): void {
    this.loadedItem.reload();
    this.history.reload();
  }

  @highTrack('item', 0)
  onPressPlay({ evaluationAudioUrl }: EvaluationEntity): void {
    this.sound.play(evaluationAudioUrl);
  }

  @highTrack('item')
  onPressRelated(): void {
    // A word has no related list, so nothing opens for it. The value doubles as the type that
    // WordList gets.
    const { related } = this.detail;
    if (related) this.openPage('WordList', { uid: this.mUid, type: related });
  }

  /**
   * Adds nothing to the inherited behaviour except a method of this class for the decorator to
   * wrap.
   */
  @highTrack()
  override navLeftButtonPress(): void {
    super.navLeftButtonPress();
  }
}

export class LetterDetailController extends StudyDetailController {
  protected readonly detail = studyDetails.letter;
}

export class PhonemeDetailController extends StudyDetailController {
  protected readonly detail = studyDetails.phoneme;
}

export class SpellingDetailController extends StudyDetailController {
  protected readonly detail = studyDetails.spelling;
}

export class WordDetailController extends StudyDetailController {
  protected readonly detail = studyDetails.word;
}
