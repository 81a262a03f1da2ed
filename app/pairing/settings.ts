/** Settings of device pairing. A build can set its own through the environment. */
export const pairingSettings = {
  /**
   * Proves to a new device that this app is the one to trust. The firmware holds the same value: 16 bytes, as
   * Base64.
   */
  verifySign: process.env.EXPO_PUBLIC_PAIRING_VERIFY_SIGN || 'dmVsa28tcGFpcmluZy0wMQ==',
  /** The maker's server for firmware. Nothing that users upload may lie there. */
  firmwareHost: process.env.EXPO_PUBLIC_FIRMWARE_HOST || 'files.velko.example',
};
