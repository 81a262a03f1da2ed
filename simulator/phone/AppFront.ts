import type { HostPlatform } from '@/framework/host';
import type { PhoneState } from './PhoneState';

export type AppState = 'active' | 'inactive' | 'background';

/**
 * Whether the user sees the app. While another one, or a question of the phone, is in front, nobody but the app state tells
 * of it.
 */
export class AppFront {
  private leftAt = 0;
  /** Hears how long the user was elsewhere, in milliseconds, before the app does. */
  onReturn = (_awayFor: number): void => {};

  constructor(
    private readonly platform: HostPlatform,
    private readonly phone: PhoneState,
    private readonly tell: (state: AppState) => void,
  ) {}

  /** Android takes its own questions for another app. */
  cover(): void {
    this.tell(this.platform === 'ios' ? 'inactive' : 'background');
  }

  uncover(): void {
    this.tell('active');
  }

  /** Opens another app, or the phone's home screen. */
  leave(otherApp = '手机主屏幕'): void {
    this.leftAt = Date.now();
    this.phone.change({ otherApp });
    this.cover();
    if (this.platform === 'ios') this.tell('background');
  }

  comeBack(): void {
    this.phone.change({ otherApp: null });
    this.onReturn(Date.now() - this.leftAt);
    this.uncover();
  }
}
