import type { HttpMethod } from '../host';
import { tellOthers } from '../loading/pageNews';
import type { Received } from '../records/Sent';
import { type Failure, NETWORK_FAILURE_TEXT, NO_DATA } from './Failure';
import { HttpWrap } from './HttpWrap';
import { askToSend } from './inNameOf';
import { type NewAnswer, promiseOldRequest } from './serverRequests';

/** As `getUserApi` puts it together. */
type Address = string | Promise<string>;

/** What the server may have nothing of: then there is no data. */
export type IfAny<T> = Omit<NewAnswer<T>, 'data'> & { data?: Received<NonNullable<T>> };

/** Some servers leave out what they have nothing of, others send null. */
const ifAny = <T>({ data, ...answer }: NewAnswer<T>): IfAny<T> => ({
  ...answer,
  data: (data ?? undefined) as IfAny<T>['data'],
});

/** For lists, and pages of them: one that is missing is empty. For a record only where there may be none. */
export const getIfAny = async <T = unknown>(address: Address): Promise<IfAny<T>> =>
  ifAny(await HttpWrap.promiseNewGet<T>(await address));

/** A record that has to be there: without it the call has failed. */
export function withData<T>(answer: IfAny<T>): NewAnswer<Received<NonNullable<T>>> {
  const { data } = answer;
  if (data === undefined) throw NO_DATA;
  return { ...answer, data };
}

/** For a record that has to be there. */
export const get = async <T = unknown>(address: Address) => withData(await getIfAny<T>(address));

/** A write that succeeds may answer nothing. */
const sendPost = async <T>(address: string, body?: object): Promise<IfAny<T>> =>
  ifAny(await HttpWrap.promiseNewPost<T>(address, body));

/** For what only asks, although the server wants it as a POST: a filter, a preview, a search. */
export const postQuestion = async <T = unknown>(address: Address, body?: object) => sendPost<T>(await address, body);

/** What changes something passes the gate, and keeps the address that it had when it was begun. */
const passing =
  <Body extends [body?: object], Answer>(send: (address: string, ...body: Body) => Promise<Answer>) =>
  async (address: Address, ...body: Body): Promise<Answer> => {
    const mayLeave = askToSend('a write');
    const target = await address;
    const sender = await mayLeave();
    const answer = send(target, ...body);
    tellOthers(sender, answer);
    return answer;
  };

export const post = <T = unknown>(address: Address, body?: object) => passing(sendPost<T>)(address, body);
export const patch = passing(HttpWrap.promiseNewPatch);
export const remove = passing(HttpWrap.promiseNewDelete);

/** Some older calls say in `err` that they have failed, others in `errCode`. */
const oldRequest =
  (method: HttpMethod) =>
  async <Fields extends object = object>(address: Address, body?: object): Promise<Received<Fields>> => {
    const answer = await promiseOldRequest<Fields & { err?: Failure['code'] }>(method, await address, body);
    const { err: code, msg = NETWORK_FAILURE_TEXT } = answer ?? {};
    if (code) throw { code, msg } satisfies Failure;
    if (!answer && method === 'GET') throw NO_DATA;
    return answer as Received<Fields>;
  };

// Calls that speak the server's older envelope: what they answer stands beside the error code, not in `data`.
export const oldGet = oldRequest('GET');
/** For a record that has to be there, as `get`: without a field beside the error code the call has failed. */
export async function oldGetRecord<Fields extends object>(address: Address): Promise<Received<Fields>> {
  const answer = await oldGet<Fields>(address);
  if (Object.keys(answer).every((name) => ['errCode', 'err', 'msg'].includes(name))) throw NO_DATA;
  return answer;
}
export const oldPostQuestion = oldRequest('POST');
export const oldPost = <Fields extends object = object>(address: Address, body?: object) =>
  passing(oldRequest('POST')<Fields>)(address, body);
export const oldPatch = passing(oldRequest('PATCH'));
export const oldRemove = passing(oldRequest('DELETE'));

/** One entry of a list that the server offers. */
export interface NamedValue<Value = string | number> {
  name: string;
  value: Value;
}
