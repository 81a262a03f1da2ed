import { AccountApi } from '../api/AccountApi';

/** All families of the user, as the host takes them. */
export const readFamilyRecords = async (): Promise<object[]> => (await AccountApi.getFamilyListNew()).data ?? [];
