import { type BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { RowSelection } from '@/widgets/flows/RowSelection';

interface Question {
  title: string;
  message: string;
  enterTitle?: string;
}

/** The points that a parent has chosen for something, one by one or all that are shown. */
export class PointChoice {
  selected = new RowSelection<Id>();
  /** All were chosen at once, and not all of them were left out since. */
  isWhole = false;

  constructor(private readonly show: (fields: { selected: RowSelection<Id> }) => void) {}

  readonly toggle = (uid: Id): void => this.change(this.selected.toggle(uid), this.isWhole);

  /** Chooses all, or none when some are chosen. */
  toggleAll(uids: readonly Id[]): void {
    const hasSome = this.selected.count > 0;
    this.change(new RowSelection(hasSome ? [] : [...uids]), true);
  }

  /** Asks, and does it to all that are chosen. Answers whether that was done. */
  async apply(
    page: BaseController,
    question: Question,
    call: (body: { uids: Id[] }) => Promise<object>,
  ): Promise<boolean> {
    const { ids: uids } = this.selected;
    if (uids.length === 0) {
      DApplication.showToast('还未选中任何知识点哦！');
      return false;
    }
    const { message, ...titles } = question;
    if (!(await confirm(page, message, titles))) return false;
    return Boolean(await callOnce(page, () => call({ uids })));
  }

  private change(selected: RowSelection<Id>, isWhole: boolean): void {
    this.selected = selected;
    this.isWhole = isWhole && selected.count > 0;
    this.show({ selected });
  }
}
