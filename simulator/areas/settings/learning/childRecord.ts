import type { ServerCall } from '../../../server/SimulatedServer';
import { DeviceRecord } from '../common/DeviceRecord';

/**
 * A record that each child has of its own, on the device that it uses.
 *
 *     const textbook = childRecord('textbook', { textBookId: 0 });
 *     answer((call) => textbook(call).write(call.body));
 */
export const childRecord =
  <Fields extends object>(name: string, first: Fields) =>
  ({ query: { deviceId, babyId = '' }, world }: Pick<ServerCall, 'query' | 'world'>, part = '') => {
    const record = new DeviceRecord(`${name}${part}.${babyId}`, first);
    return {
      read: () => record.read(world, deviceId),
      write: (changes: object) => record.write(world, deviceId, changes),
    };
  };
