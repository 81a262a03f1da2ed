import type { AnswerCallback } from './answers';

/** Who is signed in, and which family, baby and device are the current ones. Ids are 0 when there is none. */
export interface AccountCalls {
  getUserId(): Promise<number>;
  getCurrentDeviceId(): Promise<number>;
  getBabyId(): Promise<number>;
  getAccessToken(): Promise<string>;
  getUserInfo(callback: AnswerCallback): void;
  getCurrentBabyInfo(callback: AnswerCallback): void;
  getCurrentDeviceInfo(callback: AnswerCallback): void;
  getCurrentFamily(callback: AnswerCallback): void;
  getDeviceList(callback: AnswerCallback): void;
  getDeviceStatus(callback: AnswerCallback): void;

  restartApp(isDeviceChanged: boolean): void;
  doLogOut(): void;
  /** Makes this small baby the current one; 0 leaves the app without one. */
  setBabyId(babyId: number): void;
  /** Hands over the server's records of all the user's families, Android hosts also take the bare list; null clears them. */
  setFamilies(record: { families: object[] } | object[] | null): void;
  /** Hands over the server's record of the current baby; without one there is none. */
  setCurrentBaby(record: { babyInfo?: object }): void;
  updateBigBabyData(): void;
  /** The host's own pages that add a baby, to this family when there is one, and bind a device. */
  doCreateBaby(family: object | null): void;
  doCreateBabyBindDevice(deviceId: number, family: object): void;
  doBindDevice(): void;
  showAddBabyOrDeviceDialog(): void;
}
