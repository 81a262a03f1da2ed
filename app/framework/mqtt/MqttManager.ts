import { UUIDGenerator, VLKNativePlugin } from '../host';
import { askToSend } from '../http/inNameOf';
import { callEach } from '../utils/listeners';
import { MqttMessage, MqttReply } from './MqttMessage';
import { MqttReplyCallbackProxy, type ReplyHandler } from './MqttReplyCallbackProxy';

interface MqttListener {
  onReceiveMessage(message: MqttMessage): void;
}

/** The device reports what it plays every second. */
const CHATTY_COMMAND = 'playInfo';

/** Sends commands to the current device and brings each reply to the one who waits for it. */
export class MqttManager {
  static readonly TIME_OUT = 10000;
  private static instance: MqttManager | undefined;

  private listeners: MqttListener[] = [];
  private readonly waitReplyMap = new Map<string, MqttReplyCallbackProxy>();
  private readonly timeoutMap = new Map<string, ReturnType<typeof setTimeout>>();

  static getInstance(): MqttManager {
    MqttManager.instance ??= new MqttManager();
    return MqttManager.instance;
  }

  /** Answers the message id, under which the reply waiter stays until `removeReplyListner`. */
  async sendMessage(
    cmd: string,
    data: unknown,
    reply = false,
    timeoutAfterReceived = true,
    callback: ReplyHandler,
  ): Promise<string> {
    const mayLeave = askToSend(cmd);
    const msgId = await UUIDGenerator.getRandomUUID();
    await mayLeave();
    Logger.info('发送Mqtt消息', { cmd, reply, msgId, data });
    if (reply) {
      this.waitReplyMap.set(msgId, new MqttReplyCallbackProxy({ callback, timeoutAfterReceived }));
      this.postTimeout(msgId);
    }
    VLKNativePlugin.sendMqttPublic(msgId, cmd, data, reply);
    return msgId;
  }

  /** Takes an event of the host; only those with an `mqtt` text come from the device. */
  dispatchMessage(event: { mqtt?: string }): void {
    if (!event.mqtt) return;
    try {
      const message = MqttMessage.fromJson(event.mqtt);
      if (message.cmd !== CHATTY_COMMAND) {
        Logger.info('接收Mqtt消息', { cmd: message.cmd, data: message.data });
      }
      if (!this.answerWaiter(message)) {
        callEach(this.listeners, (listener) => listener.onReceiveMessage(message));
      }
    } catch (error) {
      Logger.info('解析mqtt失败', error);
    }
  }

  private answerWaiter(message: MqttMessage): boolean {
    const msgId = message.replyTo;
    const waiter = msgId && this.waitReplyMap.get(msgId);
    if (!waiter) return false;
    clearTimeout(this.timeoutMap.get(msgId));
    const reply = new MqttReply(message);
    waiter.onReplyMessage(reply);
    // The handler may have closed its page, and the wait with it.
    const isStillWaiting = reply.isReceived && this.waitReplyMap.has(msgId);
    if (isStillWaiting && waiter.isTimeoutAfterReceived()) this.postTimeout(msgId);
    return true;
  }

  registerListener(listener: MqttListener): void {
    this.listeners.push(listener);
  }

  removeListener(listener: MqttListener): void {
    const index = this.listeners.indexOf(listener);
    if (index >= 0) this.listeners.splice(index, 1);
  }

  removeReplyListner(msgIds: string[]): void {
    for (const msgId of msgIds) {
      clearTimeout(this.timeoutMap.get(msgId));
      this.timeoutMap.delete(msgId);
      this.waitReplyMap.delete(msgId);
    }
  }

  postTimeout(msgId: string): void {
    clearTimeout(this.timeoutMap.get(msgId));
    const timer = setTimeout(() => this.waitReplyMap.get(msgId)?.onReplyTimeout(), MqttManager.TIME_OUT);
    this.timeoutMap.set(msgId, timer);
  }
}
