import { screen } from '@testing-library/react-native';
import { ok } from '~simulator/server/answers';
import { openScreen, tap, wait } from '~simulator/testing/openScreen';
import { dataPlanPaths } from './paths';

const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

test('a registration only counts when the server has taken it', async () => {
  const { world, phone } = await openScreen('FlowManage', {}, { scenario: 'writes-refused' });
  await tap('去实名认证');
  await tap('我已实名认证');
  expect([phone.getScreen().toast?.text, isShown('认证流程')]).toEqual(['服务器正在维护，暂时不能修改', true]);
  world.areWritesRefused = false;
  await tap('我已实名认证');
  expect([isShown('认证流程'), isShown('去实名认证')]).toEqual([false, false]);
});

test('the steps of the activation go on to the plan', async () => {
  let state = 4;
  await openScreen(
    'FlowNewActivateManage',
    {},
    {
      prepare: ({ server }) =>
        server.on('GET', dataPlanPaths.GET_FLOW_ACTIVATE_STATUS, () => ({ code: 200, data: { state } })),
    },
  );
  expect([isShown('连接成功'), isShown('正在下发码号'), isShown(/^该流程预计需要/)]).toEqual([true, true, true]);
  state = 5;
  await wait(5100);
  expect(isShown(/^有效期至：\d{4}-03-01$/)).toBe(true);
  await tap('查看王卡');
  expect(isShown('已使用流量')).toBe(true);
});

test('a plan that has just begun is no expired one, and its end may be a number', async () => {
  const endDate = new Date(2027, 2, 1).getTime();
  let state = 4;
  let isBusy = false;
  await openScreen(
    'FlowManage',
    {},
    {
      prepare: ({ server }) =>
        server
          .on('GET', dataPlanPaths.GET_FLOW_ACTIVATE_STATUS, () => ok({ state }))
          .on('GET', dataPlanPaths.GET_DATAPLAN_DEVICE_INFO, () =>
            isBusy ? { code: 500 } : ok({ state: state === 5 ? 'NORMAL' : '', endDate }),
          ),
    },
  );
  expect(isShown('已到期')).toBe(true);
  await tap('开通状态');
  state = 5;
  isBusy = true;
  await wait(5100);
  isBusy = false;
  await wait(5100);
  expect(isShown('有效期至：2027-03-01')).toBe(true);
  await tap('查看王卡');
  expect([isShown('已到期'), isShown('2027年03月01日到期')]).toEqual([false, true]);
});
