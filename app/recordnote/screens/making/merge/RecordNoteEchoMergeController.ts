/*
 * Lets somebody join sentences of a new file, then sends the list on to generated sound or to the
 * recording page. The controller owns the list and the selection, and the view sends presses back
 * as events. Joins and changes of selection go through check, which stores the selection and gives
 * the view both values again. An undefined selection means the plain list; a RowSelection, even an
 * empty one, means that sentences are being chosen.
 */
import { BaseController, DApplication, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { confirm } from '@/widgets/flows/confirm';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { askToGiveUp } from '../../../flows/askToGiveUp';
import { hasNonCJK } from '../../../flows/hasNonCJK';
import { NewFile } from '../../../flows/NewFile';
import { RecordNoteSentenceEntity } from '../../../records/RecordNoteSentenceEntity';
import { RecordNoteEchoMergeView } from './RecordNoteEchoMergeView';

export interface SentencesParams {
  /** What the new file is called. */
  title: string;
  categoryId: Id;
  sentences: Pick<RecordNoteSentenceEntity, 'text'>[];
}

/** The sentences of a new file: some may belong together. Then somebody reads them aloud. */
export class RecordNoteEchoMergeController extends BaseController<SentencesParams, RecordNoteEchoMergeView> {
  static override readonly textParams = ['title'];

  private sentences = RecordNoteSentenceEntity.entitysWithArray(this.getParams().sentences);
  /**
   * A join removes at least one sentence and nothing here adds any, so canLeave can tell from the
   * count alone whether work would be lost.
   */
  private readonly initSentenceCount = this.sentences.length;
  /** The places of the sentences that the parent wants to join; none while there is nothing to choose. */
  private checked: RowSelection | undefined;
  private readonly newFile = new NewFile(this);

  override async controllerMount({ title }: SentencesParams): Promise<void> {
    const { sentences } = this;
    const page = await this.initPageView(RecordNoteEchoMergeView, { title, sentences });
    // Without a selection the optional call gives undefined, so a press on the plain list doesn't
    // start the choosing.
    page
      .on('onPressItem', (index) => this.check(this.checked?.toggle(index)))
      .on('onPressMerge', () => this.onPressMerge())
      .on('onPressGenerate', () => void this.onPressGenerate());
  }

  override canLeave(): boolean | Promise<boolean> {
    return this.sentences.length === this.initSentenceCount || askToGiveUp(this);
  }

  /**
   * Switches the choosing on and off. Switching it off drops the ticks, but joins already made
   * stay in the list.
   */
  override navRightButtonPress(): void {
    this.check(this.checked ? undefined : new RowSelection());
  }

  private check(checked: RowSelection | undefined): void {
    this.checked = checked;
    this.viewPage?.reloadData({ sentences: this.sentences, checked });
  }

  /** The sentence that was chosen first takes the others up, in the order in which they were chosen. */
  private onPressMerge(): void {
    // With ids [2, 0], first is 2 and others is [0]: the text of 2 comes before that of 0. A
    // single tick ends here without a toast.
    const [first, ...others] = this.checked?.ids ?? [];
    if (first === undefined) DApplication.showToast('暂无选中句子');
    if (first === undefined || others.length === 0) return;
    const text = [first, ...others].map((index) => this.sentences[index]!.text).join('');
    // Map must come before filter, because the ids are places in the old list. In the example the
    // joined sentence is put at 2, then 0 is dropped, so it ends up at 1.
    this.sentences = this.sentences
      .map((sentence, index) => (index === first ? RecordNoteSentenceEntity.copy(sentence, { text }) : sentence))
      .filter((_sentence, index) => !others.includes(index));
    // The old places no longer fit the shortened list, so the choosing goes on with an empty
    // selection.
    this.check(new RowSelection());
  }

  private async onPressGenerate(): Promise<void> {
    const options = {
      enterTitle: 'AI生成',
      cancelTitle: '自主录音',
      touchAreaEnable: false,
      // Neither is the usual choice.
      linearColors: ['#fff', '#fff'],
      enterStyle: { borderWidth: 1 },
      enterTextStyle: { color: ViewProps.COLOR_MAIN },
    } as const;
    // Three outcomes: true generates, false opens the recording page, and anything else leaves the
    // page as it is.
    const isMade = await confirm(this, '请选择自己录制还是AI生成', options);
    if (isMade) await this.postReadalongCreate();
    else if (isMade === false) this.openRecording();
  }

  private openRecording(): void {
    const { sentences } = this;
    const { title, categoryId } = this.getParams();
    this.openPage('RecordNoteEchoRecoding', { title, categoryId, sentences });
  }

  private async postReadalongCreate(): Promise<void> {
    const { title: name, categoryId } = this.getParams();
    const sentences = this.sentences.map(({ text }) => ({ text }));
    // One sentence that hasNonCJK reports is enough to stop the whole file.
    if (sentences.some(({ text }) => hasNonCJK(text))) DApplication.showToast('目前仅支持中英文内容');
    else await this.newFile.create({ type: 'CUSTOM_AI', categoryId, name, sentences });
  }
}
