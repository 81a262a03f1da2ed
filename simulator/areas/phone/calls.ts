/*
 * Answers the requests for the device's own number, its call log and its text messages. The logs
 * are fixed samples whose ages are turned into times at each request, so they stay equally old
 * however long the simulator runs. Names are not part of the samples: they are looked up in the
 * phone book of the device asked for, so a renamed contact shows up in both logs.
 */
import type { DeviceCallLogEntity, DeviceSMSEntity } from '@/domain/devicePhone/DeviceCallLogEntity';
import { PhoneApi } from '@/domain/devicePhone/PhoneApi';
import { phonePaths } from '@/domain/devicePhone/phonePaths';
import { phoneBookCalls } from '@/domain/phoneBook/phoneBookCalls';
import { phoneBookPaths } from '@/domain/phoneBook/phoneBookPaths';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { contactsOf } from './contacts';
import { describeLeft } from './dataPlan';

const HOUR = 3_600_000;

/**
 * An empty world has no card in any device. The id comes from the address as text, hence the
 * comparison as strings; a missing id matches no device.
 */
const hasCard = ({ isEmpty, devices }: World, deviceId?: string) =>
  !isEmpty && devices.some(({ uid }) => String(uid) === deviceId);

/**
 * The card decides the numbers when the record is made. Later changes are written into this same
 * record, so it must be remembered and not built anew for each request.
 */
const phoneOf = rememberByDevice((world, deviceId) => ({
  name: world.devices.find(({ uid }) => String(uid) === deviceId)?.deviceName ?? '',
  avatarUrl: '',
  phoneNumber: hasCard(world, deviceId) ? '19900007010' : '',
  shortPhoneNumber: hasCard(world, deviceId) ? '660' : '',
}));

type Call = Pick<DeviceCallLogEntity, 'phoneNumber' | 'count' | 'state' | 'duration' | 'callerID'> & {
  /**
   * Stands in for the time: 26 becomes a time 26 × 3,600,000 = 93,600,000 ms before the request.
   */
  hoursAgo: number;
};

const CALLS: Call[] = [
  { phoneNumber: '13800001001', count: 3, state: 'called', duration: 65, callerID: '', hoursAgo: 2 },
  { phoneNumber: '02155667788', count: 1, state: 'missed', duration: 0, callerID: '上海 推销电话', hoursAgo: 5 },
  { phoneNumber: '13700003005', count: 1, state: 'answered', duration: 412, callerID: '北京 移动', hoursAgo: 26 },
  { phoneNumber: '13800001003', count: 1, state: 'missed', duration: 0, callerID: '', hoursAgo: 50 },
];

type Message = Pick<DeviceSMSEntity, 'phoneNumber' | 'text'> & { hoursAgo: number };

/**
 * A function and not a constant, because the operator's message depends on the current month.
 */
const listMessages = (): Message[] => [
  { phoneNumber: '10086', text: describeLeft(), hoursAgo: 8 },
  { phoneNumber: '13800001001', text: '放学在校门口等妈妈，今天下雨。', hoursAgo: 30 },
];

/** The device as a phone, with the names that its phone book has. */
export function answerCalls(server: SimulatedServer): void {
  const { world } = server;
  // Takes the device first and gives back a function for map. The numbers must be equal character
  // by character; a caller who is not in the phone book gets an undefined name and keeps the
  // callerID.
  const withName =
    <Row extends { phoneNumber: string }>(deviceId?: string) =>
    (row: Row) => ({
      ...row,
      name: contactsOf(world, deviceId).find(({ phoneNumber }) => phoneNumber === row.phoneNumber)?.name,
    });

  server
    .on(
      'GET',
      phoneBookPaths.GET_DEVICE_PHONE_INFO,
      answerTo(phoneBookCalls.getDevicePhoneInfo, ({ params }) => phoneOf(world, params.deviceId)),
    )
    .on<{ phoneNumber: string; shortPhoneNumber: string }>(
      'POST',
      phonePaths.POST_DEVICE_UPDATE_PHONE,
      answer(({ params, body }) => {
        // At least five digits and nothing else, so a number with a plus sign or spaces is refused
        // and the record stays as it was.
        if (!/^\d{5,}$/.test(body.phoneNumber)) throw new Refusal('手机号码格式不正确');
        // Fields that the body leaves out keep their values.
        Object.assign(phoneOf(world, params.deviceId), body);
      }),
    )
    .on(
      'GET',
      phonePaths.GET_DEVICE_CALL_LOG,
      answerTo(PhoneApi.getDeviceCallLog, ({ query: { deviceId } }) =>
        hasCard(world, deviceId)
          ? CALLS.map(withName(deviceId)).map(({ hoursAgo, ...call }) => ({
              ...call,
              updated: Date.now() - hoursAgo * HOUR,
            }))
          : [],
      ),
    )
    .on(
      'GET',
      phonePaths.GET_DEVICE_SMS_LIST,
      answerTo(PhoneApi.getDeviceSMSList, ({ query: { deviceId } }) =>
        hasCard(world, deviceId)
          ? listMessages()
              .map(withName(deviceId))
              .map(({ hoursAgo, ...message }) => ({ ...message, created: Date.now() - hoursAgo * HOUR }))
          : [],
      ),
    );
}
