import { ViewProps } from '@/framework';

/** Comes to the device, or may be used on it. */
export const GREEN = '#45C88B';

/** For filled buttons. */
export const GREEN_FILL = [GREEN, GREEN] as const;
export const RED_FILL = [ViewProps.COLOR_FF7575, ViewProps.COLOR_FF7575] as const;
