import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { Simulator } from '../createSimulator';
import { leaveOut, rowsOf } from '../server/answers';

/** Nobody begins without these: words of a unit, sentences that were read, what a dial or the chat app is set to. */
const ALWAYS_THERE = /units\/words|evaluations\/\d+\/sentences|clock-dials\/\d+|emchat/;
/** Without the parents' password, or the device's place, other things can't be set at all. */
const CONDITIONS = [OptionID.SysCoreGuardLockPwd, OptionID.SysLocationSettingGpsEnable];
/** Records that come into being when a family sets or does something for the first time, or on a day. */
const NONE_YET = new RegExp(
  [
    'babies/current',
    // The addresses of whole settings end so.
    'settings?\\?',
    'setting/content\\?',
    'parent-guard/config',
    'babyGuard/',
    'ear-protect/settings',
    'app-settings/profile',
    'device/password',
    'data-plan/device',
    'devices/\\d+/phone',
    'ranking',
    'history/month',
    'textbooks/progress',
    'textbook-app/learning',
    'battery/statistics',
    'reading/days/statistic',
    'months/statistic',
    'use-durations/daily',
    'points/\\d+/report',
    'memo-app/report/detail',
    'comments/\\w+/summary',
    'today/valid-list',
    'latest',
  ].join('|'),
);

/**
 * The family has nothing yet, and the server leaves all lists out, or sends null for them: some servers do one, some the
 * other. From the first write on it answers as ever.
 */
export function answerWithoutData({ server }: Pick<Simulator, 'server'>, none?: null): void {
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    const reply = await request(method, url, body);
    const hasWritten = server.written.some((sent) => sent.method !== 'GET');
    const isCondition = CONDITIONS.some((id) => JSON.stringify(body ?? '').includes(id));
    if (hasWritten || isCondition || ALWAYS_THERE.test(url)) return reply;
    const isNone = (value: unknown, name: string) =>
      rowsOf(value) !== undefined || (name === 'data' && NONE_YET.test(url));
    return { ...reply, answer: leaveOut(reply.answer, isNone, none) };
  };
}
