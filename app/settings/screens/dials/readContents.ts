/*
 * Reads the lists that the dial pages choose from and turns them into records.
 */
import { SettingApi } from '../../api/SettingApi';
import { DialContentType, DialContentTypeContent } from '../../records/DialContentType';

export const readContentTypes = async (): Promise<DialContentType[]> =>
  DialContentType.entitysWithArray((await SettingApi.getClockContentList()).data?.list);

/**
 * This answer has its entries under `datas`, not under `list` as above.
 */
export const readCollections = async (): Promise<DialContentTypeContent[]> =>
  DialContentTypeContent.entitysWithArray((await SettingApi.postClockDialCollections()).data?.datas);
