import type { HttpMethod } from '../host';

import { type Failure, NETWORK_FAILURE_TEXT } from './Failure';
import { HttpWrap } from './HttpWrap';
import { askToSend } from './inNameOf';
import { promiseOldRequest } from './serverRequests';

/** As `getUserApi` puts it together. */
type Address = string | Promise<string>;

export const get = async <T = unknown>(address: Address) => HttpWrap.promiseNewGet<T>(await address);

/** For what only asks, although the server wants it as a POST: a filter, a preview, a search. */
export const postQuestion = async <T = unknown>(address: Address, body?: object) =>
  HttpWrap.promiseNewPost<T>(await address, body);

/** What changes something passes the gate, and keeps the address that it had when it was begun. */
const passing =
  <Body extends [body?: object], Answer>(send: (address: string, ...body: Body) => Promise<Answer>) =>
  async (address: Address, ...body: Body): Promise<Answer> => {
    const mayLeave = askToSend('a write');
    const target = await address;
    await mayLeave();
    return send(target, ...body);
  };

export const post = <T = unknown>(address: Address, body?: object) =>
  passing(HttpWrap.promiseNewPost<T>)(address, body);
export const patch = passing(HttpWrap.promiseNewPatch);
export const remove = passing(HttpWrap.promiseNewDelete);

/** Some older calls say in `err` that they have failed, others in `errCode`. */
const oldRequest =
  (method: HttpMethod) =>
  async <Fields extends object = object>(address: Address, body?: object): Promise<Fields> => {
    const answer = await promiseOldRequest<Fields & { err?: Failure['code'] }>(method, await address, body);
    const { err: code, msg = NETWORK_FAILURE_TEXT } = answer ?? {};
    return code ? Promise.reject({ code, msg } satisfies Failure) : answer;
  };

// Calls that speak the server's older envelope: what they answer stands beside the error code, not in `data`.
export const oldGet = oldRequest('GET');
export const oldPostQuestion = oldRequest('POST');
export const oldPost = <Fields extends object = object>(address: Address, body?: object) =>
  passing(oldRequest('POST')<Fields>)(address, body);
export const oldPatch = passing(oldRequest('PATCH'));
export const oldRemove = passing(oldRequest('DELETE'));

/** The older paths name the user: 0 when nobody is signed in. */
/** One entry of a list that the server offers. */
export interface NamedValue<Value = string | number> {
  name: string;
  value: Value;
}
