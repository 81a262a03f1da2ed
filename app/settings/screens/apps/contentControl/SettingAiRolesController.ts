/*
 * Shows one switch for each AI role on the device. The roles come from the server, while the
 * setting holds the ids that are forbidden, so a switch is on when its role is absent from that
 * list. Both sources go to the rows builder together, and a switch writes back a new list.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { PageRecord } from '../../../data/PageRecord';
import { listOf } from '../../../data/readers';
import { settingFields } from '../../../data/settingFields';
import { DefStyle } from '../../../options/DefOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { AiRole } from '../../../records/AiRole';

const iconStyle = DefStyle.create({ iconSize: 40 });

/** Whom the child can talk to on the device. */
export class SettingAiRolesController extends BaseSettingController<{ type?: 'simpleMode' }> {
  override readonly title = 'AI角色';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const roles = new PageData(
      this,
      listOf(AiRole, () => SettingApi.getAiRoles()),
    );
    const settings = new PageRecord(this, settingFields(this, { forbidden: OptionID.SysLauncherPortalAiDisableRoles }));
    const makeRows = () => {
      const { value: shown = [], waitApply } = settings.field('forbidden');
      const toRow = ({ uid, name, iconUrl: icon, intro: subName }: AiRole) => {
        // Ids are compared as text, so 7 and "7" count as the same role.
        const without = (forbidden: typeof shown) => forbidden.filter((each) => String(each) !== String(uid));
        // The switch is on if taking the role out changes nothing: with [3, 7] forbidden, role 7
        // leaves one entry of two and is off.
        return rows.switch({
          name,
          icon,
          subName,
          viewStyle: iconStyle,
          value: without(shown).length === shown.length,
          // Works on the list handed to the callback, not on the one drawn. Forbidding removes the
          // id before adding it, so it can't be listed twice.
          write: (isAllowed) =>
            settings.write(({ forbidden = [] }) => ({
              forbidden: isAllowed ? without(forbidden) : [...without(forbidden), uid],
            })),
        });
      };
      if (roles.data.length === 0) return [rows.nothing({ text: '设备上还没有AI角色' })];
      return [rows.group({ title: '允许聊天的角色', waitApply }, ...roles.data.map(toRow))];
    };
    return rows.show(rows.from([roles, settings], makeRows));
  }
}
