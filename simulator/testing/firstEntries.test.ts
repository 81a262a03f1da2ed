/*
 * Walks through pages as a family without any data and checks where the last write goes, or that a
 * first child can be added. Each case gives its Visitor a prepare step with answerWithoutData
 * before it opens the way.
 */
import { answerWithoutData } from './answerWithoutData';
import { FILL_IN, Visitor } from './everyPage/Visitor';

/**
 * Each picker is opened and then confirmed, so pickTimes('周一') gives ['周一', '确定'] and five names
 * give ten steps.
 */
const pickTimes = (...names: string[]): string[] => names.flatMap((name) => [name, '确定']);

/** Of what a new family sets first, and what the server is then asked to store. */
test.each([
  ['SettingAlarm', ['添加闹钟', '保存'], 'schedule-alarms/add'],
  ['AccountEmergencyContactList', ['添加紧急联系人', '添加联系人', FILL_IN, '保存'], 'phone-book/add'],
  ['SettingMemory', ['自动跳题'], 'memory-course/setting'],
  ['MemoryCourseSetting', ['自动读题'], 'memory-course/setting'],
  ['BaiduGroupSetting', ['小区绘本交换群，设备可见', '隐藏'], 'hidden/groups'],
  ['BaiduFileSetting', ['儿歌，设备可见', '隐藏'], 'hidden/folders'],
  [
    'AccountHomePositioningSettings',
    [
      '守护时间',
      ...pickTimes('到校时间', '离校时间', '到校时间 (2)', '离校时间 (2)', '最晚到家时间'),
      '重复',
      ...pickTimes('周一'),
      '保存',
    ],
    'babyGuard/config',
  ],
  [
    'EdifyAdjustPlanNew',
    ['+ 添加时间', ...pickTimes('开始时间', '播放时长', '周一'), '取消', '添加熏陶'],
    'edify-app/courses',
  ],
])('%s: a family that has nothing yet adds its first entry', async (routeName, way, address) => {
  const visitor = new Visitor(routeName);
  visitor.prepare = (simulator) => answerWithoutData(simulator);
  await visitor.open(way);
  // Only the last write counts. If nothing was written there is no path, and the check fails too.
  expect(visitor.written.at(-1)?.path).toContain(address);
});

test('somebody who has just signed up is offered to add a child and a device', async () => {
  for (const [routeName, button] of Object.entries({
    AccountFamilyCircle: '新建宝宝账号',
    AccountDeviceHome: '添加设备',
  })) {
    const visitor = new Visitor(routeName);
    visitor.prepare = (simulator) => answerWithoutData(simulator);
    await visitor.open([button]);
    // A button that is missing gives undefined, which fails just as a disabled one does.
    expect(visitor.find('创建新宝宝')?.isEnabled).toBe(true);
  }
});
