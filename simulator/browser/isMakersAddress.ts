const MAKER = /^https:\/\/([a-z0-9-]+\.)*velko\.example\//;

/** The maker's own addresses can't be reached from here: the simulator answers for them. */
export const isMakersAddress = (address: string): boolean => MAKER.test(address);
