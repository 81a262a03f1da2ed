/*
 * Turns the query string of the page's address into the options the simulator starts with.
 * `params` is parsed as JSON; a missing entry, route, scenario or `params` becomes `undefined`,
 * while `platform` falls back to `ios`.
 */
import type { HostPlatform } from '@/framework/host';
import type { Scenario } from '../world/scenarios';

/** What a page's address asks for: `/?entry=guard&route=FindDevice&params={"id":7}&scenario=slow`. */
export interface Address {
  entryName?: string;
  routeName?: string;
  /** Without any, the page opens with its example. */
  params?: Record<string, unknown>;
  scenario?: Scenario;
  platform: HostPlatform;
}

function readParams(text: string | null): Record<string, unknown> | undefined {
  if (!text) return undefined;
  try {
    return JSON.parse(text) as Record<string, unknown>;
  } catch {
    console.error(`The address holds params that are not JSON: ${text}`);
    // An empty object, not `undefined`: `startPhone` loads the example only when `params` is
    // nullish, so broken JSON opens the page without it.
    return {};
  }
}

export function readAddress(search: string): Address {
  const query = new URLSearchParams(search);
  return {
    entryName: query.get('entry') ?? undefined,
    routeName: query.get('route') ?? undefined,
    params: readParams(query.get('params')),
    scenario: (query.get('scenario') as Scenario | null) ?? undefined,
    platform: query.get('host') === 'android' ? 'android' : 'ios',
  };
}
