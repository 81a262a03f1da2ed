import { RouteRow } from '../../phone/RouteRow';
import { catalogue } from '../content/catalogue';
import type { NativePageProps } from '../SimulatedArea';

/** The host's page of a collection; from its albums tracks are picked on the app's page. */
export function CollectionPage({ params }: NativePageProps) {
  const { uid, isFromSchedule: _isFromSchedule, ...purpose } = params;
  return catalogue
    .slice(0, 6 + (Number(uid) % 71))
    .map((album) => (
      <RouteRow
        key={album.uid}
        title={album.name}
        routeName="EdifyCollectionAlbumDetail"
        params={{ ...purpose, albumId: album.uid }}
      />
    ));
}
