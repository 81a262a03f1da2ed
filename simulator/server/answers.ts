/** An answer in the newer envelope. */
export const ok = (data: unknown = null) => ({ code: 200, message: 'success', data });

/** A refusal in the newer envelope; `message` is for the user. */
export const refuse = (code: number, message: string) => ({ code, message });

/** An answer in the older envelope, whose fields stand beside the error code. */
export const oldOk = (fields: Record<string, unknown> = {}) => ({ errCode: 0, ...fields });

/** Callers that take a callback read `err`, the others `errCode`. */
export const oldRefuse = (errCode: number, msg: string) => ({ errCode, err: errCode, msg });

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A list, or a page of one. */
export function rowsOf(value: unknown): unknown[] | undefined {
  if (Array.isArray(value)) return value;
  return isRecord(value) && 'datas' in value && Array.isArray(value.datas) ? value.datas : undefined;
}

/**
 * The maker's servers leave out what there is nothing of; some send null instead. Older answers have their lists beside
 * the error code. Other platforms, whose answers have no code, do neither.
 */
export const leaveOut = (answer: unknown, isNone: (value: unknown, name: string) => boolean, none?: null): unknown =>
  isRecord(answer) && ('code' in answer || 'errCode' in answer)
    ? Object.fromEntries(Object.entries(answer).map(([name, value]) => [name, isNone(value, name) ? none : value]))
    : answer;

interface Page {
  offset: number;
  limit: number;
}

/** The part of a list that a call asks for with `offset` and `limit`. */
export const page = <T>(list: T[], { offset, limit }: Page): T[] => list.slice(offset, offset + limit);

/** The same as a record, with the number of all. */
export const pageOf = <Row>(rows: readonly Row[], { offset = '0', limit = '30' }: Record<string, string>) => ({
  offset: Number(offset),
  limit: Number(limit),
  count: rows.length,
  datas: rows.slice(Number(offset), Number(offset) + Number(limit)),
});
