/** How a new device goes on once its baby is chosen. */
export const ActionType = {
  /** This screen binds it. */
  NONE: '',
  /** It gets the Wi-Fi and is paired over Bluetooth. */
  CONFIG: 'bleBind',
  /** The page that typed the device's code gets the baby. */
  VERIFY_CODE: 'codeBind',
} as const;

export type ActionType = (typeof ActionType)[keyof typeof ActionType];
