/*
 * Serves one fixed firmware version with its notes, the channels to choose from, and the warranty
 * of the device. The chosen channel and the automatic update are the only state, remembered per
 * device through settingOf. The POST changes that object in place, and both the version check and
 * the settings page read it, so a new channel shows up in both. The channel changes only the label
 * in the version check: version, size and files stay the same.
 */
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { answer } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { momentOf, serverTime } from '../../world/clocks';
import { rememberByDevice } from '../../world/remember';
import { currentDevice } from '../../world/World';

const CHANNELS = [
  { title: '稳定版', info: '经过充分测试，推荐所有家庭使用', versionType: 'STABLE' },
  { title: '体验版', info: '更早用上新功能，可能存在少量问题', versionType: 'EXPERIENCE' },
  { title: '预览版', info: '最新的功能，可能不稳定', versionType: 'PREVIEW' },
];

const NOTES = [
  { title: '5.1.2.0 更新内容', contents: ['睡前故事支持定时关闭', '优化了Wi-Fi连接速度', '修复了已知问题'] },
  { title: '5.1.0.0 更新内容', contents: ['新增英文儿歌跟读', '极简模式支持更换壁纸'] },
];

/**
 * The first value has to be a versionType from CHANNELS, since the settings answer sends both side
 * by side.
 */
const settingOf = rememberByDevice(() => ({ versionType: 'STABLE', autoUpdate: true }));

/** The newest firmware and the channels that it comes through. */
export function answerFirmware(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'GET',
      guardPaths.GET_VERSION_CHECK,
      answer(({ query: { deviceId } }) => ({
        version: '5.1.2.0',
        versionType: settingOf(world, deviceId).versionType,
        versionHistories: NOTES,
        size: 318_767_104,
        url: 'https://files.velko.example/firmware/5.1.2.0.zip',
        md5: '0f343b0931126a20f133d67c2b018a3b',
        diffPatch: {
          url: 'https://files.velko.example/firmware/5.1.2.0.patch',
          md5: '98dce83da57b0395e163467c9dae521b',
        },
      })),
    )
    .on(
      'GET',
      guardPaths.GET_UPGRADE_SETTING,
      answer(({ query: { deviceId } }) => ({ ...settingOf(world, deviceId), aisles: CHANNELS })),
    )
    .on<{ type?: string; autoUpdate?: boolean }>(
      'POST',
      guardPaths.POST_UPGRADE_SETTING,
      answer(({ query: { deviceId }, body: { type, autoUpdate } }) => {
        const setting = settingOf(world, deviceId);
        // Object.assign skips undefined, false and empty sources, so a field that wasn't sent
        // keeps its value. autoUpdate is compared with undefined because false is a real choice:
        // sending only autoUpdate false switches updates off and leaves the channel alone.
        Object.assign(setting, type && { versionType: type }, autoUpdate !== undefined && { autoUpdate });
      }),
    )
    .on(
      'GET',
      guardPaths.GET_DEVICE_SAFE_GUARD,
      answer(() =>
        currentDevice(world)
          ? {
              firstBound: momentOf(serverTime('2026-03-08')),
              expireFreeQualityDate: '2027-03-08 23:59:59',
              isCanBuy: true,
              carefreeForThreeText: '三年内意外损坏可享受免费维修，激活一年内可以购买。',
              official: '已生效',
              careSwapText: '一年内出现非人为的性能故障，直接更换新设备。',
              residueSuperDay: 0,
            }
          : {},
      ),
    );
}
