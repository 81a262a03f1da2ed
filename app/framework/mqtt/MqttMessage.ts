import { withoutNulls } from '../utils/records';

const REPLY = 'reply';

/** Codes of a reply: received and still working, done; any other is a failure. */
const RECEIVED = 0;
const DONE = 200;

interface MessageData {
  replyTo?: string;
  code?: number;
  /** Tells the user what happened. */
  msg?: string;
  /** The result as JSON text. */
  ext?: string;
  [field: string]: unknown;
}

/** The answer of the device to one command. */
export class MqttReply {
  readonly code: number | undefined;
  readonly msg: string | undefined;
  readonly ext: string | undefined;

  constructor(readonly mqtt: MqttMessage) {
    ({ code: this.code, msg: this.msg, ext: this.ext } = mqtt.data);
  }

  get isReceived(): boolean {
    return this.code === RECEIVED;
  }

  get isSuccess(): boolean {
    return this.code === DONE;
  }
}

/** One message from the device. */
export class MqttMessage {
  constructor(
    readonly cmd: string,
    readonly data: MessageData,
  ) {}

  static fromJson(text: string): MqttMessage {
    const { cmd, data } = withoutNulls(JSON.parse(text) as { cmd: string; data?: MessageData });
    return new MqttMessage(cmd, data ?? {});
  }

  get replyTo(): string | undefined {
    return this.cmd.startsWith(REPLY) ? this.data.replyTo : undefined;
  }
}
