import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readAnswer } from '@/domain/netDisk/platformAnswers';
import { getDevicePair } from '@/domain/netDisk/platformCalls';
import { BaiduVipEntity } from '@/domain/netDisk/records/BaiduVipEntity';

const VERSIONS = { sdk_version: '1.2.22', software_version: '1' };

/** Whether the current device plays as quickly as members' devices do, and shows circles and spaces. */
export async function findMembership(access_token: string): Promise<BaiduVipEntity> {
  const query = { access_token, method: 'iotqueryuinfo', ...(await getDevicePair()), ...VERSIONS };
  return BaiduVipEntity.entityWithObject(readAnswer(await BaiduApi.getBaiduVipUinfo(query)).data);
}
