/*
 * Unpacks the text of `DIVISIONS` into three flat lists that are linked by `parent_id`. A blank
 * line parts the provinces, each line holds a city, and its counties follow after spaces. The
 * reading happens once, when the first of the three getters is used.
 */
import { DIVISIONS } from './divisions';
import { FIRST_PROVINCE_ID, MUNICIPALITIES, PROVINCE_TABLE } from './provinceTable';

type Flag = 0 | 1;

export interface Region {
  city_id: number;
  /** 1, the country, for a province. */
  parent_id: number;
  level: number;
  /** The upper-case initial letter of the name. */
  first: string;
  is_municipality: Flag;
  has_school: Flag;
  city_name: string;
  __v: number;
}

interface RegionLists {
  province: Region[];
  city: Region[];
  county: Region[];
}

const COUNTRY_ID = 1;

const makeRegion = (id: number, parent: number, level: number, first: string, name: string): Region => ({
  city_id: id,
  parent_id: parent,
  level,
  first,
  is_municipality: MUNICIPALITIES.includes(name) ? 1 : 0,
  has_school: 1,
  city_name: name,
  __v: 0,
});

/**
 * Digits, one character, then the name: '12S石家庄' gives the code '12', the first letter 'S' and the
 * name '石家庄'.
 */
const readEntry = (entry: string) => {
  const [, code = '', first = '', name = ''] = /^(\d+)(.)(.+)$/.exec(entry) ?? [];
  return { code, first, name };
};

function readRegions(): RegionLists {
  const lists: RegionLists = { province: [], city: [], county: [] };
  for (const [place, cities] of DIVISIONS.split('\n\n').entries()) {
    const [provinceName, initial] = PROVINCE_TABLE[place]!;
    // The place in the text makes the id, so `PROVINCE_TABLE` must keep the same order.
    const provinceId = FIRST_PROVINCE_ID + place;
    lists.province.push(makeRegion(provinceId, COUNTRY_ID, 1, initial, provinceName));

    for (const line of cities.split('\n')) {
      const [city, ...counties] = line.split(' ').map(readEntry);
      const cityId = Number(city!.code);
      lists.city.push(makeRegion(cityId, provinceId, 2, city!.first, city!.name));
      for (const { code, first, name } of counties) {
        // Joined as text, not added: city '12' and county '03' give 1203. A code of another length
        // is taken as the whole id.
        const countyId = Number(code.length === 2 ? city!.code + code : code);
        lists.county.push(makeRegion(countyId, cityId, 3, first, name));
      }
    }
  }
  return lists;
}

/**
 * The getters share these arrays, so a caller that sorts or changes one does it for all.
 */
let lists: RegionLists | undefined;

/** Provinces, cities and counties of the address picker. Most starts of the app never read them. */
export const regions: Readonly<RegionLists> = {
  get province() {
    return (lists ??= readRegions()).province;
  },
  get city() {
    return (lists ??= readRegions()).city;
  },
  get county() {
    return (lists ??= readRegions()).county;
  },
};
