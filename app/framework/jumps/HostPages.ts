import type { Id } from '../records/Id';

type PlaceParams = {
  type: 'FAMILY' | 'SCHOOL';
  title: string;
  address?: string;
};

/** What the host's own pages take, as far as this app opens them. Others are only opened by jumps of the server. */
export interface HostPages {
  AccountSetting: object;
  AlbumDetail: { uid?: Id | null; isAddSchedule?: boolean };
  AlbumSheetDetailHome: { uid?: Id; isFromSchedule?: boolean };
  /** The web container. A growth map's essay goes by its `uid`. */
  AppActiveH5Home: { linkUrl?: string; title?: string; actionBarGone?: boolean; uid?: Id; jump?: object };
  BabyInfoHome: object;
  /** 3 is the tab of the spaces. */
  BaiduDiskHome: { initialPage?: number };
  BroadcasterDetail: { uid?: Id; isChannel?: boolean; announcerId?: Id };
  CreateBabyHome: object;
  DeviceModeHome: object;
  /** Edits a disabled period; -1 adds one. */
  DeviceSettingWeeks: { index: number; weeks: object };
  DynamicCardHome: { pageCode: string };
  EdifyPlanDetail: { uid?: Id; deviceEdifyId?: Id; scheduleType?: string; isFromMap?: boolean };
  /** Picks the weekdays, start and length of a slot in the timetable; -1 adds one. */
  EdifyTimeAndDateHome: {
    index: number;
    week?: number[];
    start?: string;
    duration?: number;
    oldCells: object[];
    tableCells?: object[];
  };
  LocationAddressSetting: PlaceParams;
  LocationHome: object;
  LoginHome: object;
  MainHome: object;
  MineAlbumHome: { isSelectTrack?: boolean };
  OLEDLocationAddressSetting: PlaceParams;
  QiYuService: object;
  /** Scans a book, or binds an NFC card to what the type and the rest name. */
  QrcodeScanHome: { type: string; uid?: Id; name?: string };
  ScanNFCResultHome: { type: string; nfcId: string; uid?: Id; name?: string };
  SearchBindNfcHome: { nfcId: string };
  SearchContentHome: object;
  UpgradeDeviceVersion: object;
  YouzanStoreHome: { linkUrl?: string; title?: string };
}
