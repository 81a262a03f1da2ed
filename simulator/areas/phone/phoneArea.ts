import type { SimulatedArea } from '../SimulatedArea';

export const phoneArea = {
  scenarios: {
    'contacts-refused': ({ phone }) => {
      phone.areContactsRefused = true;
    },
  },
} satisfies SimulatedArea;
