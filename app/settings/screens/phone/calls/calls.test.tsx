/*
 * Walks through the phone page, the phone book and the two lists of chosen contacts as a user
 * would. Each line of the table names a screen, the steps in order and what must be shown, opened
 * or sent, with an optional preparation. The test at the end covers a phone that refuses to dial.
 */
import { screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { getHost } from '@/framework/host/Host';
import { move, sendsSetting, testErrands, type } from '~simulator/testing/errands';
import { openScreen, tap } from '~simulator/testing/openScreen';

// A tap on a switch sends the opposite of its present state, so the false and the true expected
// for the two stranger settings also tell how each one starts. The last two cases add one contact
// and then delete 妈妈, so the final list proves both steps.
testErrands([
  ['SettingCallMessage', ['通讯录'], { opens: 'SettingMemoryPhoneBook' }],
  ['SettingCallMessage', ['紧急联系人'], { opens: 'SettingEmergencyContactList' }],
  ['SettingCallMessage', ['自动接听'], { opens: 'SettingAutoPickUpContactList' }],
  ['SettingCallMessage', ['通话与短信记录'], { opens: 'AccountPhoneCallLog' }],
  ['SettingCallMessage', ['通话模式', '振动'], sendsSetting(OptionID.SysSettingSoundCallMode, 1)],
  ['SettingCallMessage', ['陌生电话拦截'], sendsSetting(OptionID.SysPhoneSettingCallUnknowIn, false)],
  ['SettingCallMessage', ['禁止拨打陌生电话'], sendsSetting(OptionID.SysPhoneSettingCallUnknowOut, true)],
  [
    'SettingMemoryPhoneBook',
    ['添加', type('名称', '爷爷'), type('手机号码', '13700008888'), '保存'],
    { shows: '班主任陈老师 13900002001 暂无亲情号 爷爷 13700008888' },
  ],
  [
    'SettingMemoryPhoneBook',
    ['爸爸', '点击更换头像', '从手机相册选择图片', '保存'],
    { sends: { name: '爸爸', avatar: expect.stringMatching(/./) } },
    // Only the camera needs it.
    { prepare: ({ world }) => void (world.phone.permissions.camera = 'refusedForGood') },
  ],
  ['SettingMemoryPhoneBook', ['爸爸', '删除', '确定'], { shows: '661 外婆' }],
  [
    'SettingMemoryPhoneBook',
    ['排序', move('爸爸 排序', 2), '完成'],
    { shows: '661 外婆 13800001003 暂无亲情号 班主任陈老师' },
  ],
  [
    'SettingEmergencyContactList',
    ['添加名单', '爸爸', '保存', '删除', '妈妈', '删除'],
    { to: 'emergency/delete', shows: '爸爸 13800001002', hides: '妈妈' },
  ],
  [
    'SettingAutoPickUpContactList',
    ['添加名单', '外婆', '保存', '删除', '妈妈', '删除'],
    { to: 'auto-pick-up/delete', shows: '外婆 13800001003', hides: '妈妈' },
  ],
]);

test('a phone that can not call shows the number', async () => {
  await openScreen('SettingCallMessage');
  // Refuses one call only, and must be in place before the tap. It works because the controller
  // also gets its phone from getHost().
  const openUrl = jest.spyOn(getHost().phone, 'openUrl').mockRejectedValueOnce(new Error('no dialler'));
  await tap('拨打设备电话');
  expect(openUrl).toHaveBeenCalledWith('tel:19900007010');
  expect(screen.getByText('您的设备不支持该功能，请手动拨打 19900007010')).toBeOnTheScreen();
});
