/*
 * Checks the two typed texts, asks for confirmation and sends them as a new point. The view owns
 * the texts, and they are read from it when needed. If the parent declines or the call fails, the
 * page stays open with what was typed.
 */
import { BaseController, DApplication } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { readPage } from '../../../records/readPage';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import { KnowledgeCustomMadeView } from './KnowledgeCustomMadeView';

/**
 * The keys are the view's field names, so the emitted field picks its tip directly.
 */
const TIPS = {
  text: '如果没有找到合适的知识点，这里可以输入要自定义听写、练习的内容，例如：Apple',
  translate: '这里请填写原文的翻译内容，例如苹果。',
};

interface OwnPoint {
  text: string;
  translate: string;
}

/**
 * Given to `callOnce` as `find`, to look the point up in the library. The names shift: what is
 * sent as `text` comes back as `name`, and `translate` as `text`. Both must match exactly.
 */
async function findPoint({ text, translate }: OwnPoint): Promise<KnowledgePointEntity | undefined> {
  const { rows } = readPage(KnowledgePointEntity, await KnowledgeApi.getKnowledgeList(0, 50, { name: text }));
  return rows.find((point) => point.name === text && point.text === translate);
}

/** A point in the parent's own words. */
export class KnowledgeCustomMadeController extends BaseController<
  { callback?: (nothing: Record<string, never>) => void },
  KnowledgeCustomMadeView
> {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(KnowledgeCustomMadeView);
    page.on('onPressTips', (field) => UIKit.showSingleButtonConfirmDialog(this, '提示', TIPS[field]));
  }

  /**
   * One character in either field is enough to make it ask.
   */
  override canLeave(): boolean | Promise<boolean> {
    const { text, translate } = this.texts;
    return text + translate === '' || askToLeave(this);
  }

  private get texts() {
    // Without a view there are no texts, and the page can be left unasked.
    return this.viewPage?.texts ?? { text: '', translate: '' };
  }

  override navRightButtonPress(): void {
    const { text, translate } = this.texts;
    if (!text) DApplication.showToast('您还没输入原文哦！');
    else if (!translate) DApplication.showToast('您还没输入翻译哦！');
    else void this.add({ text, translate });
  }

  private async add(point: OwnPoint): Promise<void> {
    const titles = { title: '确认添加', enterTitle: '确认添加' };
    if (!(await confirm(this, '是否需要添加该内容到难点库进行学习？', titles))) return;
    const send = () => KnowledgeApi.addCustomMadeKnowledgeToLib(point);
    if (!(await callOnce<object>(this, send, { find: () => findPoint(point) }))) return;
    // The search page closes itself in this callback, so both pages go.
    this.emitCallbackListener('callback', {});
    this.dissmissViewController();
  }
}
