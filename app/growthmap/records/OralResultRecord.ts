import type { OralReport } from '@/framework/host/HostModules';
import type { Id } from '@/framework/records/Id';

/** One attempt to read a sentence, as the server keeps it. */
export interface OralResultRecord {
  /** The practice run. */
  uuid: string;
  themeId: Id;
  sectionId: Id;
  rank: number;
  overall: number;
  volume: number;
  recordId: string;
  /** Address of the recording. */
  record: string;
  /** All that the scorer has said. */
  result?: OralReport['result'];
  /** Why there is no score. */
  fail?: string;
}

/** What the phone knows of it; the practice run has its id from the server. */
export type OralResult = Omit<OralResultRecord, 'uuid'>;

type Attempt = Pick<OralResult, 'themeId' | 'sectionId'>;

export const scoredResult = (attempt: Attempt, { result, recordId = '', audioUrl = '' }: OralReport): OralResult => ({
  ...attempt,
  rank: result?.rank ?? 0,
  overall: result?.overall ?? 0,
  volume: result?.info?.volume ?? 0,
  recordId,
  record: audioUrl,
  result,
});

export const failedResult = (attempt: Attempt, fail: string): OralResult => ({
  ...attempt,
  rank: 100,
  overall: 0,
  volume: 0,
  recordId: '',
  record: '',
  fail,
});
