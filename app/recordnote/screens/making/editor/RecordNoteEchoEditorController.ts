/*
 * Takes the text of a new file, cuts it into sentences and passes them to the merge page with the
 * name and the category. The text and the chosen sentence ends are kept here: typing only updates
 * the field, while a press on a symbol sends a new list back to the view. Nothing is cut before
 * the button in the navigation bar is pressed.
 */
import { Keyboard } from 'react-native';
import { BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { askToGiveUp } from '../../../flows/askToGiveUp';
import { SENTENCE_ENDS, type SentenceEnd, splitSentences } from '../../../flows/splitSentences';
import { RecordNoteEchoEditorView } from './RecordNoteEchoEditorView';

interface EditorParams {
  /** Where the new file will be. */
  categoryId: Id;
  name: string;
}

/** The text of a new file to read along. */
export class RecordNoteEchoEditorController extends BaseController<EditorParams, RecordNoteEchoEditorView> {
  override readonly whenSwitched = 'close';

  static override readonly textParams = ['name'];

  private inputText = '';
  private symbols = SENTENCE_ENDS;

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(RecordNoteEchoEditorView, { symbols: this.symbols });
    page
      .on('onInputChange', (text) => {
        this.inputText = text;
      })
      .on('onPressSymbol', (symbol) => this.onPressSymbol(symbol));
  }

  override canLeave(): boolean | Promise<boolean> {
    // White space alone isn't worth a question, so the page closes at once.
    return !this.inputText.trim() || askToGiveUp(this);
  }

  private onPressSymbol(pressed: SentenceEnd): void {
    // Makes a new array and a new object for the pressed symbol. Changing them in place would
    // alter `SENTENCE_ENDS`, which the next editor starts with.
    this.symbols = this.symbols.map((symbol) =>
      symbol.type === pressed.type ? { ...symbol, selected: !pressed.selected } : symbol,
    );
    this.viewPage?.reloadData({ symbols: this.symbols });
  }

  override navRightButtonPress(): void {
    if (!this.inputText) {
      DApplication.showToast('请先输入文件内容');
      return;
    }
    const sentences = splitSentences(this.inputText, this.symbols);
    // A text of nothing but ends, such as '。。。', leaves no sentence.
    if (sentences.length === 0) {
      DApplication.showToast('内容无法生成句子，请重试');
      return;
    }
    Keyboard.dismiss();
    const { categoryId, name: title } = this.getParams();
    this.openPage('RecordNoteEchoMerge', { title, categoryId, sentences });
  }
}
