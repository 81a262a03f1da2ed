import { findSubject, SWITCHED } from '../http/inNameOf';

export { SWITCHED };

/** Before something is written: fails when the user has switched to another device or child since. */
export async function requireSubject(subject: Promise<string> | string): Promise<void> {
  if ((await subject) !== (await findSubject())) throw SWITCHED;
}
