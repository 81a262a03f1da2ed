import { Text } from 'react-native';
import { RouteRow } from '../../phone/RouteRow';
import type { NativePageProps } from '../SimulatedArea';

/** The host's page of a group; the app goes on with its course. */
export function GroupPage({ params }: NativePageProps) {
  const { uid, name = '' } = (params.group ?? {}) as { uid?: number; name?: string };
  return (
    <>
      <Text style={{ marginBottom: 16, fontSize: 15, lineHeight: 23, color: '#596C80' }}>
        大家在这里聊聊孩子学得怎么样。
      </Text>
      <RouteRow title={name} routeName="GroupCourseDetail" params={{ uid }} />
    </>
  );
}
