const { EVERY_PAGE, PAGE, WALKS, WAY } = process.env;

/**
 * What goes through every page takes its time: `npm run pages` runs it alone, PAGE=DisableTime only for some pages, and
 * WALKS=1000 only walks at random. Here and not in the settings: another set of those translates all files anew.
 */
module.exports = (paths) => {
  const isWanted = (path) => {
    if (!path.includes('/everyPage/')) return !EVERY_PAGE && !PAGE && !WALKS && !WAY;
    if (WALKS || WAY) return path.endsWith('randomWalk.test.ts');
    return PAGE ? path.endsWith('part1.test.ts') : Boolean(EVERY_PAGE);
  };
  return { filtered: paths.filter(isWanted) };
};
