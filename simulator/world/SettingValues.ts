interface SettingValue {
  value: unknown;
  /** The device hasn't taken it over yet. */
  waiting: boolean;
}

/** The values of the common settings, for each device. */
export class SettingValues {
  /** How every device is set before anybody has changed it. */
  readonly first: Record<string, unknown> = {};
  private readonly devices = new Map<string, Map<string, SettingValue>>();

  private ofDevice(deviceId: number | string): Map<string, SettingValue> {
    const values = this.devices.get(String(deviceId)) ?? new Map<string, SettingValue>();
    this.devices.set(String(deviceId), values);
    return values;
  }

  get(deviceId: number | string, id: string): SettingValue | undefined {
    const known = this.ofDevice(deviceId).get(id);
    return known ?? (id in this.first ? { value: this.first[id], waiting: false } : undefined);
  }

  write(deviceId: number | string, id: string, value: unknown): void {
    this.ofDevice(deviceId).set(id, { value, waiting: true });
  }

  /** What the device hasn't taken over yet. */
  waitingIds(deviceId: number | string): string[] {
    return [...this.ofDevice(deviceId)].flatMap(([id, { waiting }]) => (waiting ? [id] : []));
  }

  /** The device asks for its settings. */
  apply(deviceId: number | string): void {
    for (const setting of this.ofDevice(deviceId).values()) setting.waiting = false;
  }
}
