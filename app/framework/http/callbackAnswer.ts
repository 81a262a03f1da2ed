import { type Failure, NETWORK_FAILURE_TEXT } from '..';
import type { HttpCallback } from './serverRequests';

/** Answers of the older calls that take a callback: with `err` they have failed, and `msg` tells the user why. */
export interface CallbackAnswer {
  err?: number | string;
  msg?: string;
}

/** Waits for one of the older calls that take a callback. A set `err` in the answer is a failure too. */
export function callbackAnswer<Answer extends object>(
  send: (callback: HttpCallback<Answer & CallbackAnswer>) => void,
): Promise<Answer> {
  return new Promise((resolve, reject) =>
    send((error, answer) => {
      const { err, msg = NETWORK_FAILURE_TEXT }: CallbackAnswer = answer ?? {};
      if (error || err) reject({ code: (err || error) as Failure['code'], msg } satisfies Failure);
      else resolve(answer);
    }),
  );
}
