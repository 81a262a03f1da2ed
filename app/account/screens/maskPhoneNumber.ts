/** The first three and the last four digits, so that users know their number and nobody else learns it. */
export const maskPhoneNumber = (phoneNumber: string): string =>
  `${phoneNumber.slice(0, 3)}****${phoneNumber.slice(-4)}`;
