/** How the device spares the child's eyes. Durations in seconds, times in seconds after midnight. */
export interface EyeProtectSetting {
  blueRayProtect?: boolean;
  addictedProtect?: boolean;
  flashProtect?: boolean;
  distanceProtect?: boolean;
  ditherProtect?: boolean;
  colorProtect?: boolean;
  colorMode?: string;
  colorValue?: number;
  onceUseDuration?: number;
  onceRestDuration?: number;
  sleepProtect?: boolean;
  standByProtect?: boolean;
  shutTime?: number;
  startTime?: number;
}

/** What the family area reads of the parents' rules for the current device. */
export interface GuardConfig {
  unlockPwd?: string;
  eyeProtectSetting?: EyeProtectSetting;
}
