import { HostRow } from '../../phone/HostRow';
import { useSimulator } from '../../phone/SimulatorContext';
import { tracks } from '../../world/plays';
import type { NativePageProps } from '../SimulatedArea';

/** The host's page of the family's own albums; here a track is picked for an alarm or a schedule. */
export function TrackPicker({ params, close }: NativePageProps) {
  const { events } = useSimulator();
  if (!params.isSelectTrack) return null;
  return tracks.slice(0, 8).map(({ uid, name, album }) => (
    <HostRow
      key={uid}
      title={name}
      onPress={() => {
        close();
        const source = { sourceId: album.albumId, sourceName: album.name };
        events.emit('updateScheduleRemindTrack', { trackId: uid, trackName: name, ...source });
      }}
    />
  ));
}
