/*
 * Keeps the dials of each device and which one it shows, remembered per device in the world.
 * `dialsOf` supplies that state, starting with three dials, or none in an empty world. New dials
 * are put together from the places and functions in `DIAL_PLACES` and from the content settings of
 * `dialContents`.
 */
import type { Sent } from '@/framework/records/Sent';
import type { DialContentSetting } from '@/settings/records/DialContentSetting';
import type { DialPosition } from '@/settings/records/DialDetail';
import { samplePicture } from '../../../media/sampleMedia';
import { rememberByDevice } from '../../../world/remember';
import { createContentSetting } from './dialContents';

export interface Dial {
  /**
   * The first dials use 801 to 803, so `nextId` starts at 804.
   */
  babyDialId: number;
  type: 'clock' | 'knowledge' | 'smallVlk';
  name: string;
  coverUrl: string;
  positions: Sent<DialPosition>[];
  /**
   * Filled at the start just for 'knowledge' dials; the other types begin with an empty list.
   */
  settings: Sent<DialContentSetting>[];
}

/**
 * Codes follow the order here, and `POSITION_2` starts with `FUNC_2`, '步数'. Moving an entry
 * changes those defaults.
 */
const FUNCTIONS = ['天气', '步数', '电量', '日程', '闹钟', '聊天'].map((name, index) => ({
  code: `FUNC_${index + 1}`,
  name,
}));

/** The places of a dial, and what can be put there. */
export const DIAL_PLACES = {
  positions: ['左上角', '右上角', '下方'].map((name, index) => ({
    code: `POSITION_${index + 1}`,
    name,
    defaultFunc: `FUNC_${index + 1}`,
  })),
  func: FUNCTIONS,
};

/**
 * Builds new objects on each call, so dials don't share positions and one can be changed without
 * the others.
 */
const firstPositions = () =>
  DIAL_PLACES.positions.map(({ code, name, defaultFunc }) => ({
    position: code,
    positionName: name,
    func: defaultFunc,
    funcName: FUNCTIONS.find((each) => each.code === defaultFunc)?.name,
  }));

const createDial = (babyDialId: number, type: Dial['type'], name: string): Dial => ({
  babyDialId,
  type,
  name,
  coverUrl: samplePicture('dial', name),
  positions: firstPositions(),
  settings: type === 'knowledge' ? [31, 32].map(createContentSetting).filter((setting) => !!setting) : [],
});

/** The device's dials, and which of them it shows. */
export const dialsOf = rememberByDevice((world) => ({
  current: 801,
  nextId: 804,
  list: world.isEmpty
    ? []
    : [createDial(801, 'clock', '简约'), createDial(802, 'knowledge', '闪学'), createDial(803, 'smallVlk', '小Vel')],
}));
