import { type Failure, LostAnswer } from '@/framework/http/Failure';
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

/** Why the net disk itself has refused. */
export class DiskRefusal implements Failure {
  readonly msg: string;

  constructor(readonly code: number) {
    this.msg = getBaiduErrorMSG(code);
  }
}

/** A request to the open platform never fails by itself: this fails when it was refused, or when no answer has come. */
export function readAnswer<Answer extends PlatformAnswer>(answer: Answer): Answer {
  const { errno } = answer;
  if (Object.keys(answer).length === 0) throw new LostAnswer(undefined, getBaiduErrorMSG());
  if (errno) throw new DiskRefusal(errno);
  return answer;
}

/** One page of a list, for `PagedList`. Behind a page that is empty as it comes nothing follows, whatever it says. */
export function readListing<Row>(answer: Listing<Row>): { rows: Row[]; isOver: boolean } {
  const { list, records, has_more } = readAnswer(answer);
  const rows = list ?? records ?? [];
  return { rows, isOver: has_more !== 1 || rows.length === 0 };
}
