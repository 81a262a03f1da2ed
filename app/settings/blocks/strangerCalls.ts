import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { Row } from '../rows/Row';
import type { SettingRows } from '../rows/SettingRows';

/** Whether the device talks to numbers outside its phone book. */
export const strangerCallRows = (rows: SettingRows): Row[] => [
  rows.switch({
    id: OptionID.SysPhoneSettingCallUnknowIn,
    name: '陌生电话拦截',
    remark: '“陌生电话拦截”设置打开时，只能接听设备通讯录中的号码。',
  }),
  rows.switch({
    id: OptionID.SysPhoneSettingCallUnknowOut,
    name: '禁止拨打陌生电话',
    remark: '“禁止拨打陌生电话”设置打开时，只能拨打设备通讯录中的号码。',
  }),
];
