import { Platform } from 'react-native';
import { Text, type TextProps } from 'react-native-svg';

/** Phones write in drawings as everywhere else; a browser needs to be told, also for pictures made of a page. */
const FONT = Platform.OS === 'web' ? '-apple-system, "Segoe UI", Roboto, Helvetica, Arial, sans-serif' : undefined;

/** A number in a chart. */
export const ChartText = (props: TextProps) => <Text fontFamily={FONT} fontSize={11} {...props} />;
