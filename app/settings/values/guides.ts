/** The guides that setting pages lead to. */
export type GuideCode =
  | 'ACCOUNT_VIP'
  | 'APPLICATIONS'
  | 'BATTERY'
  | 'COIN_HOME'
  | 'EYE_PROTECTION'
  | 'HOME_SCREEN'
  | 'PERIOD_USE_TIME'
  | 'PLAYER'
  | 'PROTECT_EAR'
  | 'SUB_SCREEN'
  | 'WHOLE_USE_TIME';

/** Pictures that explain a setting. */
export type SettingImage = 'CONTROL_CENTER' | 'SUB_SCREEN';
