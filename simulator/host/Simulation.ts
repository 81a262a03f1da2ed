import type { HostPlatform, PhoneServices } from '@/framework/host';
import type { SimulatedDevice } from '../device/SimulatedDevice';
import type { PhonePermissions } from '../phone/PhonePermissions';
import type { PhoneSettings } from '../phone/PhoneSettings';
import type { PhoneState } from '../phone/PhoneState';
import type { SimulatedServer } from '../server/SimulatedServer';
import type { World } from '../world/World';
import type { Emit } from './HostEvents';
import type { MemoryFiles } from './MemoryFiles';
import type { MusicPlayer } from './MusicPlayer';
import type { HeardSound } from './SilentRecorder';

/** What the host's modules have to do with. */
export interface Simulation {
  platform: HostPlatform;
  world: World;
  phone: PhoneState;
  server: SimulatedServer;
  device: SimulatedDevice;
  settings: PhoneSettings;
  permissions: PhonePermissions;
  files: MemoryFiles;
  player: MusicPlayer;
  services: Pick<PhoneServices, 'sounds' | 'photoAlbum' | 'transfer'> & {
    /** Without one the phone hears nothing, and records that. */
    openMicrophone?: () => HeardSound;
    /** One sound made of several, each as long as it is. Without it players stop at the end of the first. */
    joinSounds?: (sounds: Blob[]) => Promise<Blob>;
  };
  emit: Emit;
}

/** A record as this host hands it over: Android as JSON text. */
export const speak = ({ platform }: Pick<Simulation, 'platform'>, answer: unknown): unknown =>
  platform === 'android' && answer ? JSON.stringify(answer) : (answer ?? null);
