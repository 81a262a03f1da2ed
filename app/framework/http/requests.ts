import { getCommonIds } from './addresses';
import { HttpWrap } from './HttpWrap';

type Address = Promise<string>;

export const get = async <T = unknown>(address: Address) => HttpWrap.promiseNewGet<T>(await address);

export const post = async <T = unknown>(address: Address, body?: object) =>
  HttpWrap.promiseNewPost<T>(await address, body);

export const patch = async (address: Address, body: object) => HttpWrap.promiseNewPatch(await address, body);

export const remove = async (address: Address) => HttpWrap.promiseNewDelete(await address);

export const currentDevice = async () => ({ deviceId: (await getCommonIds()).deviceId ?? 0 });

/** One entry of a list that the server offers. */
export interface NamedValue<Value = string | number> {
  name: string;
  value: Value;
}
