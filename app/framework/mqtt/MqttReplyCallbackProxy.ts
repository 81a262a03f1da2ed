import type { MqttReply } from './MqttMessage';

export interface ReplyHandler {
  onReplyMessage(reply: MqttReply): void;
  onReplyTimeout(): void;
}

/** Waits for the replies to one command. */
export class MqttReplyCallbackProxy {
  constructor(private readonly waiter: { callback: ReplyHandler; timeoutAfterReceived: boolean }) {}

  /** Whether a receipt starts a new wait for the result. */
  isTimeoutAfterReceived(): boolean {
    return this.waiter.timeoutAfterReceived;
  }

  onReplyMessage(reply: MqttReply): void {
    this.waiter.callback.onReplyMessage(reply);
  }

  onReplyTimeout(): void {
    this.waiter.callback.onReplyTimeout();
  }
}
