/*
 * Answers what the chat, note and AI pages of a device ask for. Chat and note settings live in two
 * `DeviceRecord`s, which overlay a device's changes on the first values given here, so a read
 * after a write goes through the same stored fields. The AI roles and the chat limits are fixed
 * lists that no request changes.
 */
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { commonPaths } from '@/domain/shared/commonPaths';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answer, answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { DeviceRecord } from '../common/DeviceRecord';

/**
 * These keys also decide what a POST may store: `write` skips a key of the body that isn't among
 * them. The name becomes part of the stored ids, as in `emchat.talkManual`, so it must differ from
 * the names of other records.
 */
const chat = new DeviceRecord('emchat', { autoConnectDuration: 10, talkManual: false, autoBreakDuration: 300 });
const notes = new DeviceRecord('notes', { recordingDuration: 1800 });

/**
 * Ids follow the place in the list, 61 to 64, so inserting a role shifts those after it. The first
 * settings in `appsPart` refer to 64, the last one here. `face` only picks the picture and is left
 * out of the answer.
 */
const AI_ROLES = [
  { face: '机器人', name: '小Vel', intro: '回答宝宝的十万个为什么' },
  { face: '老师', name: '故事阿姨', intro: '和宝宝一起编故事' },
  { face: '小狐狸', name: 'Lily', intro: '用简单的英语和宝宝聊天' },
  { face: '恐龙', name: '恐龙博士', intro: '最了解恐龙和大自然' },
].map(({ face, ...role }, index) => ({ uid: 61 + index, iconUrl: samplePicture('person', face), ...role }));

/** What the apps of the device can be set to, beside how long they may be used. */
export function answerAppPages(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_EMCHAT_SETTING,
      answerTo(SettingApi.getEmchatSetting, ({ query: { deviceId }, world }) => chat.read(world, deviceId)),
    )
    .on(
      'POST',
      settingPaths.POST_EMCHAT_SETTING,
      answer(({ query: { deviceId }, body, world }) => chat.write(world, deviceId, body)),
    )
    .on(
      'GET',
      settingPaths.GET_HANDNOTE_SETTINGS,
      answerTo(SettingApi.getHandNoteSettings, ({ query: { deviceId }, world }) => notes.read(world, deviceId)),
    )
    .on(
      'POST',
      settingPaths.POST_HANDNOTE_SETTINGS,
      answer(({ query: { deviceId }, body, world }) => notes.write(world, deviceId, body)),
    )
    .on(
      'GET',
      settingPaths.GET_AI_CHARACTERS,
      answerTo(SettingApi.getAiRoles, ({ world }) => (world.isEmpty ? [] : AI_ROLES)),
    )
    .on(
      'GET',
      commonPaths.GET_AI_CHAT_LIMIT_OPTIONS,
      answerTo(ApiUtils.getAiChatLimitOptions, () =>
        [10, 50, 100, 200, 500].map((value) => ({ value, name: `${value}次` })),
      ),
    );
}
