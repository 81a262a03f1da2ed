import { findEntry } from '@/framework/entry/knownRoutes';
import type { JumpRecord } from '@/framework/host';
import { WEB_SERVER } from '@/framework/utils/addresses';
import { HostButton } from '../../phone/HostButton';
import { useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { netDiskOf } from './netDisk';

/** Where the parent lets the app into the net disk. */
export const AUTHORISATION = `${WEB_SERVER}/fh5/net-disk/authorise`;

/** In the page of that address: the real one ends with such a button, and the host goes on with the jump. */
export function Authorisation({ params: { linkUrl, jump }, close }: NativePageProps) {
  const { world, phone } = useSimulator();
  if (linkUrl !== AUTHORISATION) return null;
  const goOn = () => {
    netDiskOf(world).isAuthorised = true;
    close();
    const { code, params } = (jump ?? {}) as Partial<JumpRecord>;
    if (code) phone.openEntry(findEntry(code) ?? '', code, params);
  };
  return <HostButton title="授权并继续" onPress={goOn} />;
}
