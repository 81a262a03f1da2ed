import { AccountApi } from '../api/AccountApi';

/**
 * All families of the user, as the host takes them. Who was removed from the last one on another phone has none, and the
 * server then names none. As it may also leave them out for a moment, a second look has to say the same.
 */
export async function readFamilyRecords(): Promise<object[]> {
  const read = async () => (await AccountApi.getFamilyListNew()).data ?? [];
  const families = await read();
  return families.length > 0 ? families : read();
}
