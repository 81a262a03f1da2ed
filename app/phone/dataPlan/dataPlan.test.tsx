import { screen } from '@testing-library/react-native';
import { ok } from '~simulator/server/answers';
import { move, readScreen, testErrands, walk } from '~simulator/testing/errands';
import { openScreen, tap, wait } from '~simulator/testing/openScreen';
import { dataPlanPaths } from './paths';

const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

testErrands([
  ['FlowManage', ['开通状态', '返回'], { shows: 'ID:701 已到期 续费' }, { scenario: 'card-activating' }],
  ['FlowManage', ['续费'], { opens: ['AppActiveH5Home', { linkUrl: 'https://m.velko.example/fh5/article/23600' }] }],
  [
    'FlowManage',
    ['2027', move('年', -1), '确定'],
    { shows: '2026 1月 12 MB 2月 49 MB' },
    { prepare: () => void jest.setSystemTime(new Date(2027, 0, 6, 10, 30)) },
  ],
]);

test('the number of the card is copied, and the operator`s own steps are told', async () => {
  const { host, server } = await walk('AuthenticationProcess', ['复制']);
  expect(server.requests.at(-1)?.path).toContain('23602');
  expect(await host.phone.clipboard.getText()).toBe('89860320240010701234');
});

test('the plan and what was used of it are loaded again when the network is back', async () => {
  const { world } = await walk('FlowManage', [], { scenario: 'server-down' });
  world.isServerDown = false;
  await tap('重新加载');
  expect(readScreen()).toContain('流量没有加载出来');
  await tap('重新加载');
  expect(readScreen()).not.toContain('重新加载');
});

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
  expect(readScreen()).toContain('重启成功 连接成功 正在下发码号 该流程预计需要5-10分钟，请保持网络畅通 开通成功');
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
