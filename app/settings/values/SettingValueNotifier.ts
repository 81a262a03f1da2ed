import type { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import type { BaseController } from '@/framework';
import type { Subscription } from '@/framework/host';

type ValuesListener = (values: SettingValueEntity[]) => void;
/** A setting page, with the device and child that it shows. */
type Owner = Pick<BaseController, 'openedFor'>;

/** Tells the open setting pages of a device which of its values were read or written. */
export class SettingValueNotifier {
  private static readonly instance = new SettingValueNotifier();

  private readonly listeners = new Map<Owner, Set<ValuesListener>>();

  static getInstance(): SettingValueNotifier {
    return SettingValueNotifier.instance;
  }

  onValueChanged(values: SettingValueEntity[], subject: string): void {
    const concerned = [...this.listeners].filter(([{ openedFor }]) => openedFor === subject);
    for (const listener of concerned.flatMap(([, ofOwner]) => [...ofOwner])) listener(values);
  }

  addListener(owner: Owner, listener: ValuesListener): Subscription {
    const ofOwner = this.listeners.get(owner) ?? new Set();
    this.listeners.set(owner, ofOwner.add(listener));
    return { remove: () => void ofOwner.delete(listener) };
  }

  /** Removes all listeners of the owner. */
  removeListener(owner: Owner): void {
    this.listeners.delete(owner);
  }
}
