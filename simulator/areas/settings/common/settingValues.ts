import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { settingPaths } from '@/domain/deviceSettings/api/settingPaths';
import { answer, answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';

/** The common settings: read by their names, written, and waiting until the device has taken them over. */
export function answerSettingValues(server: SimulatedServer): void {
  server
    .on<{ data: string[] }>(
      'POST',
      settingPaths.POST_SETTING_FETCH,
      answerTo(SettingApi.postSettingFetch, ({ query: { deviceId = '' }, body, world }) =>
        body.data.flatMap((id) => {
          const known = world.settingValues.get(deviceId, id);
          return known ? [{ id, ...known }] : [];
        }),
      ),
      { changes: false },
    )
    .on<{ data: { id: string; value: unknown }[] }>(
      'PATCH',
      settingPaths.PATCH_SETTING_ITEMS,
      answer(({ query: { deviceId = '' }, body, world }) => {
        for (const { id, value } of body.data) world.settingValues.write(deviceId, id, value);
      }),
    );
}
