import { Entity } from '@/framework/records/Entity';

interface Package {
  url: string;
  md5: string;
}

export interface ReleaseNotes {
  title: string;
  contents: string[];
}

/** The firmware that the server offers for the device. */
export class FirmwareOffer extends Entity {
  /** Empty when there is none. */
  version = '';
  /** The channel that it comes from. */
  versionType = '';
  versionHistories: ReleaseNotes[] = [];
  /** In bytes. */
  size = 0;
  url = '';
  md5 = '';
  /** Only what has changed since the device's version. */
  diffPatch: Partial<Package> | undefined = undefined;

  /** The smaller package, when there is one. */
  get package(): Package {
    const { url, md5 = '' } = this.diffPatch ?? {};
    return url ? { url, md5 } : { url: this.url, md5: this.md5 };
  }
}

/** One of the ways in which firmware reaches the device: stable, or earlier and less tried. */
export interface FirmwareChannel {
  title: string;
  info: string;
  versionType: string;
}

export class UpgradeSetting extends Entity {
  /** The channel that the device follows. */
  versionType = '';
  aisles: FirmwareChannel[] = [];
}
