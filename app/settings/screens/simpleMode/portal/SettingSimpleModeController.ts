/*
 * Shows the entrance groups that the server returns for the simple launcher, followed by a switch
 * for the automatic cache. One read brings the groups and the remark of the switch. A group on the
 * main screen can be sorted, and its entrances played or edited; other groups hold plain links.
 * The sorting page gets a callback that refreshes this one, so a saved order shows here.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { pushToDevice } from '@/domain/deviceSettings/pushToDevice';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import {
  type SimpleModeEntrance,
  type SimpleModeEntranceGroup,
  SimpleModeOptions,
} from '@/domain/deviceSettings/SimpleModeOptions';
import { DJumpManager } from '@/framework';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { recordOf } from '../../../data/readers';
import { SimpleModeJumpOption } from '../../../options/SimpleModeJumpOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';

const { SimpleModePlay } = SettingEnums.OptionMutual;

/** What the simple launcher of the device shows. */
export class SettingSimpleModeController extends BaseSettingController {
  override readonly title = '极简模式';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const options = new PageData(this, recordOf(SimpleModeOptions, SettingApi.getSettingSimpleModeOptions));
    // Reads options.data when called, so the groups follow each new read.
    const makeRows = () => [
      ...options.data.entranceGroups.map((group) => this.makeGroup(group)),
      rows.group(
        { title: '设置' },
        rows.switch({
          id: OptionID.SysLauncherViewSimpleCache,
          name: '自动缓存',
          remark: options.data.cacheTips,
        }),
      ),
    ];
    return rows.show(rows.from(options, makeRows));
  }

  private makeGroup({ name: title, entrances, isOnMainScreen }: SimpleModeEntranceGroup): Row {
    const { rows } = this;
    // Entrances off the main screen only lead somewhere: they get neither buttons nor a link for
    // sorting.
    if (!isOnMainScreen) {
      const makeRow = ({ name, iconUrl: icon, jump, tips: remark }: SimpleModeEntrance) =>
        rows.jump({ name, icon, jump, remark });
      return rows.group({ title }, ...entrances.map(makeRow));
    }
    // The name matters: the sorting page emits refreshCallback, so the parameter has to be called
    // the same.
    const refreshCallback = () => this.refresh();
    const sort = () => this.openPage('SettingSimpleModeSort', { refreshCallback });
    const titleButton = rows.titleButton({ title: '修改排序', icon: 'icon_setting_simple_mode_sort.png' }, sort);
    return rows.group(
      { id: OptionID.SysLauncherViewSimlpeContent, title, titleButton },
      ...entrances.map((entrance) => this.makeContent(entrance)),
    );
  }

  private makeContent(entrance: SimpleModeEntrance): Row {
    const { name, iconUrl: icon, jump, tips: remark } = entrance;
    // The edit button has no mutualEvent, so its press falls through to the else branch below and
    // follows the jump of the entrance.
    const buttons = [{ name: '播放', mutualEvent: SimpleModePlay }, { name: '编辑' }];
    return this.rows.button(SimpleModeJumpOption, { name, icon, remark, buttons }, ({ mutualEvent }) => {
      if (mutualEvent === SimpleModePlay) void pushToDevice(this, entrance);
      else void DJumpManager.doJump(jump, this);
    });
  }
}
