import type { Failure } from '@/framework/http/Failure';
import { getBaiduErrorMSG } from '@/framework/utils/baiduErrors';

/** Every answer of the open platform. */
export interface PlatformAnswer {
  /** 0 unless it refuses. Some answers have none. */
  errno?: number;
}

export interface Listing<Row = object> extends PlatformAnswer {
  list?: Row[] | null;
  records?: Row[] | null;
  /** 1: more entries follow. */
  has_more?: number;
}

/** A request to the open platform never fails by itself: this fails when it was refused, or when no answer has come. */
export function readAnswer<Answer extends PlatformAnswer>(answer: Answer): Answer {
  const { errno } = answer;
  const isLost = Object.keys(answer).length === 0;
  if (isLost || errno) throw { code: errno, msg: getBaiduErrorMSG(errno) } satisfies Failure;
  return answer;
}

/** One page of a list, for `PagedList`. */
export function readListing<Row>(answer: Listing<Row>): { rows: Row[]; isOver: boolean } {
  const { list, records, has_more } = readAnswer(answer);
  return { rows: list ?? records ?? [], isOver: has_more !== 1 };
}
