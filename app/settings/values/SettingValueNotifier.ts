import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import type { BaseController } from '@/framework';
import type { Subscription } from '@/framework/host';

type ValuesListener = (values: SettingValueEntity[]) => void;
/** A setting page, with the device and child that it shows. */
type Owner = Pick<BaseController, 'openedFor'>;

/** Tells the open setting pages of a device which of its values were read or written. */
export class SettingValueNotifier {
  private static readonly instance = new SettingValueNotifier();

  private readonly listeners = new Map<Owner, Set<ValuesListener>>();
  /** What each page has heard, and of which device. */
  private readonly known = new WeakMap<Owner, { subject: string; values: SettingValueEntity[] }>();

  static getInstance(): SettingValueNotifier {
    return SettingValueNotifier.instance;
  }

  onValueChanged(values: SettingValueEntity[], subject: string): void {
    const concerned = [...this.listeners].filter(([{ openedFor }]) => openedFor === subject);
    for (const [owner] of concerned) {
      this.known.set(owner, { subject, values: SettingValueEntity.merge(this.findKnown(owner, subject), values) });
    }
    for (const listener of concerned.flatMap(([, ofOwner]) => [...ofOwner])) listener(values);
  }

  /** What a page knows of the device's settings. */
  findKnown(owner: Owner, subject: string): readonly SettingValueEntity[] {
    const known = this.known.get(owner);
    return known?.subject === subject ? known.values : [];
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
