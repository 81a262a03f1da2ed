/** Records that the host keeps of the signed-in account. The app reads them and never changes them. */

export interface UserInfo {
  uid: number;
  name?: string;
  avatarUrl?: string;
  phoneNumber?: string;
  callingCode?: string;
  vipType?: string | number;
  vipEndDate?: string;
}

/** The family and the baby that the user has chosen last. */
export interface FamilyInfo {
  /** The baby's id. */
  uid: number;
  familyId: number;
  uniformBabyId?: number;
  limit?: { edifyCnt?: number };
}

export interface BabyInfo {
  uid: number;
  /** The same id again; with `deviceId` only in the host's own answer. */
  babyId?: number;
  deviceId?: number;
  /** The model of the baby's device. */
  codeName?: string;
  name?: string;
  avatar?: string;
  avatarUrl?: string;
  birthday?: string;
  sex?: string | number;
  familyId?: number;
  familyName?: string;
  uniformBabyId?: number;
  familyCnt?: number;
}

export interface DeviceInfo {
  uid: number;
  /** The model code, such as "vlkk1". */
  codeName: string;
  /** The software version, three or four numbers with dots. */
  swVer: string;
  deviceName?: string;
}

export interface DeviceStatusRecord {
  /** A `DeviceStatus` value. */
  status: number;
  /** Describes the state to the user. */
  desc: string;
}
