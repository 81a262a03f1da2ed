/*
 * Runs openWeekPlan on both platforms, with and without a host entry over the page, and compares
 * the screens that remain.
 */
import { DApplication } from '@/framework';
import type { HostPlatform } from '@/framework/host';
import { openScreen, settle } from '~simulator/testing/openScreen';
import { openWeekPlan } from './openWeekPlan';

test.each<[HostPlatform, boolean, string[]]>([
  ['ios', false, ['SchedulePlanList']],
  ['android', false, ['EdifyAddSchedule', 'SchedulePlanList']],
  ['ios', true, ['ChitChatMessage']],
  ['android', true, ['ChitChatMessage']],
])('on %s the plan opens; what the host has opened meanwhile (%s) stays instead', async (platform, isCovered, open) => {
  const { phone } = await openScreen('EdifyAddSchedule', {}, { platform });
  const page = [...DApplication.getRouteMap().values()][0]!;
  // The chat entry takes the page off the top of its way, so openWeekPlan closes that way and
  // returns before any jump to the plan.
  if (isCovered) await settle(() => phone.openEntry('chat', 'ChitChatMessage'));
  await settle(() => openWeekPlan(page));
  expect(phone.getScreen().layers.map((layer) => layer.kind === 'entry' && layer.props.routeName)).toEqual(open);
});
