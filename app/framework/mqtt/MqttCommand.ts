import { type Failure, LostAnswer } from '../http/Failure';
import type { MqttMessage, MqttReply } from './MqttMessage';
import type { ReplyHandler } from './MqttReplyCallbackProxy';

/** A command to the current device, with what to do when it answers. */
export interface MqttCommand {
  cmd: string;
  /** A record, or for a few commands a list or a plain value. */
  data?: unknown;
  /** Wait for a reply; without it none of the functions below is called. */
  reply?: boolean;
  /** False takes the receipt for the result, for commands that the device only confirms. */
  timeoutAfterReceived?: boolean;
  callback?: (message: MqttMessage) => void;
  onReceived?: (reply: MqttReply) => void;
  onSuccess?: (reply: MqttReply) => void;
  onFailure?: (failure: Failure) => void;
  onTimeout?: () => void;
}

export const NO_REPLY = new LostAnswer(-200, '设备响应超时');

export function replyHandler(command: MqttCommand): ReplyHandler {
  const { timeoutAfterReceived, callback, onReceived, onSuccess, onFailure, onTimeout } = command;
  return {
    onReplyMessage(reply) {
      callback?.(reply.mqtt);
      if (reply.isSuccess || (reply.isReceived && timeoutAfterReceived === false)) onSuccess?.(reply);
      else if (reply.isReceived) onReceived?.(reply);
      else onFailure?.({ code: reply.code, msg: reply.msg });
    },
    onReplyTimeout() {
      onTimeout?.();
      onFailure?.(NO_REPLY);
    },
  };
}
