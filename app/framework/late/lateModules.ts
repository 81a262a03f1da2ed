/** Loads a module that not every start of the app needs. The function itself names the module. */
export type LateModule<Module> = () => Promise<Module>;

const loaded = new Map<LateModule<unknown>, unknown>();

export async function loadLate<Module>(load: LateModule<Module>): Promise<void> {
  if (!loaded.has(load)) loaded.set(load, await load());
}

export const findLate = <Module>(load: LateModule<Module>): Module | undefined =>
  loaded.get(load) as Module | undefined;
