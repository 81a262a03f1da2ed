import type { HttpMethod } from '../host';
import { getCommonIds } from './addresses';
import { type Failure, NETWORK_FAILURE_TEXT } from './Failure';
import { HttpWrap } from './HttpWrap';
import { promiseOldRequest } from './serverRequests';

/** As `getUserApi` puts it together. */
type Address = string | Promise<string>;

const NO_DATA: Failure = { msg: '数据加载失败' };

/** For what the server may have nothing of: an answer without data means that there is none. */
export const getIfAny = async <T = unknown>(address: Address) => HttpWrap.promiseNewGet<T>(await address);

/** Reads what is there. An answer without its data is a failure: taken for nothing, it would be written back as such. */
export async function get<T = unknown>(address: Address): ReturnType<typeof getIfAny<T>> {
  const answer = await getIfAny<T>(address);
  if (answer.data === undefined || answer.data === null) throw NO_DATA;
  return answer;
}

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
    if (code) throw { code, msg } satisfies Failure;
    if (!answer && method === 'GET') throw NO_DATA;
    return answer;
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
