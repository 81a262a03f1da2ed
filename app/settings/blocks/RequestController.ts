import { announceRules } from '@/domain/parentRules/rulesChanged';
import { DApplication } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import type { ApplyAnswer, Asker } from '../api/appCalls';
import { LocalRecord } from '../data/LocalRecord';
import { PageData } from '../data/PageData';
import { ApplyInfoOption } from '../options/ApplyInfoOption';
import { DefOption, DefStyle } from '../options/DefOption';
import { deepClone, deepEqual } from '../options/deepValues';
import { BaseSettingController, type SettingArgs } from '../page/BaseSettingController';
import type { ChildRequestEntity } from '../records/ChildRequestEntity';
import type { Row } from '../rows/Row';
import { toReadOnly } from './readOnlyRows';
import { type ReadRequest, type RequestParams, readRequest } from './readRequest';

interface RequestCalls {
  read: ReadRequest;
  answer: (answer: ApplyAnswer, asker?: Asker) => Promise<unknown>;
}

type InfoFields = Pick<DefOption, 'name'> & Partial<Pick<DefOption, 'icon' | 'subName' | 'viewStyle'>>;

/**
 * The child asks for something, and a parent agrees or refuses. A page of this kind says what is asked for and what goes
 * with the answer; where the child wants a limit changed, the parent can prepare another one in `setting`.
 */
export abstract class RequestController<Setting extends object = object> extends BaseSettingController<RequestParams> {
  override readonly whenSwitched = 'close';

  static override readonly textParams = ['id'];

  protected abstract readonly calls: RequestCalls;
  /** Prepared by the parent; nothing of it holds before the answer. */
  protected setting: LocalRecord<Setting> | undefined;
  /** The limit that the child has met. */
  protected met: Setting | undefined;

  /** Stands under the child's name. */
  protected abstract describe(request: ChildRequestEntity): string;

  protected makeRows(_request: ChildRequestEntity): Row[] {
    return [];
  }

  /** What is granted or kept. */
  protected getAnswerData(_isAgreed: boolean): object | undefined {
    return undefined;
  }

  /** The child wants a limit changed, and it would still keep the child out. */
  protected grantsNothing(): boolean {
    return false;
  }

  override getTitle({ title }: SettingArgs<RequestParams>): string {
    return this.title || title || '申请使用';
  }

  override initPage({ id = '' }: SettingArgs<RequestParams>): Promise<unknown> {
    const { rows } = this;
    const request = new PageData(this, async () => {
      const answer = await readRequest(this.calls.read, id);
      if (answer?.setting) this.takeSetting(this.readSetting(answer.setting), answer.isOpen);
      return answer;
    });
    const isPrepared = () => request.isKnown && request.data.isOpen && this.setting?.isChanged === true;
    this.registerCheckAndPromptChangesOnExit({ checker: isPrepared });
    const makeRows = () => {
      const { data } = request;
      this.showAnswers(data);
      const { babyIconUrl: icon, babyName: name } = data;
      const child = DefOption.create({ icon, name, subName: this.describe(data), viewStyle: childStyle });
      const wish = this.makeRows(data);
      return [child, ...(data.isOpen ? wish : toReadOnly(wish))];
    };
    return rows.show(rows.from(request, makeRows));
  }

  /**
   * The limit itself may have changed, as on the page that the request leads to. What the parent has prepared stays, unless
   * somebody has answered meanwhile.
   */
  private takeSetting(setting: Setting, isOpen: boolean): void {
    if (this.setting && isOpen) this.setting.renew(setting);
    else {
      this.setting = new LocalRecord(this, setting);
      this.met = setting;
    }
  }

  /** It would be as it was when the child asked. */
  protected get isAsMet(): boolean {
    return deepEqual(this.met, this.setting?.data);
  }

  /** The limit as a record with its defaults. */
  protected readSetting(setting: object): Setting {
    return deepClone(setting) as Setting;
  }

  /** Says what it is about, and leads to where that is set. */
  protected aboutRow({ isOpen, isFromOther }: ChildRequestEntity, fields: InfoFields, open: () => void): Row {
    if (isFromOther) return DefOption.create(fields);
    return this.rows.button(ApplyInfoOption, { ...fields, isShowRight: !isOpen }, open);
  }

  private showAnswers(request: ChildRequestEntity): void {
    if (!request.isOpen) {
      this.showButtons({ text: request.status === 'AGREE' ? '已同意' : '已拒绝', disable: true });
      return;
    }
    this.showButtons({
      text: '拒绝',
      isBorder: true,
      onPress: () => void this.answer(request, false),
      textRight: '同意',
      onPressRight: () => void this.answer(request, true),
    });
  }

  private async answer(request: ChildRequestEntity, isAgreed: boolean): Promise<void> {
    if (isAgreed && this.grantsNothing()) {
      DApplication.showToast('请修改当前限制');
      return;
    }
    const data = this.getAnswerData(isAgreed);
    const answer: ApplyAnswer = { uid: request.uid, status: isAgreed ? 'AGREE' : 'REFUSE', ...(data && { data }) };
    if (!(await callOnce(this, () => this.send(answer, request)))) return;
    announceRules();
    this.dissmissViewController();
  }

  protected send(answer: ApplyAnswer, { asker }: ChildRequestEntity): Promise<unknown> {
    return this.calls.answer(answer, asker);
  }
}

const childStyle = DefStyle.create({ iconSize: 40 });
