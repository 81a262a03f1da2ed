import { type ReactNode, useEffect, useState } from 'react';
import { findLate, type LateModule, loadLate } from './lateModules';

interface LateProps<Module> {
  load: LateModule<Module>;
  children: (module: Module) => ReactNode;
}

/** Draws with a module that may still be on its way. When it can't be had, the page offers another try. */
export function Late<Module>({ load, children }: LateProps<Module>): ReactNode {
  const [, showLoaded] = useState<LateModule<Module>>();
  const [failure, setFailure] = useState<unknown>();
  useEffect(() => {
    if (!findLate(load)) loadLate(load).then(() => showLoaded(() => load), setFailure);
  }, [load]);
  if (failure) throw failure;
  const module = findLate(load);
  return module ? children(module) : null;
}
