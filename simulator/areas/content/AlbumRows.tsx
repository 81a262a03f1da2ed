import { HostRow } from '../../phone/HostRow';
import { useSimulator } from '../../phone/SimulatorContext';
import type { NativePageProps } from '../SimulatedArea';
import { catalogue } from './catalogue';

const SHOWN = 8;

/** The host's pages that list albums: of a broadcaster, of a class. Others follow for another one. */
export function AlbumRows({ params }: NativePageProps) {
  const { phone } = useSimulator();
  const first = Number(params.uid ?? 0) % (catalogue.length - SHOWN) || 0;
  return catalogue
    .slice(first, first + SHOWN)
    .map(({ uid, name }) => (
      <HostRow key={uid} title={name} onPress={() => phone.openNative({ code: 'AlbumDetail', params: { uid } })} />
    ));
}
