/** The time until the device can be used again. */
export function describeTimeLeft(seconds: number): string {
  const minutes = Math.floor(seconds / 60);
  if (seconds <= 3600) return `${minutes}分钟后解除`;
  return `${Math.floor(minutes / 60)}小时${minutes % 60}分钟后解除`;
}

/** For how long the device was locked. An hour still counts in minutes. */
export function describeLockLength(length: number): string {
  const minutes = Math.trunc(length);
  return minutes > 60 ? `禁用${minutes / 60}小时` : `禁用${minutes}分钟`;
}
