/** A duration in whole minutes as text; an hour is still 60分钟, and what is no minute long has none. */
export function describeDuration(seconds: number): string {
  const minutes = seconds > 60 ? Math.trunc(seconds / 60) : 0;
  const hours = minutes > 60 ? Math.trunc(minutes / 60) : 0;
  const rest = minutes - hours * 60;
  return `${hours ? `${hours}小时` : ''}${rest ? `${rest}分钟` : ''}`;
}
