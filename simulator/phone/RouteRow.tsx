import { findEntry } from '@/framework/entry/knownRoutes';
import { HostRow } from './HostRow';
import { useSimulator } from './SimulatorContext';

/** The row on a page of the native host that leads to a page of the app. */
export function RouteRow({ title, routeName, params }: { title: string; routeName: string; params?: object }) {
  const { phone } = useSimulator();
  return (
    <HostRow title={title} onPress={() => phone.openEntry(findEntry(routeName) ?? '', routeName, { ...params })} />
  );
}
