/** A price in fen as yuan with both decimals: 990 gives "9.90". Money is counted in whole fen and only divided here. */
export function formatFen(fen: number): string {
  const whole = Math.round(Math.abs(fen));
  const yuan = Math.floor(whole / 100);
  return `${fen < 0 ? '-' : ''}${yuan}.${String(whole % 100).padStart(2, '0')}`;
}

/** A price in fen as yuan without trailing zeros: 600 gives "6" and 1990 "19.9". */
export const formatYuan = (fen: number): string => String(Number(formatFen(fen)));

/** With the currency, as prices are shown. */
export const inYuan = (fen: number): string => `${formatYuan(fen)}元`;
export const inCoins = (amount: number): string => `${amount}Vel币`;
