import { findEntry } from '@/framework/entry/knownRoutes';
import { HostButton } from './HostButton';
import { useSimulator } from './SimulatorContext';

/** The button on a page of the native host that leads to a page of the app. */
export function RouteButton({ title, routeName, params }: { title: string; routeName: string; params?: object }) {
  const { phone } = useSimulator();
  return (
    <HostButton title={title} onPress={() => phone.openEntry(findEntry(routeName) ?? '', routeName, { ...params })} />
  );
}
