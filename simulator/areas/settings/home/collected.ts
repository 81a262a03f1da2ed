/*
 * Describes, for a type of personal data, what is collected, why and when, from a fixed table with
 * one general description for types that have no row.
 */
import type { JumpRecord } from '@/framework/host';

interface Collected {
  description: string;
  purpose: string;
  sceneDesc?: string;
  collectedCnt?: number;
  jump?: JumpRecord;
}

/**
 * The fallback for types without a row in `TYPES`. 'BABY_AVATAR', for example, has none and gets
 * this text.
 */
const BABY: Collected = {
  description: '你在创建或修改宝宝资料时填写的内容',
  purpose: '用于展示宝宝资料，并推荐适合宝宝年龄的内容',
  sceneDesc: '创建宝宝、修改宝宝资料时',
  collectedCnt: 2,
};

const TYPES: Record<string, Collected> = {
  USER_LOCATION: {
    description: '你的手机所在的位置。点此查看位置权限的说明',
    purpose: '用于绑定设备时搜索附近的设备，以及计算与设备的距离',
    sceneDesc: '绑定设备、查看设备定位时',
    collectedCnt: 0,
    jump: {
      code: 'AppActiveH5Home',
      params: { title: '位置权限', linkUrl: 'https://m.velko.example/fh5/help/location' },
    },
  },
  USER_WECHAT: { description: '你授权登录时微信提供的昵称', purpose: '用于微信登录' },
  USER_PHONE: {
    description: '你注册时填写的手机号',
    purpose: '用于登录和找回账号',
    sceneDesc: '注册、登录和更换手机号时',
    collectedCnt: 1,
  },
};

/** What the server has collected of one kind. */
export const describeCollected = (type: string): Collected => TYPES[type] ?? BABY;
