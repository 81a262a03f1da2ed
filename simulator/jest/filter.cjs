const { EVERY_PAGE, PAGE } = process.env;

/**
 * What goes through every page takes its time: `npm run pages` runs it alone, and PAGE=DisableTime only for some pages.
 * Here and not in the settings: another set of those translates all files anew.
 */
module.exports = (paths) => {
  const isWanted = (path) => {
    if (!path.includes('/everyPage/')) return !EVERY_PAGE && !PAGE;
    return PAGE ? path.endsWith('part1.test.ts') : Boolean(EVERY_PAGE);
  };
  return { filtered: paths.filter(isWanted) };
};
