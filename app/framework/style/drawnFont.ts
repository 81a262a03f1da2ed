import { Platform } from 'react-native';

/** Phones write in drawings as everywhere else; a browser needs to be told, also for pictures made of a page. */
export const DRAWN_FONT =
  Platform.OS === 'web' ? '-apple-system, "Segoe UI", Roboto, Helvetica, Arial, sans-serif' : undefined;
