/** A track as the device takes it to go on where it stopped. */
export interface PushRecord {
  uid: number;
  /** In whole percent. */
  lastPlayPercent: number;
  /** The track's length. */
  duration: number;
}
