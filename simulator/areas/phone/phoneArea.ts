/*
 * Puts together the parts of the phone area: the request handlers, the articles and web pages of
 * the data plan, the address page and the scenarios. Scenarios change the world or the phone
 * before the pages read them, and the handlers then answer from the changed state.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SimulatedArea } from '../SimulatedArea';
import { AddressPage } from './AddressPage';
import { answerCalls } from './calls';
import { answerContacts } from './contacts';
import { answerDataPlan, cardOf, registrationArticles, renewalPage } from './dataPlan';
import { answerSchoolGuard } from './schoolGuard';

/**
 * Both native page names lead to this one entry; the type in the parameters decides which address
 * is stored.
 */
const addressPage = { title: '地址', Content: AddressPage };

export const phoneArea = {
  answers: [answerContacts, answerCalls, answerSchoolGuard, answerDataPlan],
  articles: registrationArticles,
  webPages: renewalPage,
  firstSettings: { [OptionID.SysLocationSettingGpsEnable]: true },
  nativePages: { LocationAddressSetting: addressPage, OLEDLocationAddressSetting: addressPage },
  exampleParams: {
    AccountModifyDevicePhone: { phone: '19900007010', shortPhone: '660' },
    AuthenticationProcess: { operators: 'CU', articleId: 23602, iccid: '89860320240010701234' },
    AccountHomeWifi: { wifiName: 'Tangtang-Home' },
    AccountGuardTime: { data: { amSchoolStart: '08:00', amSchoolEnd: '11:40', weekDays: [1, 2, 3, 4, 5] } },
  },
  scenarios: {
    'contacts-refused': ({ phone }) => {
      phone.permissions.contacts = 'refusedForGood';
    },
    /** The device is the watch with a card. */
    watch: (world) => {
      // Without a current device the scenario changes nothing.
      const device = world.devices.find(({ uid }) => uid === world.currentDeviceId);
      if (device) device.codeName = 'vlkk1o';
    },
    'card-activating': (world) => {
      // The steps are counted from this moment, so the card is ready about 24 seconds after the
      // scenario is applied.
      cardOf(world).activatedSince = Date.now();
    },
  },
} satisfies SimulatedArea;
