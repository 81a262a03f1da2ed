import type { Sent } from '@/framework/records/Sent';
import { ok, oldOk, oldRefuse, refuse } from './answers';
import type { ServerCall } from './SimulatedServer';

/** Thrown where the server refuses a request; the message is for the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 403,
  ) {
    super(message);
  }
}

type Work<Body> = (call: ServerCall<Body>) => unknown;

function answerWith<Body>(
  work: Work<Body>,
  accept: (result: never) => unknown,
  decline: (code: number, message: string) => unknown,
): Work<Body> {
  return (call) => {
    try {
      return accept(work(call) as never);
    } catch (error) {
      if (error instanceof Refusal) return decline(error.code, error.message);
      throw error;
    }
  };
}

/** An answer in the newer envelope, with what the work gives as its `data`. */
export const answer = <Body = Record<string, unknown>>(work: Work<Body>): Work<Body> => answerWith(work, ok, refuse);

/** An answer in the older envelope, with the fields that the work gives. */
export const oldAnswer = <Body = Record<string, unknown>>(work: Work<Body>): Work<Body> =>
  answerWith(work, oldOk, oldRefuse);

/** A function of an API object that speaks to the server. */
type Call<Answer> = (...request: never[]) => Promise<Answer>;

/**
 * The answer to a call of the app, which is named only for its type: a sample that doesn't fit it fails to compile.
 *
 *     server.on('GET', phonePaths.GET_CARD, answerTo(PhoneApi.getCard, ({ query }) => cardOf(query.deviceId)))
 *
 * `answer` is enough for calls that promise nothing, as most writes do.
 */
export const answerTo = <Answer extends { data?: unknown }, Body = Record<string, unknown>>(
  _call: Call<Answer>,
  work: (call: ServerCall<Body>) => NoInfer<Sent<Answer['data']>>,
): Work<Body> => answer(work);

/** As `answerTo`, for the calls that speak the older envelope. */
export const oldAnswerTo = <Fields extends object, Body = Record<string, unknown>>(
  _call: Call<Fields>,
  work: (call: ServerCall<Body>) => NoInfer<Sent<Fields>>,
): Work<Body> => oldAnswer(work);
