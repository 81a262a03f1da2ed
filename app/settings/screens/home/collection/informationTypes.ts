/**
 * Holds the fixed, grouped list of information types that the list page draws. The type is the
 * code that travels to the detail page and on to the server, while the name is just the label of
 * the row.
 */
interface InformationType {
  type: string;
  name: string;
}

/**
 * Lets the table below be written as short pairs: of(['FAMILY', '宝宝家庭']) gives [{ type: 'FAMILY',
 * name: '宝宝家庭' }].
 */
const of = (...types: [type: string, name: string][]): InformationType[] =>
  types.map(([type, name]) => ({ type, name }));

/** What the app collects of a family, whatever device it has. */
export const INFORMATION_TYPES: readonly { title: string; types: InformationType[] }[] = [
  {
    title: '用户宝贝信息',
    types: of(
      ['BABY_AVATAR', '宝宝头像'],
      ['BABY_NICKNAME', '宝宝昵称'],
      ['BABY_GENDER', '宝宝性别'],
      ['BABY_BIRTHDAY', '宝宝生日'],
      ['FAMILY', '宝宝家庭'],
      ['BABY_AREA', '宝宝地区'],
      ['BABY_ADDRESS', '宝宝详细地址'],
      ['BABY_SCHOOL', '宝宝学校'],
      ['BABY_CLASS', '宝宝班级'],
    ),
  },
  {
    title: '用户信息',
    types: of(
      ['USER_AVATAR', '用户头像'],
      ['USER_NICKNAME', '用户昵称'],
      ['USER_PHONE', '用户手机号'],
      ['USER_WECHAT', '用户微信号'],
    ),
  },
  { title: '用户使用过程信息', types: of(['USER_LOCATION', '位置'], ['USER_ADDRESS', '收货地址']) },
  { title: '用户财产信息', types: of(['USER_BUY_RECORD', '购买记录'], ['USER_VIRTUAL_ASSET', '虚拟资产']) },
  { title: '联系人信息', types: of(['USER_CONTACT', '手机联系人']) },
];
