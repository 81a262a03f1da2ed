/*
 * Keeps the periods of the day in which the volume is limited, for each kind of client, and
 * answers the pages that show and set them. A plan is remembered for each device; saving changes
 * it in place and then writes it to the device's settings as well. The volume levels offered and
 * the decibels in the periods come from the same formula, so they agree.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { EarProtectionMode } from '@/domain/parentRules/EarProtectionPeriod';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answer, answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { rememberByDevice } from '../../../world/remember';

/**
 * from and to are seconds since midnight, while the volumes are levels. The decibel texts belong
 * to the two levels and are stored along with them.
 */
interface Period {
  from: number;
  to: number;
  defaultVolume: number;
  maxVolume: number;
  defaultDecibel: string;
  maxDecibel: string;
  mode?: EarProtectionMode;
  outHouseSwitch?: boolean;
}

/**
 * The keys are client types. A client without periods may be missing or have an empty list.
 */
type Plan = Record<string, Period[]>;

const HOUR = 3600;
const DECIBELS = 40;
/**
 * Each level adds 3 decibels to 40: level 1 gives 43, level 6 gives 58 and level 15 gives 85.
 */
const decibelOf = (level: number): string => `${DECIBELS + level * 3}分贝`;

/**
 * Takes whole hours and stores seconds, so 7 to 9 becomes 25200 to 32400.
 */
const createPeriod = (from: number, to: number, defaultVolume: number, maxVolume: number): Period => ({
  from: from * HOUR,
  to: to * HOUR,
  defaultVolume,
  maxVolume,
  defaultDecibel: decibelOf(defaultVolume),
  maxDecibel: decibelOf(maxVolume),
});

const CLIENTS = [
  { clientType: 'DEVICE', name: '设备' },
  { clientType: 'BUDS', name: '护耳耳机' },
  { clientType: 'PEDESTAL', name: '座舱' },
];

/**
 * Makes new objects on each call, so that a device which takes over this plan doesn't share its
 * periods with another. The earphones also get a mode and a switch; for the other clients the
 * condition is false and spreading it adds nothing.
 */
export const recommendedPlan = (): Plan =>
  Object.fromEntries(
    CLIENTS.map(({ clientType }) => [
      clientType,
      [createPeriod(7, 9, 6, 9), createPeriod(20, 22, 3, 5)].map((period) => ({
        ...period,
        ...(clientType === 'BUDS' && { mode: 'IN_HOUSE', outHouseSwitch: false }),
      })),
    ]),
  );

/** How loud each client may be; the parents' rules and the setting pages write the same periods. */
export const earProtectionOf = rememberByDevice(
  (world): Plan => (world.isEmpty ? {} : { DEVICE: [createPeriod(20, 22, 3, 5)] }),
);

/**
 * Besides the plans, this offers the 15 volume levels from 1 up. The advice stands at index 5,
 * which is level 6, the same that the recommended morning period has as its default.
 */
export function answerEarProtection(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_EARPROTECT_OPTIONS,
      answerTo(SettingApi.getEarProtectOptions, () =>
        CLIENTS.map((client) => ({
          ...client,
          iconUrl: samplePicture('screen', client.name),
          setTips: client.clientType === 'DEVICE' ? '还没有设置护耳时段，' : '保护宝贝的听力，',
          ...(client.clientType !== 'DEVICE' && {
            buyJump: {
              code: 'AppActiveH5Home',
              params: { title: client.name, linkUrl: 'https://m.velko.example/mall' },
            },
          }),
        })),
      ),
    )
    .on(
      'GET',
      settingPaths.GET_EARPROTECT_SETTING,
      answerTo(SettingApi.getEarProtectSettings, ({ query: { deviceId, clientType = '' }, world }) => {
        // Several clients can be asked for at once, separated by commas. Without a clientType
        // nothing matches.
        const wanted = clientType.split(',');
        const plans = Object.entries(earProtectionOf(world, deviceId));
        // An empty list counts as not set, so saving one for a client makes it disappear from this
        // answer.
        const found = plans.filter(([client, periods]) => wanted.includes(client) && periods.length > 0);
        // When nothing is set the answer is undefined, not an empty object.
        return found.length > 0 ? Object.fromEntries(found) : undefined;
      }),
    )
    .on<{ useDefault: boolean; clientType: string; settings: Period[] }>(
      'POST',
      settingPaths.POST_EARPROTECT_SETTING,
      answer(({ query: { deviceId = '' }, body: { useDefault, clientType, settings }, world }) => {
        const plan = earProtectionOf(world, deviceId);
        // The recommended plan has all three clients, so it replaces each of their lists, and the
        // posted clientType and settings are not looked at.
        if (useDefault) Object.assign(plan, recommendedPlan());
        else if (CLIENTS.some((client) => client.clientType === clientType)) plan[clientType] = settings;
        else throw new Refusal('没有找到该设备');
        // Reached when one of the first two branches has changed the plan; an unknown client is
        // refused before this. It hands the whole plan to the settings, not just the client that
        // was changed.
        world.settingValues.write(deviceId, OptionID.SysSettingEarprotectSetting, plan);
      }),
    )
    .on(
      'GET',
      settingPaths.GET_VOLUME_LEVEL_OPTIONS,
      answerTo(SettingApi.getVolumeLevelOptions, () =>
        Array.from({ length: 15 }, (_, index) => ({
          value: index + 1,
          name: decibelOf(index + 1),
          ...(index === 5 && { tips: '与平时说话的声音相当，建议使用' }),
        })),
      ),
    );
}
