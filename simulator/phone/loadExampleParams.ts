/** What a screen needs to open by itself: from the home screen, in the list of all screens and in the browser tour. */
export async function loadExampleParams(): Promise<Record<string, Record<string, unknown> | undefined>> {
  const { areas } = await import('../areas/areas');
  return Object.assign({}, ...areas.map(({ exampleParams }) => exampleParams));
}
