import { RouteRow } from '../../phone/RouteRow';
import { useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { albumsIn } from '../settings/simpleMode/collections';

/** The host's page of a collection; from its albums tracks are picked on the app's page. */
export function CollectionPage({ params }: NativePageProps) {
  const { uid, isFromSchedule: _isFromSchedule, ...purpose } = params;
  const { world } = useSimulator();
  return albumsIn(world, uid).map((album) => (
    <RouteRow
      key={album.uid}
      title={album.name}
      routeName="EdifyCollectionAlbumDetail"
      params={{ ...purpose, albumId: album.uid }}
    />
  ));
}
