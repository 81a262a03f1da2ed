import { screen } from '@testing-library/react-native';
import type { Simulator } from '~simulator/createSimulator';
import { oldRefuse, refuse } from '~simulator/server/answers';
import { openScreen, tap, wait } from '~simulator/testing/openScreen';

test.each(['SettingAlarm', 'SettingBattery', 'DynamicCard'])(
  '%s says why it was last refused, and nothing where no answer came',
  async (page) => {
    let answer: object = { error: 408 };
    const prepare = ({ server }: Simulator) => {
      server.request = () => new Promise((resolve) => setTimeout(() => resolve(answer), 300));
    };
    await openScreen(page, {}, { prepare });
    await wait(2000);
    for (const reason of [undefined, '应用已下架', '正在维护', undefined]) {
      answer = reason ? { answer: { ...refuse(1403, reason), ...oldRefuse(1403, reason) } } : { error: 408 };
      await tap('重新加载');
      await wait(2000);
      expect(screen.queryAllByText(/应用已下架|正在维护/)).toHaveLength(reason ? 1 : 0);
      if (reason) screen.getByText(new RegExp(reason));
    }
  },
);
