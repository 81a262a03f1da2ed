import { Component } from 'react';
import { DApplication } from '../application/DApplication';
import type { Subscription } from '../host';
import { answerAs, onlyFor } from '../jumps/answers';
import { callSafely } from '../utils/listeners';
import { SubscriptionBag } from '../utils/SubscriptionBag';
import type { AnswerOf, CallbackName } from './Callbacks';
import type { ScreenProps } from './ScreenProps';

/** What a screen listens to and starts. All of it ends with the screen. */
export abstract class ScreenEvents<Params extends object = object> extends Component<ScreenProps> {
  /** The route name followed by "Controller". */
  pageName = '';
  /** False as soon as the screen closes: answers that arrive later have nowhere to go. */
  controllerIsActive = false;
  protected readonly endings = new SubscriptionBag();
  /** Handlers of the app's events, by their names. */
  private readonly listeners = new Map<string, Map<unknown, Subscription>>();

  /** Ends a subscription together with the screen. */
  endWithScreen(subscription: Subscription): Subscription {
    return this.endings.add(subscription);
  }

  protected startTimer(run: () => void, milliseconds: number): Subscription {
    const timer = setTimeout(() => {
      ending.remove();
      callSafely(run);
    }, milliseconds);
    const ending = this.endings.add({ remove: () => clearTimeout(timer) });
    return ending;
  }

  protected startInterval(run: () => void, milliseconds: number): Subscription {
    const timer = setInterval(() => callSafely(run), milliseconds);
    return this.endings.add({ remove: () => clearInterval(timer) });
  }

  /** The subscription ends with the screen. However often a handler is added, it hears the event once. */
  addEventListener<T>(eventName: string, handler: (data: T) => void): Subscription {
    const ofName = this.listeners.get(eventName) ?? new Map<unknown, Subscription>();
    this.listeners.set(eventName, ofName);
    ofName.get(handler)?.remove();
    const subscription = this.endings.add(DApplication.addListener(eventName, handler));
    ofName.set(handler, subscription);
    return subscription;
  }

  /** None of the screen's handlers hears the event any more. */
  removeEventListener(eventName: string): void {
    for (const subscription of this.listeners.get(eventName)?.values() ?? []) subscription.remove();
    this.listeners.delete(eventName);
  }

  removeAllEventListener(): void {
    for (const eventName of [...this.listeners.keys()]) this.removeEventListener(eventName);
  }

  onceEventListener<T>(eventName: string, handler: (data: T) => void): Subscription {
    return this.endings.add(DApplication.onceListener(eventName, handler));
  }

  emitEvent(eventName: string, data?: unknown): void {
    DApplication.emit(eventName, data);
  }

  /** A wrapper that does nothing once the screen has closed. */
  safeCallback<A extends unknown[], R>(callback?: (...args: A) => R, context?: unknown): (...args: A) => R | undefined {
    return (...args) => {
      if (this.controllerIsActive) return callback?.apply(context, args);
      Logger.info('控制器已经被卸载,无法回调');
      return undefined;
    };
  }

  // ---- Answers to the page that opened this one ----

  getCallbackListenerName(paramName: string, pageName = this.pageName): string {
    return `${pageName}_${paramName}`;
  }

  /** What the page answers this time; a handler from an earlier time hears nothing any more. */
  addCallbackListener(targetPage: string, paramName: string, handler: (data: unknown) => void): void {
    this.removeCallbackListener(targetPage, paramName);
    this.addEventListener(this.getCallbackListenerName(paramName, targetPage), onlyFor(this, handler));
  }

  removeCallbackListener(targetPage: string, paramName: string): void {
    this.removeEventListener(this.getCallbackListenerName(paramName, targetPage));
  }

  /** Answers whether the page that asked is still there to hear it. */
  emitCallbackListener<Name extends CallbackName<Params>>(paramName: Name, ...[data]: AnswerOf<Params[Name]>): boolean {
    const { opener } = (this.props.route.params ?? {}) as { opener?: string };
    const name = this.getCallbackListenerName(paramName);
    const isHeard = opener ? Boolean(DApplication.getPageFromRoutes(opener)) : DApplication.isHeard(name);
    answerAs({ sender: this, opener }, () => this.emitEvent(name, data));
    return isHeard;
  }
}
