import { View } from 'react-native';
import { findEntry } from '@/framework/entry/knownRoutes';
import { HostButton } from '../../phone/HostButton';
import { useSimulator } from '../../phone/SimulatorContext';
import { catalogue } from '../content/catalogue';
import type { NativePageProps } from '../SimulatedArea';

const PICKER = 'EdifyCollectionAlbumDetail';

/** The host's page of a collection; from its albums tracks are picked on the app's page. */
export function CollectionPage({ params }: NativePageProps) {
  const { phone } = useSimulator();
  const { uid, isFromSchedule: _isFromSchedule, ...purpose } = params;
  return (
    <View style={{ padding: 20 }}>
      {catalogue.slice(0, 6 + (Number(uid) % 71)).map((album) => (
        <HostButton
          key={album.uid}
          title={album.name}
          onPress={() => phone.openEntry(findEntry(PICKER) ?? '', PICKER, { ...purpose, albumId: album.uid })}
        />
      ))}
    </View>
  );
}
