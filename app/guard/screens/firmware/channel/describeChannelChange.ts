import type { FirmwareChannel } from '../../../records/Firmware';

/** The less tried a channel is, the further down it stands. */
const CHANNELS = ['STABLE', 'EXPERIENCE', 'PREVIEW', 'TEST'];

const LESS_TRIED = ['', '体验版', '预览版', '测试版'].map(
  (name) => `最新${name}可能存在部分BUG，但不影响整体使用，是否确认切换。`,
);
const MORE_TRIED = ['稳定', '体验', '预览'].map(
  (name) => `切换至${name}版后，需要等下一个${name}版本释放，才能升级到新的${name}版本，是否确认切换。`,
);
/** From the test channel these are worded differently. */
const FROM_TEST: Record<string, string> = {
  EXPERIENCE: '切换至体验版后，需要下一个体验版本释放，才能升级到新的体验版本，是否确认切换。',
  PREVIEW: '切换至预览版后，需要等下一个预览版本释放，才能升级到新的预览版本，是否需要切换。',
};

/** What the parent should know before the device follows another channel. */
export function describeChannelChange(current: string, { versionType, title }: FirmwareChannel): string {
  const [from, to] = [current, versionType].map((channel) => CHANNELS.indexOf(channel)) as [number, number];
  if (from < 0 || to < 0) return `确定要升级至${title}?`;
  const text = to > from ? LESS_TRIED[to] : MORE_TRIED[to];
  return (current === 'TEST' && FROM_TEST[versionType]) || (text ?? '');
}
