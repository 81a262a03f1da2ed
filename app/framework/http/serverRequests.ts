import { type HttpMethod, VLKNativePlugin } from '../host';
import { type Failure, LostAnswer, NETWORK_FAILURE_TEXT } from './Failure';

/** Answers of the newer server calls. */
export interface NewAnswer<T = unknown> {
  code: number;
  message?: string;
  msg?: string;
  data: T;
}

/** Answers of the older server calls carry their fields beside these. */
interface OldAnswer {
  errCode?: number | string | boolean;
  msg?: string;
}

/** The host's error and the server's answer, unchanged. */
type HttpCallback<T = unknown> = (error: unknown, answer: T) => void;

const SUCCESS = 200;

function checkUrl(url: string): void {
  if (!url) throw new Error('HTTP请求url为空');
}

/** Callers may leave the body out, or put another argument between body and callback. */
function bodyAndCallback(body: unknown, others: unknown[]): [body: unknown, callback: HttpCallback] {
  const callback = [body, ...others].find((argument) => typeof argument === 'function');
  return [typeof body === 'function' ? null : (body ?? null), (callback as HttpCallback | undefined) ?? (() => {})];
}

const oldSender =
  (method: HttpMethod) =>
  (url: string, ...[body, ...others]: unknown[]): void => {
    checkUrl(url);
    VLKNativePlugin.httpRequest(method, url, ...bodyAndCallback(body, others));
  };

function httpNew(method: HttpMethod, url: string, ...[body, ...others]: unknown[]): void {
  checkUrl(url);
  VLKNativePlugin.netApiRequest(method, url, ...bodyAndCallback(body, others));
}

function httpOut(method: HttpMethod, url: string, hostName: string, ...[body, ...others]: unknown[]): void {
  checkUrl(url);
  VLKNativePlugin.netOutApiRequest(method, url, hostName, ...bodyAndCallback(body, others));
}

function httpMultipart(method: HttpMethod, url: string, hostName: string, ...[form, ...others]: unknown[]): void {
  checkUrl(url);
  VLKNativePlugin.netOutMultipartRequest(method, url, hostName, ...bodyAndCallback(form, others));
}

/** Settles with the answer, or with the failure that `findFailure` sees in it; a refused request fails too. */
function settle<T>(
  send: (callback: HttpCallback) => void,
  findFailure: (error: unknown, answer: unknown) => Failure | null,
): Promise<T> {
  return new Promise((resolve, reject) => {
    try {
      send((error, answer) => {
        const failure = findFailure(error, answer);
        if (failure) reject(failure);
        else resolve(answer as T);
      });
    } catch (refusal) {
      reject({ msg: (refusal as Error).message } satisfies Failure);
    }
  });
}

function promiseRequest<T>(method: HttpMethod, url: string, body?: unknown): Promise<NewAnswer<T>> {
  Logger.info('开始请求', { method, url, body });
  return settle(
    (callback) => httpNew(method, url, body, callback),
    (error, answer) => {
      Logger.info('获取到数据', { url, error, answer });
      const { code, message, msg } = (answer ?? {}) as Partial<NewAnswer>;
      const reason = message || msg;
      if (code !== undefined) return code === SUCCESS ? null : { code, msg: reason };
      return error === SUCCESS ? null : new LostAnswer((error ?? undefined) as Failure['code'], reason);
    },
  );
}

export function promiseOldRequest<T>(method: HttpMethod, url: string, body?: unknown): Promise<T & OldAnswer> {
  return settle(
    (callback) => oldSender(method)(url, body, callback),
    (error, answer) => {
      const { errCode, msg = NETWORK_FAILURE_TEXT } = (answer ?? {}) as OldAnswer;
      if (errCode) return { code: errCode as Failure['code'], msg };
      return error ? new LostAnswer(error as Failure['code'], msg) : null;
    },
  );
}

/** Outside servers are not judged: their callers read the answer, an empty one when the request failed. */
async function promiseOut<T>(send: (callback: HttpCallback) => void): Promise<Partial<T>> {
  const answer = await settle<Partial<T> | null | undefined>(send, () => null);
  return answer ?? {};
}

/**
 * Requests to the maker's server and to outside servers. The host adds base address and authorisation.
 * `promiseNew...` speak the newer envelope, `promiseGet` and its siblings the older one.
 */
export const serverRequests = {
  httpGet: oldSender('GET'),
  httpPost: oldSender('POST'),
  httpPut: oldSender('PUT'),
  httpPatch: oldSender('PATCH'),
  httpDelete: oldSender('DELETE'),
  httpNew,
  httpOut,
  httpMultipart,

  promiseRequest,
  promiseNewGet: <T>(url: string) => promiseRequest<T>('GET', url),
  promiseNewPost: <T>(url: string, body?: unknown) => promiseRequest<T>('POST', url, body),
  promiseNewDelete: <T>(url: string, body?: unknown) => promiseRequest<T>('DELETE', url, body),
  promiseNewPatch: <T>(url: string, body?: unknown) => promiseRequest<T>('PATCH', url, body),

  promiseGet: <T>(url: string) => promiseOldRequest<T>('GET', url),
  promisePost: <T>(url: string, body?: unknown) => promiseOldRequest<T>('POST', url, body),
  promiseDelete: <T>(url: string, body?: unknown) => promiseOldRequest<T>('DELETE', url, body),
  promisePatch: <T>(url: string, body?: unknown) => promiseOldRequest<T>('PATCH', url, body),

  promiseOutGet: <T>(url: string, hostName = '') =>
    promiseOut<T>((callback) => httpOut('GET', url, hostName, null, callback)),
  promiseOutPostMultipartRequest: <T>(url: string, hostName: string, form: unknown) =>
    promiseOut<T>((callback) => httpMultipart('POST', url, hostName, form, callback)),
};
