/*
 * Builds the page that switches simple mode on and off and, while it is on, lists content,
 * schedule, quick entries and links. Everything hangs on the launcher record, which holds the
 * mode: the two lists wait for it and ask the server only when the mode is simple. Turning the
 * switch writes the mode and then refreshes the page, so that the lists get loaded. Deleting
 * content or changing a quick entry works out the new list from the loaded one.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { SimpleModeResource } from '@/domain/deviceSettings/SimpleModeResource';
import { DApplication, DJumpManager } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { MinimalModeApi } from '../../../api/MinimalModeApi';
import { PageData } from '../../../data/PageData';
import { PageRecord } from '../../../data/PageRecord';
import { listOf } from '../../../data/readers';
import { settingFields } from '../../../data/settingFields';
import { SimpleModeJumpOption } from '../../../options/SimpleModeJumpOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { QuickEntry } from '../../../records/QuickEntry';
import type { Row } from '../../../rows/Row';
import { SHOWN_CHOICES } from '../shownChoices';
import { sourceOf } from './resourceSources';

const { Simple, Study } = SettingEnums.HomeScreenMode;
/**
 * Tells the delete button from other presses on a content row; a press with another event, or with
 * none, opens the content.
 */
const DELETE = 'delete';

/** Switches the device's simple mode, and says what the child finds there. */
export class SimpleModeHomeController extends BaseSettingController {
  override readonly title = '极简模式';

  /**
   * Has to be declared before launcher, which spreads it while the fields of the class are being
   * set up.
   */
  private readonly fields = settingFields(this, {
    mode: OptionID.SysLauncherMainviewMode,
    scheduleToday: OptionID.SystemLauncherSimpleScheduleToday,
  });
  private readonly launcher = new PageRecord(this, {
    ...this.fields,
    // The mode goes out by itself with the time of the change, such as value 1 with ts. A change
    // without a mode, such as scheduleToday, takes the ordinary write and carries no ts.
    write: ({ mode, ...others }, launcher) =>
      mode === undefined
        ? this.fields.write(others, launcher)
        : this.netUtils.writeSettings([{ id: OptionID.SysLauncherMainviewMode, value: mode, ts: Date.now() }]),
  });
  private readonly contents = this.inSimpleMode(listOf(SimpleModeResource, MinimalModeApi.getCustomResourceList));
  private readonly entries = this.inSimpleMode(listOf(QuickEntry, MinimalModeApi.getQuickEntryList));

  override async initPage(): Promise<void> {
    const { rows, launcher, contents, entries } = this;
    // Another page that changes the content announces it with this event; without the listener,
    // the old list would stay on the page.
    this.addEventListener('onSimpleModeCustomDataChange', () => this.refresh());
    // The mode is looked at each time the rows are built, not once when the page opens, so the
    // parts come and go with the switch.
    const whenSimple = (makeRows: () => Row[]) => () => (this.isSimple ? makeRows() : []);
    await rows.show(
      rows.from(launcher, () => [this.makeSwitch()]),
      rows.from(
        [launcher, contents],
        whenSimple(() => [this.makeContents()]),
      ),
      rows.from(
        launcher,
        whenSimple(() => [this.makeSchedule()]),
      ),
      rows.from(
        [launcher, entries],
        whenSimple(() => [this.makeEntries()]),
      ),
      rows.from(
        launcher,
        whenSimple(() => this.makeLinks()),
      ),
    );
  }

  /**
   * A strict comparison: while Simple is the number 1, a mode of 2 or the string '1' counts as
   * off.
   */
  private get isSimple(): boolean {
    return this.launcher.data.mode === Simple;
  }

  /** What is only asked for while the device is in simple mode. */
  private inSimpleMode<Item>(read: () => Promise<Item[]>): PageData<Item[]> {
    // The wait comes first because isSimple reads the launcher's data. When the mode is off, the
    // list is empty and no request is made.
    return new PageData(this, async () => {
      await this.launcher.ready();
      return this.isSimple ? read() : [];
    });
  }

  private makeSwitch(): Row {
    // The field's value is left out: it is a mode, while the switch needs the boolean from
    // isSimple.
    const { waitApply, write } = this.launcher.field('mode');
    const turn = async (isOn: boolean): Promise<boolean> => {
      const isWritten = await write(isOn ? Simple : Study);
      // Only a write that went through refreshes, which loads the lists that were skipped while
      // the mode was off. A refused write returns false and leaves the page as it was.
      if (isWritten) this.refresh();
      return isWritten;
    };
    return this.rows.switch({
      name: '极简模式',
      subName: '开启后设备将变更为极简模式',
      value: this.isSimple,
      waitApply,
      write: turn,
    });
  }

  private makeContents(): Row {
    const { rows, contents } = this;
    const add = () => this.openPage('SimpleModeResourceType');
    const items = contents.data.map((resource) => this.makeContent(resource));
    return rows.group(
      { title: '内容', titleButton: rows.titleButton({ title: '添加内容' }, add) },
      ...(items.length > 0 ? items : [rows.nothing({ text: '还没有添加内容' })]),
    );
  }

  private makeContent(resource: SimpleModeResource): Row {
    const { name, coverUrl: icon } = resource;
    // Both are undefined for a kind that SOURCES doesn't hold; the row then has no sub name, and a
    // press has no page to go to.
    const { label: subName, open } = sourceOf(resource);
    const fields = { name, icon, subName, buttons: [{ name: '删除', mutualEvent: DELETE }] };
    return this.rows.button(SimpleModeJumpOption, fields, ({ mutualEvent }) => {
      if (mutualEvent === DELETE) void this.onDeleteItem(resource);
      else void DJumpManager.doJump(open?.(resource), this);
    });
  }

  private async onDeleteItem({ uid }: SimpleModeResource): Promise<void> {
    const { contents } = this;
    // Without a result there is no toast, and the row stays in the list.
    if (!(await callOnce(this, () => MinimalModeApi.deleteCustomResource(uid)))) return;
    DApplication.showToast('删除成功');
    // Removes each item with this uid, without reading again: of the uids 7, 7 and 8, only 8 is
    // left.
    contents.take(contents.data.filter((item) => item.uid !== uid));
  }

  private makeSchedule(): Row {
    const { rows, launcher } = this;
    // The value is taken out of the field so that the pick gets a strict boolean: anything but
    // true, undefined included, shows as hidden.
    const { value, ...field } = launcher.field('scheduleToday');
    const today = rows.pick({ name: '今日日程', choices: SHOWN_CHOICES, ...field, value: value === true });
    return rows.group({ title: '日程' }, today);
  }

  private makeEntries(): Row {
    const { rows, entries } = this;
    const makeEntry = ({ code, name, enable: value }: QuickEntry) => {
      const write = (enable: boolean) =>
        entries.change(async (all) => {
          // Awaited before the copy is made, so a post that throws never yields a list with the
          // new value.
          await MinimalModeApi.postQuickEntryHide({ code, enable });
          return all.map((entry) => (entry.code === code ? QuickEntry.copy(entry, { enable }) : entry));
        });
      return rows.pick({ name, choices: SHOWN_CHOICES, value, write });
    };
    // With no entries the result is false instead of a group, so no heading stands over an empty
    // space.
    return entries.data.length > 0 && rows.group({ title: '快捷入口' }, ...entries.data.map(makeEntry));
  }

  private makeLinks(): Row[] {
    const { rows } = this;
    const roles = rows.jump({ name: '角色管控', jump: { code: 'SettingAiRoles', params: { type: 'simpleMode' } } });
    const apps = rows.jump({ name: '应用列表', jump: { code: 'SimpleModeAPPList' } });
    return [rows.group({ title: 'AI角色' }, roles), rows.group({ title: '应用' }, apps)];
  }
}
