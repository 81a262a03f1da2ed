import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** "UNINSTALL": it was on the device; "UPDATED": it is, and there is a newer version. */
export type InstallStatus = 'WAITING_INSTALL' | 'UNINSTALL' | 'DOWNLOADING' | 'INSTALLATION' | 'INSTALLED' | 'UPDATED';

/** An app that the device can have. */
export class AppstoreApp extends Entity {
  uid: Id = '';
  name = '';
  iconUrl = '';
  /** One line about it. */
  info = '';
  status: InstallStatus | '' = '';
  /** 1: some version of it is on the device. */
  installed = 0;
  pkgName = '';
  version = '';
  /** What is new in this version. */
  versionInfo = '';
  /** In bytes. */
  size = 0;
  introduce = '';
  developer = '';
  userAgreement = '';
  privacyPolicy = '';
  roleExplain = '';
  screenshotUrls: string[] = [];
}
