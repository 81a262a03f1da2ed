/*
 * Edits one dial, new or existing, as a draft that reaches the server only when it is saved.
 * `readDial` fills the draft, the rows and the pages for contents write their changes into it, and
 * `findMissing` and `writeDial` check and send it as a whole. Contents are chosen on other pages
 * and come back through `onJumpBack`. The kind of device, read first in `initPage`, decides the
 * wording and which rows appear. Since an answer can get lost, creating and deleting look at the
 * server's list of dials to learn what really happened.
 */
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { DApplication, type RefreshesOpener, Utils } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { isLost } from '@/framework/http/Failure';
import { orFind } from '@/framework/http/orFind';
import { mergeFields, replaceEntry } from '@/framework/loading/entries';
import { type Id, isSameId } from '@/framework/records/Id';
import { askForText } from '@/widgets/dialogs/askForText';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { SettingApi } from '../../../api/SettingApi';
import { Draft } from '../../../data/Draft';
import { DefOption, DefStyle } from '../../../options/DefOption';
import { GroupStyle } from '../../../options/GroupOption';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import { COLLECTIONS, DialContentSetting } from '../../../records/DialContentSetting';
import { DialDetail, DialPlaces, DialPosition } from '../../../records/DialDetail';
import type { Row } from '../../../rows/Row';
import { readContentTypes } from '../readContents';
import { chooseOnSheet } from './DialChoiceSheet';
import { SettingDialEditorView, VIEW_TYPE_COVER, VIEW_TYPE_Max_COVER } from './SettingDialEditorView';

interface DialParams extends RefreshesOpener {
  /** Without it the dial is a new one. */
  babyDialId?: Id;
  /** The device shows it at present. */
  isSelected?: boolean;
  dialType?: string;
  /** The cover of a new dial. */
  coverUrl?: string;
  /**
   * Has an effect only together with `babyDialId`, as a new dial can't be deleted.
   */
  isAllowDel?: boolean;
}

const { DialType, DialContentAction } = SettingEnums;

const LONGEST_NAME = 4;
const ROUND = DefStyle.create({ fixBorderRadii: [15, 15, 15, 15] });

const WORDS = { name: '表盘名称', use: '设为当前表盘', question: '确定切换表盘吗？' };
const MAX_WORDS = { name: '闪学名称', use: '设为当前闪学', question: '确定切换闪学吗？' };

/**
 * Answers a fresh array, empty without data, because `findCreated` reverses it in place and must
 * not turn round the array of the answer.
 */
const readDials = async () => [...((await SettingApi.getClockDialList()).data ?? [])];

/**
 * False means the name is fine. The empty name is caught first and gets its own text.
 */
function findFault(name: string): string | false {
  if (!name) return '请输入名称';
  return Utils.isContainSpecialCharacters(name) && '不支持特殊字符';
}

/** One face of the device's screen: its name, what stands where and what the child learns from it. */
export class SettingDialEditorController extends BaseSettingController<DialParams> {
  override readonly whenSwitched = 'close';

  override readonly title = '学习模式';
  /**
   * Holds only until `initPage` has asked the device; what depends on it must not be built before
   * that.
   */
  private isMax = true;
  /**
   * Kept after the first successful reading, for a new dial's positions and for the sheet of
   * functions. A failed reading leaves it unset, so the next press tries again.
   */
  private places: DialPlaces | undefined;
  /** A new dial that the server may have: nobody knows, since its answer was lost. */
  private sent: DialDetail | undefined;

  /**
   * The single changes are ignored in `write`, since the server gets the whole dial each time.
   */
  private readonly dial = new Draft<DialDetail>(this, {
    read: () => this.readDial(),
    write: (_changes, dial) => this.writeDial(dial),
    refuse: (dial) => this.findMissing(dial),
  });

  private get args(): DialParams {
    return this.initArgs ?? {};
  }

  private get words(): typeof WORDS {
    return this.isMax ? MAX_WORDS : WORDS;
  }

  override getInitPageView() {
    return SettingDialEditorView;
  }

  override getRightButton(args: SettingArgs<DialParams>): string | undefined {
    const { babyDialId, isAllowDel } = args;
    return babyDialId && isAllowDel ? '删除' : undefined;
  }

  /**
   * The device type has to be known before the rows are made, because both `makeRows` and `words`
   * depend on it.
   */
  override async initPage(): Promise<void> {
    const { rows, dial } = this;
    this.isMax = await DeviceUtil.isTypeOfMax();
    this.registerCheckAndPromptChangesOnExit({ checker: () => dial.isChanged });
    await rows.show(rows.from(dial, () => this.makeRows()));
  }

  // ---- The dial on the server ----

  private async readDial(): Promise<DialDetail> {
    const { babyDialId, coverUrl = '' } = this.args;
    // An existing dial comes from the server with all it has. Only a new one needs the device's
    // places, to start with a position for each of them.
    if (babyDialId) {
      const { data } = await SettingApi.getClockDialSettings(babyDialId);
      return DialDetail.entityWithObject(data);
    }
    const places = await this.readPlaces();
    return DialDetail.copy<DialDetail>({ coverUrl, positions: places.createPositions() });
  }

  private async readPlaces(): Promise<DialPlaces> {
    this.places ??= DialPlaces.entityWithObject((await SettingApi.getClockDialPositions()).data);
    return this.places;
  }

  /**
   * The order decides which text is shown when several things are missing: the name, then the
   * functions, then the contents. Large devices have no functions to choose, so their positions
   * aren't checked.
   */
  private findMissing({ name, positions, settings }: DialDetail): string | false {
    const isComplete = positions.every(({ position, func }) => position && func);
    return (
      (!name && '请先输入名称') ||
      (!this.isMax && !isComplete && '请先选择功能') ||
      (this.args.dialType === DialType.KNOWLEDGE && settings.length === 0 && '请先添加内容')
    );
  }

  /**
   * Updates when an id is known and creates otherwise. A failure is passed on, so the opener is
   * told to refresh only after a success.
   */
  private async writeDial(dial: DialDetail): Promise<void> {
    const body = dial.toBody();
    // An earlier creation whose answer was lost may have worked. If dial A was sent and the parent
    // then changed it to B, A is looked up as it was sent and updated to B, instead of B being
    // created beside it. If this look-up throws, nothing is sent.
    const babyDialId = this.args.babyDialId ?? (this.sent && (await this.findCreated(this.sent)));
    if (babyDialId) await this.inItsName(() => SettingApi.postClockDialUpdate(babyDialId, body));
    else {
      const create = () => SettingApi.postDialCreate({ ...body, type: this.args.dialType });
      const creating = this.inItsName(() => orFind<unknown>(create, () => this.findCreated(dial)));
      // Remembers the dial only when the answer was lost; a clear refusal means that there is
      // nothing to look for. The failure is thrown again so that the save still counts as failed.
      await creating.catch((failure: unknown) => {
        this.sent = isLost(failure) ? dial : undefined;
        throw failure;
      });
    }
    this.emitCallbackListener('refreshCallback', {});
  }

  /**
   * Looks for a dial with the same name and then the same contents, starting from the end of the
   * list, where a new dial stands. The details are fetched only for dials whose name fits, which
   * saves a request for each of the others.
   */
  private async findCreated(dial: DialDetail): Promise<Id | undefined> {
    for (const { babyDialId, name } of (await readDials()).reverse()) {
      if (name !== dial.name || !babyDialId) continue;
      const { data } = await SettingApi.getClockDialSettings(babyDialId);
      if (DialDetail.entityWithObject<DialDetail>(data).isSameAs(dial)) return babyDialId;
    }
    return undefined;
  }

  /**
   * When the draft can't be saved, the page stays open with its changes.
   */
  private async save(): Promise<void> {
    if (!(await this.dial.save())) return;
    DApplication.showToast('保存成功');
    this.dissmissViewController();
  }

  private close(): void {
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }

  /** The device shows the dial as the parent sees it here: what has changed is saved first. */
  private async use(babyDialId: Id): Promise<void> {
    // Every step can end the errand: a "no" to the question, a save that fails, or a selection
    // that fails. Only after all three does the page close.
    if (!(await confirm(this, this.words.question))) return;
    if (this.dial.isChanged && !(await this.dial.save())) return;
    if (await callOnce(this, () => SettingApi.postClockDialSelect(babyDialId))) this.close();
  }

  override navRightButtonPress(): void {
    const { babyDialId } = this.args;
    if (!babyDialId) return;
    const call = () => SettingApi.deleteClockDial(babyDialId);
    // Answers an object once the dial is missing from the list and undefined while it is still
    // there. That is how a deletion without an answer can be told from one that didn't happen.
    const find = async () =>
      (await readDials()).some((dial) => isSameId(dial.babyDialId, babyDialId)) ? undefined : {};
    const texts = { message: '确认删除该表盘吗？', doneText: '删除成功' };
    askAndCall<object>(this, { ...texts, call, find, mustFollow: () => this.close() });
  }

  // ---- Rows ----

  private makeRows(): Row[] {
    const { babyDialId, isSelected, dialType } = this.args;
    // A new dial has no id to select, and the dial on show needs no selecting, so the second
    // button is left out in both cases.
    const canBeUsed = babyDialId && !isSelected;
    this.showButtons({
      text: '保存',
      onPress: () => void this.save(),
      ...(canBeUsed && { textRight: this.words.use, onPressRight: () => void this.use(babyDialId) }),
    });
    // False stands for a group that this dial doesn't have: functions are missing on large devices
    // and for the `SMALL_VLK` type, and contents appear only for the knowledge type.
    return [
      this.makeFace(),
      !this.isMax && dialType !== DialType.SMALL_VLK && this.makeFunctions(),
      dialType === DialType.KNOWLEDGE && this.makeContents(),
    ];
  }

  private makeFace(): Row {
    const { rows, dial, isMax } = this;
    // An empty `coverUrl` leaves the cover out and the name alone in the group.
    const { coverUrl, name } = dial.data;
    const viewType = isMax ? VIEW_TYPE_Max_COVER : VIEW_TYPE_COVER;
    return rows.group(
      { title: '主屏', viewStyle: GroupStyle.create({ showItemLine: false }) },
      coverUrl !== '' && DefOption.create({ viewType, value: coverUrl }),
      rows.click({ name: '名称', value: name, viewStyle: ROUND }, () => void this.rename()),
    );
  }

  private async rename(): Promise<void> {
    const name = await askForText(this, {
      title: this.words.name,
      placeholder: '请输入名称,不包含特殊字符',
      value: this.dial.data.name,
      maxLength: LONGEST_NAME,
      refuse: findFault,
    });
    // Undefined means that the dialog was left. The new name goes into the draft, not to the
    // server.
    if (name !== undefined) await this.dial.write({ name });
  }

  private makeFunctions(): Row {
    const { rows, dial } = this;
    const places = dial.data.positions.map((place) =>
      rows.click({ name: place.positionName, value: place.funcName }, () => void this.chooseFunction(place)),
    );
    return rows.group({ title: '功能' }, ...places);
  }

  /**
   * The places may have to be fetched first; if that fails, no sheet opens.
   */
  private async chooseFunction({ position, func: current }: DialPosition): Promise<void> {
    const places = await this.callWithWait(() => this.readPlaces());
    if (!places) return;
    const items = places.func.map((func) => ({ ...func, selected: func.code === current }));
    const chosen = await chooseOnSheet(this, { title: '功能', items });
    if (!chosen) return;
    const change = { func: chosen.code, funcName: chosen.name };
    // Works on the positions at the time of writing, not on those from when the sheet was opened.
    // The place is found by its `position`, and the others stay as they are.
    await this.dial.write(({ positions }) => ({
      positions: positions.map((each) => (each.position === position ? DialPosition.copy(each, change) : each)),
    }));
  }

  private makeContents(): Row {
    const { rows, dial } = this;
    const { settings } = dial.data;
    const canDelete = settings.length > 1;
    // A removed content stays in `settings` with `isOpen` false and is only hidden here, so that
    // the server is told about it when the dial is saved.
    const contents = settings
      .filter(({ isOpen }) => isOpen)
      .map((content) => {
        // UPDATE makes the following pages return to the editor that is already open, while ADD
        // makes them open one at the end.
        const params = { content, canDelete, action: DialContentAction.UPDATE };
        return rows.jump({ name: content.dialName, jump: { code: 'SettingDialContentEditor', params } });
      });
    const titleButton = rows.titleButton({ title: '添加内容' }, () => void this.addContent());
    return rows.group({ title: '闪学内容', titleButton }, ...contents);
  }

  // ---- Contents are chosen on pages of their own, and come back when they are complete ----

  private async addContent(): Promise<void> {
    const types = await this.callWithWait(readContentTypes);
    if (!types) return;
    // A removed content isn't taken, as its `isOpen` is false, so it can be added again.
    const isTaken = (uid: number) => this.dial.data.settings.some(({ dialId, isOpen }) => isOpen && dialId === uid);
    const type = await chooseOnSheet(this, {
      title: '添加内容',
      items: types.map(({ uid, name }) => ({ uid, name, selected: isTaken(uid) })),
      refuse: ({ selected }) => selected && '该内容已添加',
    });
    // Collections have a page of their own, where several can be chosen; the other types go on to
    // their themes. Leaving the sheet gives undefined and does nothing.
    if (type?.uid === COLLECTIONS) this.addCollections();
    else if (type) await this.addOfType(type.uid);
  }

  /**
   * Nothing is fetched here: unlike the other types, the collections start from fixed fields.
   */
  private addCollections(): void {
    const { babyDialId } = this.args;
    const fields = { dialId: COLLECTIONS, dialName: '我的收藏', isOpen: true };
    const content = DialContentSetting.entityWithObject({ ...fields, babyDialId });
    this.openPage('SettingDialCollectionSelector', { content, action: DialContentAction.ADD });
  }

  private async addOfType(uid: number): Promise<void> {
    const answer = await this.callWithWait(() => SettingApi.getClockDialDefaultSetting(uid));
    if (!answer) return;
    // `isOpen` comes after the server's fields and so wins over whatever they say.
    const content = DialContentSetting.entityWithObject({ ...answer.data, isOpen: true });
    this.openPage('SettingDialContentSelector', { content, action: DialContentAction.ADD });
  }

  /**
   * Takes over a finished content from the pages above. Data without a content is ignored, and so
   * is anything that comes before the dial is known, since there would be no list to put it into.
   */
  override onJumpBack(data: unknown): void {
    const { content } = (data ?? {}) as { content?: DialContentSetting };
    if (!content || !this.dial.isKnown) return;
    const isIt = ({ dialId }: DialContentSetting) => dialId === content.dialId;
    // Taken before the write starts, while `known` is looked up inside it, so the merge can tell
    // the entry on arrival from the entry at the time of writing.
    const before = this.dial.data.settings.filter(isIt);
    void this.dial.write(({ settings }) => {
      const known = settings.find(isIt);
      // An entry is recognised by its `dialId` alone. A removed content that is added again
      // therefore changes its old entry, and only an unknown `dialId` brings a new one.
      const changed = known ? mergeFields(known, before, content) : content;
      return { settings: replaceEntry(settings, known, changed, ({ dialId }) => dialId) };
    });
  }
}
