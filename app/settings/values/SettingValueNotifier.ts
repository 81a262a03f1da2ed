import type { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import type { Subscription } from '@/framework/host';

type ValuesListener = (values: SettingValueEntity[]) => void;

/** Tells every open setting page which values were read or written. */
export class SettingValueNotifier {
  private static readonly instance = new SettingValueNotifier();

  private readonly listeners = new Map<object, Set<ValuesListener>>();

  static getInstance(): SettingValueNotifier {
    return SettingValueNotifier.instance;
  }

  onValueChanged(values: SettingValueEntity[]): void {
    for (const listener of [...this.listeners.values()].flatMap((ofOwner) => [...ofOwner])) listener(values);
  }

  addListener(owner: object, listener: ValuesListener): Subscription {
    const ofOwner = this.listeners.get(owner) ?? new Set();
    this.listeners.set(owner, ofOwner.add(listener));
    return { remove: () => void ofOwner.delete(listener) };
  }

  /** Removes all listeners of the owner. */
  removeListener(owner: object): void {
    this.listeners.delete(owner);
  }
}
