/*
 * Edits one period of a client's day: its times, its volumes and, for BUDS, its mode. The rows
 * read and write a local record, and nothing reaches the server before 保存 or 删除. Both of these
 * hand ClientPeriods a function that changes the client's whole list, in which EditedEntry finds
 * the period that was opened. Volumes are picked on a page of their own, which calls back with the
 * chosen level.
 */
import {
  CLIENT_TYPE,
  EarProtectionPeriod,
  findPeriodFault,
  keyOfPeriod,
  MODE,
  MODE_NAMES,
} from '@/domain/parentRules/EarProtectionPeriod';
import { DApplication } from '@/framework';
import { EditedEntry } from '@/framework/loading/EditedEntry';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import type { VolumeLevel } from '../../../api/soundCalls';
import { LocalRecord } from '../../../data/LocalRecord';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';
import { ClientPeriods } from './clientPlans';

interface PeriodParams {
  clientType?: string;
  /** All periods of the client, as its page has shown them. */
  datas?: EarProtectionPeriod[];
  /** The period that is changed; without it another one is added. */
  index?: number;
}

/**
 * In seconds, like the times of a period.
 */
const SHORTEST = 60;
const MODES = Object.values(MODE).map((value) => ({ value, name: MODE_NAMES[value] }));
const OUTDOOR_CHOICES = [
  { value: true, name: '允许开启' },
  { value: false, name: '禁止开启' },
];

/**
 * A negative index counts as none, so the page then adds a period.
 */
const isPeriodOf = (index: number | undefined): index is number => index !== undefined && index >= 0;

/** Why a period can't be like this. */
function findFault(from: number, to: number): string | false {
  // Both times belong to one day, so no period runs past midnight: 22:00 to 07:00 is refused, as
  // 79200 is more than 25200.
  if (from > to) return '开始时间不能大于结束时间';
  // Equal times pass the check above and fail here with a length of 0, while 08:00 to 08:01 is
  // exactly 60 and passes.
  return to - from < SHORTEST && '时间段不能小于1分钟';
}

/**
 * Level 0 reads as not chosen, just as save treats it.
 */
const describeVolume = (level: number | undefined, decibel: string | number): string =>
  level ? `${level}级音量(${decibel})` : '请选择音量等级';

/** One period of the day in which a client plays no louder than the parents allow. */
export class SettingProtectEarAddController extends BaseSettingController<PeriodParams> {
  private periods: ClientPeriods | undefined;
  /**
   * This and the two fields below hold stand-by values until initPage sets them from the page's
   * parameters.
   */
  private entry = new EditedEntry<EarProtectionPeriod>(undefined, keyOfPeriod);
  private clientType: string = CLIENT_TYPE.DEVICE;
  private period = new LocalRecord(this, new EarProtectionPeriod());

  override getTitle({ index }: SettingArgs<PeriodParams>): string {
    return isPeriodOf(index) ? '修改' : '添加';
  }

  /**
   * Hangs on the same test as the title, so 删除 is offered where a period is changed and not where
   * one is added.
   */
  override getRightButton({ index }: SettingArgs<PeriodParams>): string | undefined {
    return isPeriodOf(index) ? '删除' : undefined;
  }

  override async initPage({ clientType, datas, index }: SettingArgs<PeriodParams>): Promise<void> {
    const { rows } = this;
    this.clientType = clientType ?? this.clientType;
    // The index counts in this list, as the page below has shown it, and not in what the server
    // holds by now. It therefore serves just to pick the period here; later the entry stands for
    // it.
    const shown = EarProtectionPeriod.entitysWithArray<EarProtectionPeriod>(datas);
    this.periods = new ClientPeriods(this, this.clientType, shown);
    const known = isPeriodOf(index) ? shown[index] : undefined;
    this.entry = new EditedEntry(known, keyOfPeriod);
    this.period = new LocalRecord(this, known ?? new EarProtectionPeriod());
    this.registerCheckAndPromptChangesOnExit({ checker: () => this.period.isChanged });
    this.showButtons({ text: '保存', onPress: () => void this.save() });
    // The mode group is for BUDS alone, in line with save, which asks no other client for a mode.
    await rows.show(
      rows.group(
        { title: '时间日期' },
        rows.from(this.period, () => this.makeTimes()),
      ),
      rows.group(
        { title: '护耳设置' },
        rows.from(this.period, () => this.makeVolumes()),
      ),
      this.clientType === CLIENT_TYPE.BUDS &&
        rows.group(
          { title: '模式设置' },
          rows.from(this.period, () => this.makeModes()),
        ),
    );
  }

  private makeTimes(): Row[] {
    const { rows, period } = this;
    // A time not chosen yet gets a wide bound, so that either can be picked first: without an end
    // any start passes, and without a start the end needs to be at least 60.
    const { from = 0, to = Number.POSITIVE_INFINITY } = period.data;
    return [
      rows.time({
        name: '开始时间',
        remark:
          '开始时会强制设备的音量变成默认音量，且最大音量不能超过设置的最大音量，孩子可以在规定的音量范围内自由调节',
        emptyText: '请选择开始时间',
        // The candidate is judged against the other time as it stands. To move 8:00-9:00 to
        // 10:00-11:00 the end has to go first, because a start of 36000 exceeds the end of 32400.
        refuse: (seconds) => findFault(seconds, to),
        ...period.field('from'),
      }),
      rows.time({
        name: '结束时间',
        remark: '结束后会解除音量限制，孩子可以在设备音量范围内自由调节',
        emptyText: '请选择结束时间',
        refuse: (seconds) => findFault(from, seconds),
        ...period.field('to'),
      }),
    ];
  }

  private makeVolumes(): Row[] {
    const { rows, period } = this;
    const { defaultVolume, defaultDecibel, maxVolume, maxDecibel } = period.data;
    return [
      rows.click(
        {
          name: '默认音量',
          remark: '开始时的默认音量等级，请根据实际场景和环境调整音量',
          value: describeVolume(defaultVolume, defaultDecibel),
        },
        () =>
          this.chooseLevel('默认音量', defaultVolume, ({ value, name }) => {
            // Level and decibel text are written together, or the row would show one level with
            // the loudness of another.
            void period.write({ defaultVolume: Number(value), defaultDecibel: name });
          }),
      ),
      rows.click(
        {
          name: '最大音量',
          remark: '护耳期间的最大音量等级，请根据实际场景和环境调整音量，该音量为护耳期间最高可选择的音量',
          value: describeVolume(maxVolume, maxDecibel),
        },
        () =>
          this.chooseLevel('最大音量', maxVolume, ({ value, name }) => {
            void period.write({ maxVolume: Number(value), maxDecibel: name });
          }),
      ),
    ];
  }

  /**
   * The title is more than a heading: the opened page compares it with 默认音量 and 最大音量 to choose its
   * check, so a new wording has to be made in both places. Both volumes go along because each
   * limits the other.
   */
  private chooseLevel(title: string, selectValue: number | undefined, onChosen: (level: VolumeLevel) => void): void {
    const { maxVolume, defaultVolume, mode } = this.period.data;
    const { clientType } = this;
    const params = { title, selectValue, maxVolume, defaultVolume, clientType, mode, refreshCallback: onChosen };
    this.openPage('SettingProtectVoiceLevel', params);
  }

  private makeModes(): Row[] {
    const { rows, period } = this;
    // With outdoor as the default mode it can't be forbidden as well, so its row becomes a plain
    // one that answers a tap with a toast.
    const isOutdoor = period.data.mode === MODE.OUTDOOR;
    const outdoor = {
      name: '户外模式',
      remark: '时间段内在家建议禁止开启户外模式，外出建议允许开启户外模式',
    };
    return [
      rows.pick({
        name: '默认模式',
        remark: '时间段内在家建议选择护耳模式，外出建议开启户外模式',
        emptyText: '请选择模式',
        choices: MODES,
        value: period.data.mode,
        // Choosing the outdoor mode also allows it in the same write. Going back to another mode
        // leaves outHouseSwitch as it is.
        write: (mode) => period.write({ mode, ...(mode === MODE.OUTDOOR && { outHouseSwitch: true }) }),
      }),
      isOutdoor
        ? rows.click({ ...outdoor, value: '允许开启' }, () => DApplication.showToast('户外模式下不能禁止'))
        : rows.pick({ ...outdoor, choices: OUTDOOR_CHOICES, ...period.field('outHouseSwitch') }),
    ];
  }

  // ---- The whole list ----

  private async save(): Promise<void> {
    const { data } = this.period;
    // The first gap from the top gives the toast. Times are compared with undefined because 0 is
    // midnight and a valid start; volumes are tested for being falsy because level 0 means none.
    const missing =
      (data.from === undefined && '请选择开始时间') ||
      (data.to === undefined && '请选择结束时间') ||
      (!data.defaultVolume && '请选择默认音量') ||
      (!data.maxVolume && '请选择最大音量') ||
      (this.clientType === CLIENT_TYPE.BUDS && !data.mode && '请选择默认模式');
    if (missing) {
      DApplication.showToast(missing);
      return;
    }
    // The period is put into the list that the write hands over, not into the one shown. If it
    // overlaps a period stored meanwhile, nothing is posted.
    await this.write((periods) => this.entry.saveIn(periods, data, findPeriodFault));
  }

  override navRightButtonPress(): void {
    void this.delete();
  }

  private async delete(): Promise<void> {
    if (!(await confirm(this, '确定要删除当前时间吗？'))) return;
    // Removed through the entry and not by index, as the list may have shifted since it was shown.
    await this.write((periods) => this.entry.removeFrom(periods));
  }

  private async write(change: (periods: EarProtectionPeriod[]) => EarProtectionPeriod[]): Promise<void> {
    const isWritten = await callOnce(this, async () => this.periods?.write(change));
    // A write that didn't succeed leaves the page open with what was entered, except when the
    // entry is gone and there is nothing left to edit.
    if (isWritten || this.entry.isGone) this.dissmissViewController();
  }
}
