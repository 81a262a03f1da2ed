/** What the net disk hides from the device: files, share circles and spaces. */
export type DiskSetting = 'hideFolderIds' | 'hideGroupIds' | 'shareLink';
