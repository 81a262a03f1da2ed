/*
 * Runs errands against a simulated server that turns writes down, then opens pages whose loading
 * gets no answer or a refusal. Each row of the table names a page, the steps on it and what must
 * hold afterwards: the same page is still open and one toast gives the reason. The second part
 * replaces `server.request` itself, so the reason has to appear in the page instead.
 */
import { screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { Simulator } from '~simulator/createSimulator';
import { oldRefuse, refuse } from '~simulator/server/answers';
import { move, pick, press, testErrands } from '~simulator/testing/errands';
import { openScreen, tap, wait } from '~simulator/testing/openScreen';

/** The page stays, and nothing is said to be done. */
const refusedOn = (page: string) => ({ opens: page, toasts: ['服务器正在维护，暂时不能修改'] });
const REFUSED = { scenario: 'writes-refused' } as const;

testErrands([
  ['SettingAlarm', ['9:00', move('分', 2), '保存'], refusedOn('SettingAlarmAdd'), REFUSED],
  ['SettingAlarm', ['9:00', '删除', '删除'], refusedOn('SettingAlarmAdd'), REFUSED],
  ['SettingProtectEar', ['20:00-22:00', pick('开始时间', 1), '保存'], refusedOn('SettingProtectEarAdd'), REFUSED],
  ['SettingRingMessage', ['风铃'], refusedOn('SettingRingMessage'), REFUSED],
  ['SettingCartoon', ['会飞的种子1'], refusedOn('SettingCartoon'), REFUSED],
  ['SettingArithmetic', ['学习内容', '三年级', '应用题'], refusedOn('SettingArithmeticChoose'), REFUSED],
  ['SettingNoticeList', ['清空', '确定'], refusedOn('SettingNoticeList'), REFUSED],
  [
    'SimpleModeHome',
    [press('删除', 2)],
    refusedOn('SimpleModeHome'),
    {
      ...REFUSED,
      prepare: ({ world }) => world.settingValues.write(world.currentDeviceId, OptionID.SysLauncherMainviewMode, 1),
    },
  ],
]);

test.each(['SettingAlarm', 'SettingBattery', 'DynamicCard'])(
  '%s says why it was last refused, and nothing where no answer came',
  async (page) => {
    let answer: object = { error: 408 };
    const prepare = ({ server }: Simulator) => {
      // The reply is picked when the timer fires, so setting `answer` before a tap decides what
      // that tap gets back.
      server.request = () => new Promise((resolve) => setTimeout(() => resolve(answer), 300));
    };
    await openScreen(page, {}, { prepare });
    await wait(2000);
    // The second reason must replace the first and the last round must clear it, so the counts are
    // 0, 1, 1, 0.
    for (const reason of [undefined, '应用已下架', '正在维护', undefined]) {
      answer = reason ? { answer: { ...refuse(1403, reason), ...oldRefuse(1403, reason) } } : { error: 408 };
      await tap('重新加载');
      await wait(2000);
      expect(screen.queryAllByText(/应用已下架|正在维护/)).toHaveLength(reason ? 1 : 0);
      if (reason) screen.getByText(new RegExp(reason));
    }
  },
);
