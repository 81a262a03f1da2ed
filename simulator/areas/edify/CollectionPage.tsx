import { View } from 'react-native';
import { RouteButton } from '../../phone/RouteButton';
import { catalogue } from '../content/catalogue';
import type { NativePageProps } from '../SimulatedArea';

/** The host's page of a collection; from its albums tracks are picked on the app's page. */
export function CollectionPage({ params }: NativePageProps) {
  const { uid, isFromSchedule: _isFromSchedule, ...purpose } = params;
  return (
    <View style={{ padding: 20 }}>
      {catalogue.slice(0, 6 + (Number(uid) % 71)).map((album) => (
        <RouteButton
          key={album.uid}
          title={album.name}
          routeName="EdifyCollectionAlbumDetail"
          params={{ ...purpose, albumId: album.uid }}
        />
      ))}
    </View>
  );
}
