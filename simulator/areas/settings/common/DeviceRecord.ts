import type { World } from '../../../world/World';

type Waiting<Fields> = Fields & { syncFields: string[] };

/**
 * A record of a device whose fields the parents change. Like its common settings, each change waits until the device
 * takes it over.
 *
 *     const memoryCourse = new DeviceRecord('memory', { reviewLimit: 999, autoSkip: false });
 *     answer(({ query, body, world }) => memoryCourse.write(world, query.deviceId, body));
 */
export class DeviceRecord<Fields extends object> {
  constructor(
    /** Tells this record's fields from those of all others. */
    private readonly name: string,
    private readonly first: Fields,
  ) {}

  private idOf(field: string): string {
    return `${this.name}.${field}`;
  }

  /** The fields that the device hasn't taken over yet are named in `syncFields`. */
  read({ settingValues }: World, deviceId: string | number = ''): Waiting<Fields> {
    const record: Waiting<Fields> = { ...this.first, syncFields: [] };
    for (const field of Object.keys(this.first)) {
      const changed = settingValues.get(deviceId, this.idOf(field));
      if (!changed) continue;
      Object.assign(record, { [field]: changed.value });
      if (changed.waiting) record.syncFields.push(field);
    }
    return record;
  }

  /** Takes the fields that the record has. */
  write({ settingValues }: World, deviceId: string | number = '', changes: object = {}): void {
    for (const [field, value] of Object.entries(changes)) {
      if (field in this.first) settingValues.write(deviceId, this.idOf(field), value);
    }
  }
}
