import type { HttpMethod } from '../host';
import { getCommonIds } from './addresses';
import { type Failure, NETWORK_FAILURE_TEXT } from './Failure';
import { HttpWrap } from './HttpWrap';
import { promiseOldRequest } from './serverRequests';

/** As `getUserApi` puts it together. */
type Address = string | Promise<string>;

export const get = async <T = unknown>(address: Address) => HttpWrap.promiseNewGet<T>(await address);

export const post = async <T = unknown>(address: Address, body?: object) =>
  HttpWrap.promiseNewPost<T>(await address, body);

export const patch = async (address: Address, body: object) => HttpWrap.promiseNewPatch(await address, body);

export const remove = async (address: Address, body?: object) => HttpWrap.promiseNewDelete(await address, body);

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
export const oldPost = oldRequest('POST');
export const oldPatch = oldRequest('PATCH');
export const oldRemove = oldRequest('DELETE');

/** The older paths name the user: 0 when nobody is signed in. */
export const currentUser = async () => ({ userId: (await getCommonIds()).userId ?? 0 });

export const currentDevice = async () => ({ deviceId: (await getCommonIds()).deviceId ?? 0 });

/** One entry of a list that the server offers. */
export interface NamedValue<Value = string | number> {
  name: string;
  value: Value;
}
