/** Whether the device shows something in simple mode. */
export const SHOWN_CHOICES = [
  { name: '显示', value: true },
  { name: '隐藏', value: false },
];
