// A bare app of one page, on the same stack as ours.
import '../../bench/bare/index';

Object.assign(globalThis, { findRoutes: () => [], findAssets: () => [] });
