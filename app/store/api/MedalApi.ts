/*
 * Reads medals from the server: an overview, the details of one medal, and the finished ones,
 * through paths from `storePaths`.
 */
import { getUserApi } from '@/framework/http/addresses';
import { oldGet, oldGetRecord } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { MedalDetailInfo } from '../records/MedalDetailInfo';
import type { MedalOverview } from '../records/MedalOverview';
import type { ObtainedMedals } from '../records/ObtainedMedals';
import { storePaths } from './paths';

/** The medals of the current child. */
export const MedalApi = {
  // The path has a place for `{userId}`, but none is handed over here: filling it is left to
  // `getUserApi`.
  getAllMedals: async () => oldGet<Sent<MedalOverview>>(getUserApi(storePaths.GET_ALL_MEDALS)),

  getMedalDetail: async (medalId: Id) =>
    oldGetRecord<Sent<MedalDetailInfo>>(getUserApi(storePaths.GET_MEDAL_DETAIL, { medalId })),

  /** Only those that the child has. */
  getFinishMedals: async () => oldGet<Sent<ObtainedMedals>>(getUserApi(storePaths.GET_FINISHED_MEDALS)),
};
