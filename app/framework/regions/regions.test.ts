/*
 * Checks the lists that `regions` unpacks: that the levels hang together by id, and that known
 * places are found on the way from province to city to county.
 */
import { regions } from './regions';

test('every county belongs to a city and every city to a province', () => {
  const { province, city, county } = regions;
  expect(province).toHaveLength(31);
  expect(province[0]).toEqual({
    city_id: 2,
    parent_id: 1,
    level: 1,
    first: 'B',
    is_municipality: 1,
    has_school: 1,
    city_name: '北京',
    __v: 0,
  });
  // 31 provinces numbered in a row from 2 end at 32.
  expect(province.at(-1)).toMatchObject({ city_id: 32, city_name: '重庆' });

  const idsOf = (list: typeof province) => new Set(list.map(({ city_id }) => city_id));
  expect(city.filter(({ parent_id }) => !idsOf(province).has(parent_id))).toEqual([]);
  expect(county.filter(({ parent_id }) => !idsOf(city).has(parent_id))).toEqual([]);
  // Ids are unique across the levels too: one used twice would make the set smaller than the sum.
  expect(idsOf([...province, ...city, ...county]).size).toBe(province.length + city.length + county.length);
});

test.each([
  ['北京', '北京', '朝阳区'],
  ['重庆', '重庆', '石柱县'],
  ['河北', '石家庄', '长安区'],
  ['湖北', '恩施', '利川市'],
  ['广东', '东莞', undefined],
  ['湖北', '仙桃', undefined],
])('%s, %s, %s', (provinceName, cityName, countyName) => {
  const { province, city, county } = regions;
  const provinceId = province.find(({ city_name }) => city_name === provinceName)?.city_id;
  const cityId = city.find(({ city_name, parent_id }) => city_name === cityName && parent_id === provinceId)?.city_id;
  const names = county.filter(({ parent_id }) => parent_id === cityId).map(({ city_name }) => city_name);
  // Cities without counties, such as 东莞, have `undefined` here and must give an empty list.
  if (countyName) expect(names).toContain(countyName);
  else expect(names).toEqual([]);
});
