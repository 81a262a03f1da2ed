import vm from 'node:vm';

const HOME = process.env.TZ as string;

/**
 * Takes the phone to another time zone until the test has ended, as "America/New_York". The moment stays the same, and so do
 * the clocks of the server and the devices.
 */
export function travelTo(zone: string): void {
  // A test only has a copy of the environment, which no clock goes by.
  vm.runInThisContext(`process.env.TZ = ${JSON.stringify(zone)}`);
}

afterEach(() => travelTo(HOME));
