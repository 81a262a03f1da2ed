/** A record from the host: iOS hands it over as it is, Android as JSON text. */
export type HostAnswer = unknown;
export type AnswerCallback = (answer?: HostAnswer) => void;
export type TransportCallback = (error?: unknown, answer?: HostAnswer) => void;
