/*
 * Shows how a child has read each sentence of one file and plays the sentences on request. They
 * are read by the file's `uid`, made into `EvaluatedSentence`s and handed to the view. Controller
 * and view share one `PageSound`: the controller toggles it, and the view draws from it.
 */
import { BaseController, LoadedValue } from '@/framework';
import { PageSound } from '@/framework/media/PageSound';
import type { Id } from '@/framework/records/Id';
import { RecordNoteApi } from '../../../api/RecordNoteApi';
import { EvaluatedSentence } from '../../../records/RecordNoteSentenceEntity';
import { RecordNoteEchoHistoryDetailView } from './RecordNoteEchoHistoryDetailView';

interface HistoryDetailParams {
  uid: Id;
  title?: string;
}

/** How well a child has read each sentence of a file. */
export class RecordNoteEchoHistoryDetailController extends BaseController<
  HistoryDetailParams,
  RecordNoteEchoHistoryDetailView
> {
  override readonly whenSwitched = 'close';

  static override readonly textParams = ['title'];

  private readonly sound = new PageSound(this);
  private readonly sentences = new LoadedValue<EvaluatedSentence[]>(this, {
    load: async () => {
      const { data } = await RecordNoteApi.getHandNoteReadalongEvalRecordSentencePage(this.getParams().uid);
      return EvaluatedSentence.entitysWithArray(data.datas);
    },
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount({ title }: HistoryDetailParams): Promise<void> {
    const page = await this.initPageView(RecordNoteEchoHistoryDetailView, { title, sound: this.sound });
    // The index names the sound, '0' for the first sentence. The view gives the same string to
    // `PlayPicture`; if the two differed, the picture would not follow the sound of its own card.
    page
      .on('onPressItem', ({ audioLink }, index) => this.sound.toggle(audioLink, String(index)))
      .on('onReloadPress', this.sentences.reload);
    this.sentences.load();
  }
}
