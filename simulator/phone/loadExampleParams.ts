import type { Scenario } from '../world/scenarios';

/** What a screen needs to open by itself: from the home screen, in the list of all screens and in the browser tour. */
export async function loadExampleParams(): Promise<Record<string, Record<string, unknown> | undefined>> {
  const { areas } = await import('../areas/areas');
  return Object.assign({}, ...areas.map(({ exampleParams }) => exampleParams));
}

/** The situation that it needs besides. */
export async function loadExampleScenarios(): Promise<Record<string, Scenario | undefined>> {
  const { areas } = await import('../areas/areas');
  return Object.assign({}, ...areas.map(({ exampleScenarios }) => exampleScenarios));
}
