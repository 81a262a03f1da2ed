/** The resource code of the entrance that shows folders of the net disk. */
export const NET_DISK_ENTRANCE = 'BAIDUDISK';

/** The entrance as the page that lists all of them knows it. */
export interface ExclusiveItem {
  code?: string;
}
