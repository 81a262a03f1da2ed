/** How every failed server call and device command ends. `msg` is for the user. */
export interface Failure {
  code?: number | string;
  msg?: string;
}

export const NETWORK_FAILURE_TEXT = '网络超时，请检查网络环境';

function toFailure(error: unknown): Failure {
  if (error instanceof Error) return { msg: undefined };
  if (typeof error === 'object' && error !== null) return error;
  return { code: error as Failure['code'] };
}

export const failureText = (error: unknown): string => toFailure(error).msg ?? NETWORK_FAILURE_TEXT;
