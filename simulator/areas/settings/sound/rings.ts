/*
 * Answers the request for ring choices from fixed lists, picked by the `type` in the query. A type
 * without a list gets an empty one, not a refusal.
 */
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';

/**
 * Numbers start at 1 in each list, so '木鱼', second among the `ALARM` rings, has the value '木鱼-2'.
 * The first sound settings hold such values, so reordering a list breaks the match.
 */
const createRings = (...names: string[]) =>
  names.map((name, index) => ({
    name,
    value: `${name}-${index + 1}`,
    url: `https://media.velko.example/rings/${encodeURIComponent(name)}.mp3?seconds=6`,
  }));

const ALARM_RINGS = createRings('清晨小鸟', '森林木琴', '小火车', '海浪');

/** The maker's rings, by what they ring for. */
const RINGS: Record<string, ReturnType<typeof createRings>> = {
  CALL: createRings('星星电话', '跳跳糖', '小喇叭'),
  MESSAGE: createRings('水滴', '叮咚', '铃铛'),
  ALARM: createRings('轻轻提醒', '木鱼', '风铃'),
  SCHEDULE_ALARM: ALARM_RINGS,
};

export const answerRings = (server: SimulatedServer) =>
  server.on(
    'GET',
    settingPaths.GET_RINGONE_OPTIONS,
    answerTo(SettingApi.getRingoneOptions, ({ query: { type = '' } }) => RINGS[type] ?? []),
  );
