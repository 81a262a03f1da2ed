/** How every failed server call and device command ends. `msg` is for the user. */
export interface Failure {
  code?: number | string;
  msg?: string;
}

/**
 * Nobody has answered: what was asked for may have happened all the same. Every other failure is a refusal, and nothing
 * has changed.
 */
export class LostAnswer implements Failure {
  constructor(
    readonly code: Failure['code'],
    readonly msg?: string,
  ) {}
}

export const isLost = (failure: unknown): boolean => failure instanceof LostAnswer;

/** What a page is about has been changed or deleted by the other parent. A page about one such thing closes with it. */
export const GONE: Failure = { msg: '该内容已被修改或删除' };

/** The sign-in, a late answer, too many questions, and the server's own troubles. */
const ABOUT_NOTHING = /^(401|408|429|5\d\d)$/;

/** Whether the server has refused it for what was asked about. */
export function isAboutContent(failure: unknown): boolean {
  const { code } = (failure ?? {}) as Failure;
  return !isLost(failure) && Boolean(code) && !ABOUT_NOTHING.test(String(code));
}

/**
 * Whether the server says that it isn't there. Nothing else does, as an answer without data, a limit or maintenance: a page
 * that closed with those would take along what the parent has begun.
 */
export const isMissing = (failure: unknown): boolean =>
  !isLost(failure) && /^(404|410)$/.test(String((failure as Failure | undefined)?.code));

export const NO_DATA: Failure = { msg: '数据加载失败' };
export const NO_DEVICE: Failure = { msg: '当前暂无设备' };

export const NETWORK_FAILURE_TEXT = '网络超时，请检查网络环境';

function toFailure(error: unknown): Failure {
  if (error instanceof Error) return { msg: undefined };
  if (typeof error === 'object' && error !== null) return error;
  return { code: error as Failure['code'] };
}

/** Why the server has refused something, in its own words. Nothing where nobody has answered. */
export const reasonOf = (failure: unknown): string | undefined =>
  isLost(failure) || failure === NO_DATA ? undefined : toFailure(failure).msg;

export const failureText = (error: unknown): string => toFailure(error).msg || NETWORK_FAILURE_TEXT;

/** The same failure in the page's own words. A lost answer stays one. */
export function reword(failure: unknown, msg: string): Failure {
  const { code } = toFailure(failure);
  return isLost(failure) ? new LostAnswer(code, msg) : { code, msg };
}
