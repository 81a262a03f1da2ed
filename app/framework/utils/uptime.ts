let passed = Date.now();
let date = passed;
let ticks = performance.now();

/**
 * Milliseconds on a clock that only runs forward, for what has passed since a tap. The phone's own can be put back, and the
 * one that counts its ticks stands still while it sleeps: whichever has gone further counts.
 */
export function uptime(): number {
  const before = { date, ticks };
  date = Date.now();
  ticks = performance.now();
  passed += Math.max(0, date - before.date, ticks - before.ticks);
  return passed;
}
