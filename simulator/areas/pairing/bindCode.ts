/** A device asks the server for this code, and whoever has it may bind the device. */
export const getBindCode = (deviceId: number): string => `BIND-${deviceId}`;
