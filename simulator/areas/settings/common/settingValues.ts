/*
 * Passes reads and writes of common settings on to the world's `settingValues`, by the device's id
 * and the setting's id. A missing device id becomes '' in both, so they agree on the key.
 */
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { SettingApi } from '@/settings/api/SettingApi';
import { answer, answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';

/** The common settings: read by their names, written, and waiting until the device has taken them over. */
export function answerSettingValues(server: SimulatedServer): void {
  server
    .on<{ data: string[] }>(
      'POST',
      deviceSettingPaths.POST_SETTING_FETCH,
      answerTo(SettingApi.postSettingFetch, ({ query: { deviceId = '' }, body, world }) =>
        body.data.flatMap((id) => {
          const known = world.settingValues.get(deviceId, id);
          // Unknown ids drop out, so three ids with one unknown give two entries. Callers must
          // match them by `id`, not by place.
          return known ? [{ id, ...known }] : [];
        }),
      ),
      { changes: false },
    )
    .on<{ data: { id: string; value: unknown }[] }>(
      'PATCH',
      deviceSettingPaths.PATCH_SETTING_ITEMS,
      answer(({ query: { deviceId = '' }, body, world }) => {
        for (const { id, value } of body.data) world.settingValues.write(deviceId, id, value);
      }),
    );
}
