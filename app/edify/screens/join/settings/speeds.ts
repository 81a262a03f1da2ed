/**
 * Speeds to choose from; whole numbers get a decimal, so 1 reads `1.0X` and 1.75 reads `1.75X`.
 */
export const SPEEDS = [0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1, 1.1, 1.2, 1.3, 1.4, 1.5, 1.75, 2, 2.5, 3].map(
  (value) => ({ value, label: `${Number.isInteger(value) ? value.toFixed(1) : value}X` }),
);
