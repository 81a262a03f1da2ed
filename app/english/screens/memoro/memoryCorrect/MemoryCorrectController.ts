/*
 * Opens a form about one question and posts what the parent has entered. The kinds of mistake are
 * loaded after the page is there and replace its built-in ones if the list is not empty. A
 * successful post hands the answer to the opener and closes the page; without an answer the page
 * stays open with its text.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { reword } from '@/framework/http/Failure';
import type { Id } from '@/framework/records/Id';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { EnglishApi } from '../../../api/EnglishApi';
import { MemoryQAEntity } from '../../../records/MemoryQAEntity';
import { MemoryCorrectView } from './MemoryCorrectView';

interface MemoryCorrectParams {
  /** The question that something is wrong with. */
  errorItem?: object;
  /**
   * Reached by its name through emitCallbackListener, so the name here and the one in send must
   * stay the same.
   */
  callback?: (answer: object) => void;
}

/** The parent tells the maker what is wrong with a question. */
export class MemoryCorrectController extends BaseController<MemoryCorrectParams, MemoryCorrectView> {
  private readonly kinds = new LoadedValue<string[]>(this, {
    load: async () => (await EnglishApi.getMemoFeedback()).data ?? [],
    // The page has some of its own.
    show: ({ value }) => value && value.length > 0 && this.viewPage?.refreshData(value),
  });

  override async controllerMount({ errorItem }: MemoryCorrectParams): Promise<void> {
    const page = await this.initPageView(MemoryCorrectView, { question: MemoryQAEntity.entityWithObject(errorItem) });
    page.on('onButtonPress', (uid, text, kinds) => void this.send(uid, text, kinds));
    this.kinds.load();
  }

  override canLeave(): boolean | Promise<boolean> {
    // Without a page there is nothing to lose, so it counts as empty and can be left without a
    // question.
    return (this.viewPage?.isEmpty ?? true) || askToLeave(this);
  }

  private async send(knowledgePointId: Id, text: string, kinds: string): Promise<void> {
    // The trimmed text comes first and the kinds follow on a line of their own. " wrong word "
    // with the kinds "A,B" becomes "wrong word", a line break and "A,B". If no kind is chosen, no
    // line break is added, so blanks alone end in the toast.
    const content = text.trim() + (kinds && `\n${kinds}`);
    if (!content) {
      DApplication.showToast('您还没有输入纠错信息哦！');
      return;
    }
    const post = () =>
      EnglishApi.postKnowledge({ knowledgePointId, content }).catch((failure: unknown) => {
        // Thrown again and not swallowed, so the call still counts as failed and only its wording
        // changes.
        throw reword(failure, '哎呀~出错啦！');
      });
    const answer = await callOnce(this, post);
    // Leaves the form untouched, so that the parent can send the same text again.
    if (!answer) return;
    this.emitCallbackListener('callback', answer);
    this.dissmissViewController();
    DApplication.showToast('上报成功！');
  }
}
