/**
 * The bundler makes a script of its own for each combination of pages that share some code: a page would load a
 * hundred of them. Here code that several pages of one area share becomes one script, and what several areas share
 * another one, so that a page loads three or four, and the start none of them.
 */
module.exports = function joinScripts(entryFile, { dependencies }) {
  const edgesOf = (path) => [...(dependencies.get(path)?.dependencies.values() ?? [])];
  const kindOf = (edge) => edge.data.data.asyncType;

  /** What runs or may run with a module, without what it loads later. */
  const reach = (start) => {
    const reached = new Set([start]);
    for (const path of reached) {
      for (const edge of edgesOf(path)) if (edge.absolutePath && !kindOf(edge)) reached.add(edge.absolutePath);
    }
    return reached;
  };
  const loadedLate = (isWanted) =>
    new Set(
      [...dependencies.keys()].flatMap((path) =>
        edgesOf(path)
          .filter((edge) => isWanted(kindOf(edge)))
          .map((edge) => edge.absolutePath),
      ),
    );

  const entries = [...loadedLate((kind) => kind && kind !== 'weak' && kind !== 'worker')];
  const atStart = reach(entryFile);
  // A worker takes along all that its modules need.
  const inWorkers = new Set([...loadedLate((kind) => kind === 'worker')].flatMap((path) => [...reach(path)]));

  const users = new Map();
  for (const entry of entries) {
    for (const path of reach(entry)) {
      if (!atStart.has(path) && !inWorkers.has(path)) users.set(path, [...(users.get(path) ?? []), entry]);
    }
  }

  const areaOf = (path) =>
    path
      .slice(__dirname.length - 'tools/browser'.length)
      .split('/', 2)
      .join('/');
  /** The first module of each script stands for all: it names the others among what it needs. */
  const scripts = new Map();
  for (const [path, entriesOfPath] of users) {
    if (entriesOfPath.length === 1) continue;
    const areas = new Set(entriesOfPath.map(areaOf));
    const name = areas.size === 1 ? [...areas][0] : 'shared';
    scripts.set(name, [...(scripts.get(name) ?? []), path]);
  }

  const need = (path, needed) => {
    const data = { key: `with ${needed}`, asyncType: null, locs: [] };
    dependencies.get(path).dependencies.set(data.key, { absolutePath: needed, data: { name: needed, data } });
  };
  for (const [first, ...others] of scripts.values()) for (const other of others) need(first, other);

  // Whoever needs something of a script has all of it, and then also what that needs.
  let isComplete = false;
  while (!isComplete) {
    isComplete = true;
    for (const entry of entries) {
      const reached = reach(entry);
      for (const paths of scripts.values()) {
        if (reached.has(paths[0]) || !paths.some((path) => reached.has(path))) continue;
        need(entry, paths[0]);
        isComplete = false;
      }
    }
  }
};
