export const PowerMode = { NONE: -1, NORMAL: 0, SAVE: 1, SUPER: 2 } as const;

export interface PowerModeItem {
  mode: number;
  title: string;
  remake: string;
  /** What the device is sent to enter the mode; it enters the last one only by itself. */
  checkValue?: boolean;
}

export const POWER_MODES: PowerModeItem[] = [
  {
    mode: PowerMode.NORMAL,
    title: '普通模式',
    remake: '普通模式下待机时会保持网络连接，可远程操控',
    checkValue: false,
  },
  {
    mode: PowerMode.SAVE,
    title: '长续航模式',
    remake: '待机时会自动关闭全部网络连接，将无法远程操控',
    checkValue: true,
  },
  { mode: PowerMode.SUPER, title: '超级省电模式', remake: '电量低于10%自动进入超级省电模式，该模式下仅可接打电话' },
];
