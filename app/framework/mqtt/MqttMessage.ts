import { getJSON, toText, withoutNulls } from '../utils/records';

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

/**
 * A device may send anything, and what it reports by itself mostly comes as JSON text. What a reply tells the user is a
 * text by the time that a page shows it.
 */
function readData(body: unknown): MessageData {
  const fields = (readReport(body) ?? {}) as MessageData;
  const { msg, ext } = fields as Record<string, unknown>;
  return { ...fields, msg: toText(msg), ext: toText(ext) ?? JSON.stringify(ext) };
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
  readonly data: MessageData;

  constructor(
    readonly cmd: string,
    /** All that came with it: a record, or a text that holds one. */
    readonly body: unknown,
  ) {
    this.data = readData(body);
  }

  static fromJson(text: string): MqttMessage {
    const { cmd, data } = withoutNulls(JSON.parse(text) as { cmd?: unknown; data?: unknown });
    if (typeof cmd !== 'string') throw new Error('A message of the device has no name.');
    return new MqttMessage(cmd, data);
  }

  get replyTo(): string | undefined {
    return this.cmd.startsWith(REPLY) ? this.data.replyTo : undefined;
  }
}

/**
 * What a message or a reply tells, for the record that declares it; nothing when it is broken. It is mostly sent as
 * JSON text.
 *
 *     DeviceNetwork.entityWithObject(readReport(message.body))
 */
export function readReport(sent: unknown): object | undefined {
  const report = withoutNulls(getJSON<unknown>(sent));
  return typeof report === 'object' && report !== null ? report : undefined;
}
